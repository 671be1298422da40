import { hideBootSplash } from '@/platform/bootSplash';
import { fontsReady } from '@/styles/fonts';

/** A phone would not draw texts again that it has drawn before their font was there. */
const hide = () => fontsReady.then(hideBootSplash);

/** Without a delay it completes when the splash is gone; with one it only arms the timer. */
export async function hideSplashScreen(delay?: number): Promise<void> {
  if (delay === undefined) return hide();
  setTimeout(() => void hide(), delay);
}
