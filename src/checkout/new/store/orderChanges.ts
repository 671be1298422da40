import type { CheckoutResponse, ShippingOption } from '@/checkout/services/order';
import type { PatchAddress } from '@/checkout/services/orderRequests';

import { queryPatchCheckout } from './requests';
import type { CheckoutActions, CheckoutStoreState } from './state';

export type Store = {
  get: () => CheckoutStoreState & CheckoutActions;
  set: (changes: Partial<CheckoutStoreState>) => void;
};

/** What the shopper has chosen and the order has to know. */
type Choices = {
  shippingAddress: PatchAddress;
  billingAddress?: PatchAddress;
  shippingOption: ShippingOption;
};

export function readChoices(state: CheckoutStoreState): Choices | undefined {
  const { shippingAddress, shippingOption, billingAddress, useShippingAddressForBilling } = state;
  if (!shippingAddress || !shippingOption) return undefined;
  return {
    shippingAddress,
    billingAddress: useShippingAddressForBilling ? shippingAddress : billingAddress,
    shippingOption,
  };
}

/**
 * Sends changes of the order one after another, each based on the previous answer. So a late answer can't overwrite a
 * newer choice on the screen, and the order can't miss one.
 */
export function createOrderChanges({ get, set }: Store) {
  let line = { last: Promise.resolve<unknown>(undefined), length: 0 };

  /** Queues a change. `isLoading` ends when the queue is empty and no payment page is open. */
  async function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
    const own = line;
    own.length += 1;
    const turn = own.last.then(change);
    own.last = turn.catch(() => undefined);
    try {
      return await turn;
    } finally {
      own.length -= 1;
      const isBusy = own.length > 0 || get().paymentWebViewIsVisible;
      if (own === line && !isBusy) set({ isLoading: false });
    }
  }

  /** Starts a new queue, so that a new checkout doesn't wait for requests of the previous one. */
  const startAnew = () => {
    line = { last: Promise.resolve(), length: 0 };
  };

  /**
   * Returns a function that tells whether this checkout is still the current one. Results that arrive after it was left
   * must be dropped.
   */
  const rememberCheckout = () => {
    const own = line;
    return () => own === line;
  };

  /** Queues a change and stores the order that the platform returns, unless the store has another order by then. */
  const changeOrder = (change: (order: CheckoutResponse) => Promise<CheckoutResponse>) =>
    inTurn(async () => {
      const order = get().checkoutData;
      if (!order) return;
      const checkoutData = await change(order);
      if (get().checkoutData?.id === order.id) set({ checkoutData });
    });

  /** Sends to the platform what the shopper has chosen by the time of its turn. */
  const sendChoices = (isLoggedIn: boolean) =>
    changeOrder(async order => {
      const choices = readChoices(get());
      return choices ? queryPatchCheckout({ isLoggedIn, orderId: order.id, ...choices }) : order;
    });

  return { inTurn, startAnew, rememberCheckout, changeOrder, sendChoices };
}
