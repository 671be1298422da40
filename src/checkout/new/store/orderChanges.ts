import type { CheckoutResponse, ShippingOption } from '@/checkout/services/order';
import type { PatchAddress } from '@/checkout/services/orderRequests';

import { queryPatchCheckout } from './requests';
import type { CheckoutStoreState } from './state';

type Store = {
  get: () => CheckoutStoreState;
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

const areSame = (a: Choices, b: Choices) =>
  a.shippingAddress === b.shippingAddress &&
  a.billingAddress === b.billingAddress &&
  a.shippingOption === b.shippingOption;

/**
 * The platform's order is changed by one request after another, each on what the one before has left: a late answer
 * can't undo a newer choice on the screen, nor a newer choice be missing from the order.
 */
export function createOrderChanges({ get, set }: Store) {
  let line = { last: Promise.resolve<unknown>(undefined), length: 0 };

  /** The screen is busy until the line is empty, and while a payment page is open. */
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

  /** A checkout that opens anew doesn't wait for the one that was left. */
  const startAnew = () => {
    line = { last: Promise.resolve(), length: 0 };
  };

  /** Tells later whether the checkout that is open now still is: what comes of one that was left is for nobody. */
  const rememberCheckout = () => {
    const own = line;
    return () => own === line;
  };

  /** Sends one change in its turn and keeps the order that comes back, unless another order is held by then. */
  const changeOrder = (change: (order: CheckoutResponse) => Promise<CheckoutResponse>) =>
    inTurn(async () => {
      const order = get().checkoutData;
      if (!order) return;
      const checkoutData = await change(order);
      if (get().checkoutData?.id === order.id) set({ checkoutData });
    });

  /** Brings the order in step with the choices, also with those made while a request was on its way. */
  const sendChoices = (isLoggedIn: boolean) =>
    changeOrder(async order => {
      let choices = readChoices(get());
      while (choices) {
        const sent: Choices = choices;
        const checkoutData = await queryPatchCheckout({ isLoggedIn, orderId: order.id, ...sent });
        choices = readChoices(get());
        if (!choices || areSame(sent, choices) || get().checkoutData?.id !== order.id) return checkoutData;
      }
      return order;
    });

  return { inTurn, startAnew, rememberCheckout, changeOrder, sendChoices };
}
