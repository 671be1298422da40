import { logEventWithParams } from '@/analytics/events';
import { getRefusal } from '@/api/errors/failureKinds';
import { PromoCodePage } from '@/checkout/services/promoCode/PromoCodePage';
import type { PromoCodeOutcome } from '@/checkout/services/promoCode/PromoCodePage';
import { getIsFeatureFlagEnabled, getStringFlagValue } from '@/featureFlags/flags';

import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

const LABELS = {
  title: texts.promoCodeAndVantrelPoints,
  apply: texts.apply,
  applyPoints: texts.applyVantrelPoints,
};

async function submitPromoCode(code: string): Promise<PromoCodeOutcome> {
  const { checkoutData, applyPromoCode, showFlashBanner, hideFlashBanner } = useCheckoutStore.getState();
  hideFlashBanner();
  if (code === getStringFlagValue('applePayAutoPromoCode')) {
    showFlashBanner(texts.cannotApplyApplePayAutoPromoCode);
    return { result: 'failed' };
  }
  try {
    if (!checkoutData) throw new Error('There is no order to put the code on');
    await applyPromoCode(code);
    return { result: 'applied' };
  } catch (error) {
    const refusal = getRefusal(error);
    showFlashBanner(refusal?.message || texts.promoCodeError);
    return { result: refusal ? 'refused' : 'failed', reason: refusal?.message };
  }
}

/** The promo code page of this checkout. The totals on the first page show the discount. */
export function NewApplyPromoCodeScreen() {
  const { visible, text } = useCheckoutStore(({ flashBannerProps }) => flashBannerProps);
  const hideBanner = useCheckoutStore(({ hideFlashBanner }) => hideFlashBanner);
  const showBanner = useCheckoutStore(({ showFlashBanner }) => showFlashBanner);
  const isProcessing = useCheckoutStore(({ isPromoCodeProcessing }) => isPromoCodeProcessing);
  return (
    <PromoCodePage
      banner={{ visible, text, hideBanner }}
      buttonTestID="applyPromoCodeCTAButton"
      isLoyaltyEnabled={getIsFeatureFlagEnabled('enableLoyaltyProgram')}
      isProcessing={isProcessing}
      labels={LABELS}
      onCodeTyped={code => logEventWithParams('promoCodeRedeem', { couponRedeemed: code })}
      showBanner={showBanner}
      submitPromoCode={submitPromoCode}
      waitsForChoice
    />
  );
}
