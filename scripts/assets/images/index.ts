import { icon } from '../picture.ts';
import type { Picture } from '../picture.ts';
import { bannerImages } from './banners.ts';
import { onboardingImages } from './onboarding.ts';
import { SHADE, name, rect } from './props.ts';

const scene = (title: string, width: number, height: number): Picture =>
  icon(title, width, height, rect(0, 0, width, height, SHADE), name(width / 2 - 60, height / 2 - 7, 120, '#ffffff'));

export const images: Picture[] = [
  ...onboardingImages,
  scene('forceUpdate', 375, 320),
  scene('bottomsGuide', 375, 280),
  scene('bottomsGuideCn', 375, 280),
  scene('cnHomeHero', 375, 280),
  ...bannerImages,
  scene('topsGuide', 375, 280),
  scene('topsGuideCn', 375, 280),
];
