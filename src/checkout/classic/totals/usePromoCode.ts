/*
 * Sends promo codes to the server and brings the answer into the checkout state and the remembered
 * choices of the bag. Applying changes the current order, while removing creates a new order and
 * puts it in place of the old. Once loading has been dispatched, each path ends in a success or an
 * error action, a rule to keep when adding one. Failed requests are caught here, so callers may
 * ignore the promise.
 */
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { getRefusal } from '@/api/errors/failureKinds';
import { getObjection } from '@/api/errors/parseError';
import { getBagChoices, rememberBag } from '@/checkout/services/bagChoices';
import type { CheckoutResponse } from '@/checkout/services/order';
import { postCheckout, putPromoCode } from '@/checkout/services/orderRequests';
import type { PromoCodeOutcome } from '@/checkout/services/promoCode/PromoCodePage';
import { cartTexts } from '@/localization/texts/cartTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useBagId } from '@/session/hooks';

import { useCheckoutContext } from '../state/CheckoutProvider';
import { actionPromoCodeSuccess, actionPromoError, actionPromoLoading } from '../state/checkoutReducer';
import { useRecreateOrder } from '../state/useRecreateOrder';

/** Applies and removes promo codes. The result shows in the banner of the current step. */
export function usePromoCode() {
  const bagId = useBagId();
  const recreateOrder = useRecreateOrder();
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData } = checkoutState;

  const apply = async (code: string): Promise<PromoCodeOutcome> => {
    if (!checkoutData) {
      dispatch(actionPromoError());
      return { result: 'failed' };
    }
    dispatch(actionPromoLoading());
    // Called before the request, while the function it returns records the code after the server
    // has accepted it. A refused code is therefore not remembered.
    const keepChoices = rememberBag();
    try {
      const changes = await putPromoCode(checkoutData.id, code);
      keepChoices({ promoCode: { code } });
      dispatch(actionPromoCodeSuccess({ ...checkoutData, ...changes }));
      return { result: 'applied' };
    } catch (error) {
      // An error that counts as a refusal may bring the server's reason, any other is a plain
      // failure without one. An empty message falls back to the general text in the banner.
      const refusal = getRefusal(error);
      dispatch(actionPromoError(refusal?.message || cartTexts.promoCodeError));
      return { result: refusal ? 'refused' : 'failed', reason: refusal?.message };
    }
  };

  /** Replaces the order by a new one without the code. */
  const remove = async (checkout: CheckoutResponse, email?: string) => {
    dispatch(actionPromoLoading());
    // Read before the choice is cleared, because the catch below needs the old code to put it back
    // if no new order comes about.
    const { promoCode } = getBagChoices();
    const keepChoices = rememberBag();
    keepChoices({ promoCode: undefined });
    try {
      // An order whose billing city has no name has no address to carry over, so a fresh one is
      // made from the bag. The email matters in the other case alone.
      const hasAddress = !!checkout.checkoutOrder.billingAddress.city.name;
      const newCheckout = await (hasAddress
        ? recreateOrder(checkout, email)
        : postCheckout({ bagIdOrItemList: bagId }));
      performLayoutAnimation();
      const bannerProps = { visible: true, text: 'Success removing promo code' };
      dispatch({ type: 'SET_PROMO_CODE_SUCCESS', checkoutData: newCheckout, bannerProps });
    } catch (error) {
      keepChoices({ promoCode });
      dispatch(actionPromoError(getObjection(error)?.message || errorTexts.genericAPIError));
    }
  };

  return { apply, remove };
}
