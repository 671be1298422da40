import { BLACK, BRIGHT_RED, RED, WHITE, icon, place } from '../picture.ts';
import { highSneaker, sneaker } from '../sneaker.ts';
import { emblem } from '../wordMark.ts';
import { bannerImages } from './banners.ts';
import { guideImages } from './guides.ts';
import { onboardingImages } from './onboarding.ts';
import { BLACK_SHOE, GRAY_SHOE, heroGround, name, phone, rect, shape } from './props.ts';

/** Stands on the black of its screen, so its ground is the same black. */
const update = icon(
  'forceUpdate',
  375,
  320,
  rect(0, 0, 375, 320, '#000000'),
  shape('M22 12L187.5 190L353 12V118L187.5 296L22 118Z', '#1f1f1f'),
  place(
    phone(
      place(emblem(WHITE), 22, 50, 0.5) +
        shape('M46 112H62V140H78L54 166L30 140H46Z', WHITE) +
        rect(18, 186, 72, 8, RED) +
        rect(18, 186, 50, 8, WHITE),
      BRIGHT_RED,
      '#3a3a3a',
    ),
    115.5,
    16,
    1.2,
  ),
);

const homeHero = icon(
  'cnHomeHero',
  375,
  280,
  heroGround({ width: 375, height: 280 }, BRIGHT_RED, RED),
  name(28, 28, 319, WHITE),
  place(highSneaker(BLACK_SHOE), 22, 136, 1),
  place(sneaker({ ...GRAY_SHOE, tread: BLACK }), 150, 136, 1.1),
);

export const drawnImages = [...onboardingImages, update, homeHero, ...guideImages, ...bannerImages];
