import { useEffect, useState } from 'react';

import { RENDER_TIME, hideBootSplash } from '@/platform/bootSplash';
import { fontsReady } from '@/styles/fonts';

import { firstScreenReady } from './firstScreen';

/** Waits for the fonts, because phones don't render texts again when a font has loaded. */
async function hide(): Promise<void> {
  await fontsReady;
  await hideBootSplash();
}

/** Resolves when the splash is hidden. With a delay it only starts the timer, and resolves at once. */
export async function hideSplashScreen(delay?: number): Promise<void> {
  if (delay === undefined) return hide();
  setTimeout(() => void hide(), delay);
}

/** How long, in ms, the boot splash may cover a start that isn't ready. */
const LONGEST_SPLASH = 3000;

/** Becomes true, and hides the boot splash, when the app can open or the maximum time is over. */
export function useInitializeAppUI(shouldFullAppRender: boolean): boolean {
  const [isUIInitialized, setIsUIInitialized] = useState(false);

  // Also while the first screen's code is on its way, which shows below.
  useEffect(() => {
    const timer = setTimeout(() => void hideSplashScreen(RENDER_TIME), LONGEST_SPLASH);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    const becomeReady = () => {
      setIsUIInitialized(true);
      void firstScreenReady().then(() => hideSplashScreen(RENDER_TIME));
    };
    if (shouldFullAppRender) {
      becomeReady();
      return;
    }
    const timer = setTimeout(becomeReady, LONGEST_SPLASH);
    return () => clearTimeout(timer);
  }, [shouldFullAppRender]);

  return isUIInitialized;
}
