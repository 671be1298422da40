import { Images } from '@/assets/images';
import { lazyScreen } from '@/navigation/lazyScreen';
import { preparePicture } from '@/platform/picture';

/** Only new shoppers get to see the landing, so only they load it. */
export const LandingPage = lazyScreen(async () => {
  preparePicture(Images.authLanding);
  return (await import('./LandingPage')).LandingPage;
});
