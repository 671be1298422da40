import { useEffect } from 'react';

import { useSetSaveConfirmationBannerVisibility } from './hooks';

/** The message that a search was saved goes with the screen that it was saved on. */
export function useHideSaveBanner() {
  const setIsVisible = useSetSaveConfirmationBannerVisibility();
  useEffect(() => () => setIsVisible(false), [setIsVisible]);
}
