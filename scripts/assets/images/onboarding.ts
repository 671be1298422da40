import { BLACK, BRIGHT_RED, RED, WHITE, icon, place } from '../picture.ts';
import { highSneaker, sneaker } from '../sneaker.ts';
import { emblem } from '../wordMark.ts';
import {
  BLACK_SHOE,
  RED_BOX,
  RED_SHOE,
  SHADE,
  heroGround,
  name,
  phone,
  pin,
  rect,
  shape,
  shoeBox,
} from './props.ts';
import { stockRoom } from './stockRoom.ts';

const HERO = { width: 375, height: 280 };

const hero = (title: string, ground: string, panel: string, ...parts: string[]) =>
  icon(title, HERO.width, HERO.height, heroGround(HERO, ground, panel), ...parts);

const padlock = (body: string, shackle: string) =>
  `<path d="M-20 4V-18A20 20 0 0 1 20 -18V4" fill="none" stroke="${shackle}" stroke-width="10"/>` +
  rect(-34, 0, 68, 54, body) +
  place(emblem(BLACK, BRIGHT_RED), -19.2, 15, 0.3);

const memberCard =
  rect(0, 0, 150, 94, BLACK, 6) +
  `<circle cx="32" cy="34" r="9" fill="${WHITE}"/>` +
  shape('M14 64C14 52 20 47 32 47S50 52 50 64Z', WHITE) +
  rect(64, 28, 66, 7, WHITE) +
  rect(64, 42, 44, 5, '#8b8b8b') +
  name(64, 70, 66, BRIGHT_RED);

const streets = [
  ['M-40 40L420 -80M-40 130L420 10M-40 220L420 100M-40 310L420 190M-40 400L420 280', 9],
  ['M40 -40L130 320M125 -40L215 320M210 -40L300 320M295 -40L385 320M-45 -40L45 320', 9],
  ['M-40 265L420 145M168 -40L258 320', 18],
].map(([d, weight]) => `<path d="${d}" stroke="${WHITE}" stroke-width="${weight}" fill="none"/>`);

const map =
  rect(0, 0, HERO.width, HERO.height, '#dcdcdc') +
  shape('M255 -10H385V84L276 112Z', '#c9c9c9') +
  shape('M-10 182L72 160L104 290H-10Z', '#c9c9c9') +
  streets.join('') +
  `<path d="M26 286L17 251L232 194.5" stroke="${BRIGHT_RED}" stroke-width="6" fill="none"/>`;

export const onboardingImages = [
  stockRoom,
  hero(
    'authPushNotifHero',
    BRIGHT_RED,
    RED,
    place(
      phone(
        rect(8, 80, 92, 72, '#efefef', 6) +
          place(sneaker(RED_SHOE), 14, 95, 0.4) +
          rect(8, 160, 92, 72, '#efefef', 6) +
          place(sneaker(BLACK_SHOE), 14, 175, 0.4),
      ),
      105,
      44,
      1.38,
    ),
    rect(70, 96, 235, 60, RED, 12),
    rect(70, 92, 235, 60, WHITE, 12),
    rect(82, 103, 38, 38, BLACK, 8),
    place(emblem(WHITE, BRIGHT_RED), 88.2, 114.1, 0.2),
    rect(132, 109, 118, 8, BLACK),
    rect(132, 125, 150, 7, '#b9b9b9'),
  ),
  hero(
    'authAccountHero',
    SHADE,
    '#d3d3d3',
    `<g transform="translate(216 46) rotate(8)">${memberCard}</g>`,
    place(shoeBox(RED_BOX), 52, 206, 1.42),
    place(highSneaker(RED_SHOE), 44, 76, 1.3),
  ),
  hero(
    'authTrackingHero',
    BLACK,
    '#242424',
    place(rect(3, 14, 134, 90, BRIGHT_RED) + rect(0, 0, 140, 17, RED), 47, 96, 2),
    place(padlock(WHITE, '#c4c4c4'), 187.5, 146, 1.2),
  ),
  icon(
    'authLocationHero',
    HERO.width,
    HERO.height,
    map,
    `<ellipse cx="232" cy="195" rx="22" ry="7" fill="#000" fill-opacity=".25"/>`,
    place(pin(BRIGHT_RED, WHITE), 232, 194, 1.8),
  ),
];
