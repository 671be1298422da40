import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';

import { useSaveSearchBannerVisibility, useSetSaveConfirmationBannerVisibility } from './hooks';

/** Tells that the shown search was saved. */
export function SavedBanner() {
  const isVisible = useSaveSearchBannerVisibility();
  const setIsVisible = useSetSaveConfirmationBannerVisibility();
  return (
    <FlashBanner
      hideBanner={() => setIsVisible(false)}
      text={savedSearchesTexts.searchSaveSuccessMessage}
      useDefaultPaddingV
      visible={isVisible}
    />
  );
}
