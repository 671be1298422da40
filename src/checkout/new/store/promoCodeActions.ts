import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { rememberBag } from '@/checkout/services/bagChoices';
import type { CheckoutResponse } from '@/checkout/services/order';
import { applyCodeAgain, putPromoCode, removePromoCode } from '@/checkout/services/orderRequests';
import type { TellRefusal } from '@/checkout/services/orderRequests';
import { getStringFlagValue } from '@/featureFlags/flags';

import type { createOrderChanges, Store } from './orderChanges';
import type { CheckoutActions } from './state';

let automaticCode: string | undefined;
/**
 * The promo code for orders that are paid with Apple Pay. Read once, so that the code that is removed is the one that
 * was applied.
 */
const getAutomaticCode = () => (automaticCode ??= getStringFlagValue('applePayAutoPromoCode'));

const withPromoCode = async (order: CheckoutResponse, code: string): Promise<CheckoutResponse> => ({
  ...order,
  ...(await putPromoCode(order.id, code)),
});

type PromoCodeActions = Pick<
  CheckoutActions,
  'applyPromoCode' | 'removePromoCode' | 'autoApplyOrRemovePromoCode'
>;

/** The part of the checkout's store that changes the promo code of the order. */
export function createPromoCodeActions(
  { get, set }: Store,
  { changeOrder, rememberCheckout }: ReturnType<typeof createOrderChanges>,
  tellOfCode: TellRefusal,
): PromoCodeActions {
  const changePromoCode = async (change: (order: CheckoutResponse) => Promise<CheckoutResponse>) => {
    const isStillOpen = rememberCheckout();
    set({ isPromoCodeProcessing: true });
    try {
      await changeOrder(change);
    } finally {
      if (isStillOpen()) set({ isPromoCodeProcessing: false });
    }
  };

  return {
    async applyPromoCode(promoCode) {
      const keepChoices = rememberBag();
      await changePromoCode(order => withPromoCode(order, promoCode));
      keepChoices({ promoCode: { code: promoCode } });
    },

    async removePromoCode() {
      if (!get().checkoutData) return;
      const keepChoices = rememberBag();
      try {
        await changePromoCode(async ({ id }) => {
          const withoutCode = await removePromoCode(id);
          keepChoices({ promoCode: undefined });
          performLayoutAnimation();
          return withoutCode;
        });
      } catch {
        // The code and its remove button are still visible, so the shopper can try again.
      }
    },

    async autoApplyOrRemovePromoCode() {
      const code = getAutomaticCode();
      if (!code || !get().checkoutData) return;
      // Decided when the queue gets here, since the payment method or the code may have changed meanwhile.
      const adjust = async (order: CheckoutResponse) => {
        const isWanted = get().selectedPaymentMethod?.method === 'ApplePay';
        if (isWanted === (order.checkoutOrder.promocode === code)) return order;
        if (isWanted) return withPromoCode(order, code);
        const withoutCode = await removePromoCode(order.id);
        // The shopper's own, which it had replaced, comes back.
        return applyCodeAgain(withoutCode, tellOfCode).catch(() => withoutCode);
      };
      await changePromoCode(adjust).catch(() => undefined);
    },
  };
}
