import type { ImageSourcePropType } from 'react-native';

/** Written by scripts/assets/draw.ts. */
const files = {
  authLanding: require('./images/authLanding.png'),
  authPushNotifHero: require('./images/authPushNotifHero.png'),
  authAccountHero: require('./images/authAccountHero.png'),
  authTrackingHero: require('./images/authTrackingHero.png'),
  authLocationHero: require('./images/authLocationHero.png'),
  forceUpdate: require('./images/forceUpdate.png'),
  bottomsGuide: require('./images/bottomsGuide.png'),
  bottomsGuideCn: require('./images/bottomsGuideCn.png'),
  cnHomeHero: require('./images/cnHomeHero.png'),
  jordanCommonBanner: require('./images/jordanCommonBanner.png'),
  nikeCommonBanner: require('./images/nikeCommonBanner.png'),
  adidasCommonBanner: require('./images/adidasCommonBanner.png'),
  topsGuide: require('./images/topsGuide.png'),
  topsGuideCn: require('./images/topsGuideCn.png'),
  carouselJordan: require('./images/carouselJordan.png'),
  carouselNike: require('./images/carouselNike.png'),
  carouselPalace: require('./images/carouselPalace.png'),
  carouselSupreme: require('./images/carouselSupreme.png'),
  carouselAdidasYeezy: require('./images/carouselAdidasYeezy.png'),
};

export type ImageName = keyof typeof files;

export const Images: Record<ImageName, ImageSourcePropType> = files;
