import { useEffect, useState } from 'react';

import { DRAWING_TIME } from '@/platform/bootSplash';

import { firstScreenReady } from './firstScreen';
import { hideSplashScreen } from './hideSplashScreen';

/** So long the boot splash may cover a start that isn't ready. */
const LONGEST_SPLASH = 3000;

/** Turns true, and lets the boot splash go, when the app can open or the shopper has waited long enough. */
export function useInitializeAppUI(shouldFullAppRender: boolean): boolean {
  const [isUIInitialized, setIsUIInitialized] = useState(false);

  useEffect(() => {
    const becomeReady = () => {
      setIsUIInitialized(true);
      void firstScreenReady().then(() => hideSplashScreen(DRAWING_TIME));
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
