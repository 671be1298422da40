import { lazyScreen } from '@/navigation/lazyScreen';

/** Only new shoppers get to see the landing, so only they load it. */
export const LandingPage = lazyScreen(async () => (await import('./LandingPage')).LandingPage);
