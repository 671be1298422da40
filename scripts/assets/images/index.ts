import type { Picture } from '../picture.ts';
import { place } from '../picture.ts';
import { wordMark } from '../wordMark.ts';

const scene = (name: string, width: number, height: number, ground = '#131313'): Picture => ({
  name,
  width,
  height,
  body:
    `<rect width="${width}" height="${height}" fill="${ground}"/>` +
    place(wordMark('#a41d23'), width / 2 - 60, height / 2 - 7, 120 / 719),
});

export const images: Picture[] = [
  scene('authLanding', 414, 896),
  scene('authPushNotifHero', 375, 280),
  scene('authAccountHero', 375, 280),
  scene('authTrackingHero', 375, 280),
  scene('authLocationHero', 375, 280),
  scene('forceUpdate', 375, 320),
  scene('bottomsGuide', 375, 280),
  scene('bottomsGuideCn', 375, 280),
  scene('cnHomeHero', 375, 280),
  scene('jordanCommonBanner', 192, 115),
  scene('nikeCommonBanner', 192, 115),
  scene('adidasCommonBanner', 192, 115),
  scene('topsGuide', 375, 280),
  scene('topsGuideCn', 375, 280),
  scene('carouselJordan', 192, 115),
  scene('carouselNike', 192, 115),
  scene('carouselPalace', 192, 115),
  scene('carouselSupreme', 192, 115),
  scene('carouselAdidasYeezy', 192, 115),
];
