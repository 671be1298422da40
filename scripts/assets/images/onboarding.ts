import { BLACK, BRIGHT_RED, WHITE, icon, place } from '../picture.ts';
import { highSneaker, sneaker } from '../sneaker.ts';
import {
  BLACK_BOX,
  BLACK_SHOE,
  DEEP_RED,
  GRAY_SHOE,
  RED_BOX,
  RED_SHOE,
  SHADE,
  WHITE_BOX,
  name,
  phone,
  pin,
  rect,
  shape,
  shoeBox,
} from './props.ts';

const HERO = { width: 375, height: 280 };

/** The slanted panel behind every hero repeats the angle of the word mark. */
const hero = (title: string, ground: string, panel: string, ...parts: string[]) =>
  icon(title, HERO.width, HERO.height, rect(0, 0, HERO.width, HERO.height, ground), shape('M120 0H375V280H330Z', panel), ...parts);

/** A stock room seen from the front: dark enough for white text at any place. */
const stockRoom = () => {
  const shelf = 64;
  const parts = [rect(0, 0, 414, 896, '#101010')];
  const column = 138;
  for (let row = 0; row < 14; row++) {
    for (let place_ = 0; place_ < 3; place_++) {
      const x = place_ * column;
      const y = row * shelf;
      const mix = (row * 7 + place_ * 5 + row * place_) % 11;
      const [side, lid] = mix === 3 ? ['#6d0712', '#560510'] : mix % 2 ? ['#1f1f1f', '#191919'] : ['#272727', '#1f1f1f'];
      parts.push(rect(x + 4, y + 20, column - 8, shelf - 24, side), rect(x + 2, y + 6, column - 4, 16, lid));
      parts.push(`<g opacity=".35">${name(x + 42, y + 38, 54, WHITE)}</g>`);
    }
  }
  return parts.join('');
};

export const onboardingImages = [
  icon('authLanding', 414, 896, stockRoom()),
  hero(
    'authPushNotifHero',
    BRIGHT_RED,
    DEEP_RED,
    place(
      phone(
        rect(8, 34, 92, 40, SHADE, 8) +
          rect(14, 42, 24, 24, BRIGHT_RED, 5) +
          rect(44, 45, 46, 6, BLACK) +
          rect(44, 56, 32, 5, '#9b9b9b') +
          rect(8, 84, 92, 72, '#f1f1f1', 8) +
          place(sneaker(RED_SHOE), 14, 98, 0.4) +
          rect(8, 166, 92, 72, '#f1f1f1', 8) +
          place(sneaker(BLACK_SHOE), 14, 180, 0.4),
      ),
      105,
      44,
      1.38,
    ),
  ),
  hero(
    'authAccountHero',
    SHADE,
    '#d6d6d6',
    place(shoeBox(BLACK_BOX), 88, 198, 1.42),
    place(highSneaker(RED_SHOE), 92, 68, 1.3),
  ),
  hero(
    'authTrackingHero',
    BLACK,
    '#222222',
    place(shoeBox(RED_BOX), 60, 198, 1.42),
    place(shoeBox(WHITE_BOX), 100, 124, 1.42),
    place(sneaker(GRAY_SHOE), 90, 10, 1),
  ),
  hero('authLocationHero', '#efefef', '#e2e2e2', place(pin(BRIGHT_RED, WHITE), 187, 200, 1.8)),
];
