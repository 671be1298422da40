import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { LOW_BANNER_PTEXT } from '@/styles/typeScales';

import { useSaveSearchBannerVisibility, useSetSaveConfirmationBannerVisibility } from './hooks';

/** Tells that the shown search was saved. */
export function SavedBanner() {
  const isVisible = useSaveSearchBannerVisibility();
  const setIsVisible = useSetSaveConfirmationBannerVisibility();
  return (
    <FlashBanner
      hideBanner={() => setIsVisible(false)}
      mkTextProps={LOW_BANNER_PTEXT}
      text={savedSearchesTexts.searchSaveSuccessMessage}
      useDefaultPaddingV
      visible={isVisible}
    />
  );
}
