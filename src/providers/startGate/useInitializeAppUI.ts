import { useEffect, useState } from 'react';

import { RENDER_TIME, hideBootSplash } from '@/platform/bootSplash';
import { fontsReady } from '@/styles/fonts';

import { firstScreenReady } from './firstScreen';

/** A phone doesn't render texts again when their font has loaded. */
async function hide(): Promise<void> {
  await fontsReady;
  await hideBootSplash();
}

/** Without a delay it completes when the splash is gone; with one it only arms the timer. */
export async function hideSplashScreen(delay?: number): Promise<void> {
  if (delay === undefined) return hide();
  setTimeout(() => void hide(), delay);
}

/** How long, in ms, the boot splash may cover a start that isn't ready. */
const LONGEST_SPLASH = 3000;

/** Turns true, and lets the boot splash go, when the app can open or the shopper has waited long enough. */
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
