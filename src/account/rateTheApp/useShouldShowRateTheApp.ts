import { getCatalogRegion } from '@/localization/locale';
import { IOS } from '@/platform/device';
import { getAllDateTimeFlags } from '@/session/slices/flags';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { useStoreSelector } from '@/store/hooks';

/** Google's store is not available in China. */
const hasStore = () => IOS || getCatalogRegion() !== 'CN';

/** Shoppers with an account may be asked once whether they would rate the app. */
export const useShouldShowRateTheApp = (): boolean =>
  useStoreSelector(({ user }) => {
    const { lastPromptedToRateApp, lastManuallyRatedApp } = getAllDateTimeFlags(user);
    return getIsRegisteredUser(user) && !lastPromptedToRateApp && !lastManuallyRatedApp && hasStore();
  });
