import { hideBootSplash } from '@/platform/bootSplash';

/** Without a delay it completes when the splash is gone; with one it only arms the timer. */
export async function hideSplashScreen(delay?: number): Promise<void> {
  if (delay === undefined) return hideBootSplash();
  setTimeout(() => void hideBootSplash(), delay);
}
