import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useBusy } from '@/hooks/useBusy';
import { cartTexts } from '@/localization/texts/cartTexts';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useDisableNav } from '@/navigation/useDisableNav';
import { getActiveUserProfile, getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import type { Purchase } from './expressPurchase';

/**
 * Buys through the Apple Pay sheet. The screen is locked meanwhile, and shows failures in its banner. After one it reads
 * again what was to be bought, which may have sold out.
 */
export function useExpressPurchase(setFlashBannerProps: SetFlashBannerProps, readAgain: () => void) {
  const showError = (text: string) => {
    setFlashBannerProps({ visible: true, text });
    readAgain();
  };

  type Choice = Pick<Purchase, 'bagIdOrItemList' | 'checkoutContext'>;
  const [isProcessing, buy] = useBusy(async (purchase: Choice) => {
    const { user } = getStoreState();
    const { makeApplePayRequestFromCartOrPDP } = await import('../../chunk');
    const result = await makeApplePayRequestFromCartOrPDP({
      ...purchase,
      userId: getActiveUserProfile(user).id,
      isLoggedIn: getIsRegisteredUser(user),
      manuallyHandleApplePayError: () => showError(errorTexts.cannotProcessApplePay),
      tellRefusal: (text = cartTexts.promoCodeError) => setFlashBannerProps({ visible: true, text }),
    });
    if (result.kind !== 'failed') return;
    if (result.reason === 'postOfficeBox') showError(errorTexts.poBoxError);
    else if (result.reason === 'otherRegion') showError(domesticCheckoutFormTexts.regionChangeAlert.title);
    else showError(errorTexts.cannotProcessApplePay);
  });
  useDisableNav(isProcessing);
  return { isProcessing, buy };
}
