/*
 * Connects the shared promo code page to the state of the classic checkout. A submitted code goes
 * to apply of usePromoCode, which updates the checkout state and also returns the outcome to the
 * page. Texts that the page wants to show go through the reducer's flash banner.
 */
import { PromoCodePage } from '@/checkout/services/promoCode/PromoCodePage';

import { useCheckoutContext } from '../state/CheckoutProvider';
import { actionSetFlashBanner } from '../state/checkoutReducer';
import { useStepBanner } from '../state/StepBanner';
import { usePromoCode } from './usePromoCode';

const LABELS = {
  title: 'Promo Code and Orbisk Points',
  apply: 'Apply',
  applyPoints: 'Apply Loyalty Points',
};

/** The promo code page of this checkout. The previous step shows the result in its banner. */
export function ApplyPromoCodeScreen() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { apply } = usePromoCode();
  return (
    <PromoCodePage
      banner={useStepBanner()}
      buttonTestID="applyButton"
      isProcessing={checkoutState.isPromoLoading}
      labels={LABELS}
      showBanner={text => dispatch(actionSetFlashBanner({ visible: true, text }))}
      submitPromoCode={apply}
    />
  );
}
