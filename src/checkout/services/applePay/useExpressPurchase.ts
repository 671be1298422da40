import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useBusy } from '@/hooks/useBusy';
import { errorTexts } from '@/localization/texts/errorTexts';
import { getCatalogRegion } from '@/localization/locale';
import { useDisableNav } from '@/navigation/useDisableNav';
import { IOS } from '@/platform/device';
import { getActiveUserProfile, getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import type { Purchase } from './expressPurchase';

/** The shop doesn't offer Apple Pay in China. */
export const isApplePayOffered = (): boolean => IOS && getCatalogRegion() !== 'CN';

/** The shopper has closed the sheet. */
const isAbandoned = (failure: string) => /abort|invalidstateerror/i.test(failure);

/** Buys through the Apple Pay sheet. The screen is locked meanwhile, and shows failures in its banner. */
export function useExpressPurchase(setFlashBannerProps: SetFlashBannerProps) {
  const showError = (text: string) => setFlashBannerProps({ visible: true, text });

  type Choice = Pick<Purchase, 'bagIdOrItemList' | 'checkoutContext'>;
  const [isProcessing, buy] = useBusy(async (purchase: Choice) => {
    const { user } = getStoreState();
    try {
      const { makeApplePayRequestFromCartOrPDP } = await import('../../screens');
      await makeApplePayRequestFromCartOrPDP({
        ...purchase,
        userId: getActiveUserProfile(user).id,
        isLoggedIn: getIsRegisteredUser(user),
        manuallyHandleApplePayError: () => showError(errorTexts.cannotProcessApplePay),
      });
    } catch (error) {
      const failure = String(error);
      if (failure.includes(errorTexts.poBoxError)) showError(errorTexts.poBoxError);
      else if (!isAbandoned(failure)) showError(errorTexts.cannotProcessApplePay);
    }
  });
  useDisableNav(isProcessing);
  return { isProcessing, buy };
}
