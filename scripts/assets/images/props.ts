import { BLACK, BRIGHT_RED, RED, WHITE, place } from '../picture.ts';
import type { SneakerColors } from '../sneaker.ts';
import { WORD, emblem, wordMark } from '../wordMark.ts';

export const SHADE = '#e4e4e4';

export const RED_SHOE: SneakerColors = {
  upper: '#ffffff',
  panel: BRIGHT_RED,
  sole: '#ffffff',
  tread: BLACK,
  lace: BLACK,
  lining: '#3c3c3c',
};
export const BLACK_SHOE: SneakerColors = {
  upper: '#f3f3f3',
  panel: '#2b2b2b',
  sole: '#ffffff',
  tread: '#b9b9b9',
  lace: '#ffffff',
  lining: '#565656',
};
export const GRAY_SHOE: SneakerColors = {
  upper: '#c9ccce',
  panel: '#9da1a4',
  sole: '#f7f7f7',
  tread: BRIGHT_RED,
  lace: '#ffffff',
  lining: '#5f6365',
};

export const rect = (x: number, y: number, width: number, height: number, color: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${color}"${radius ? ` rx="${radius}"` : ''}/>`;

export const shape = (d: string, color: string) => `<path d="${d}" fill="${color}"/>`;

/** The word, `width` wide, with its upper left corner at the given point. */
export const name = (x: number, y: number, width: number, color: string) =>
  place(wordMark(color), x, y, width / WORD.width);

type BoxColors = { lid: string; side: string; print: string };
export const RED_BOX: BoxColors = { lid: RED, side: BRIGHT_RED, print: WHITE };

/** A shoe box seen from its long side, 140 wide and 52 high. */
export const shoeBox = ({ lid, side, print }: BoxColors) =>
  rect(3, 14, 134, 38, side) + rect(0, 0, 140, 16, lid) + name(38, 30, 64, print);

/** A phone, 120 wide and 240 high; what it shows is drawn on a screen of 108 by 228. */
export const phone = (screen: string, ground = WHITE, edge = BLACK) =>
  rect(0, 0, 120, 240, edge, 16) +
  rect(6, 6, 108, 228, ground, 11) +
  place(screen, 6, 6) +
  rect(44, 11, 32, 7, edge, 3.5);

/** A map pin whose tip is at the origin, 60 wide and 80 high. */
export const pin = (color: string, inside: string) =>
  shape('M0 0C-10 -14 -30 -30 -30 -50A30 30 0 0 1 30 -50C30 -30 10 -14 0 0Z', color) +
  `<circle cx="0" cy="-50" r="19" fill="${inside}"/>` +
  place(emblem(color), -10.9, -56.7, 0.17);

/** A ground whose second half is a panel cut at the angle of the word mark. */
export const heroGround = (
  { width, height }: { width: number; height: number },
  ground: string,
  panel: string,
) => {
  const slant = height * 0.75;
  const start = (width - slant) / 2;
  return rect(0, 0, width, height, ground) + shape(`M${start} 0H${width}V${height}H${start + slant}Z`, panel);
};

/** A T-shirt, 160 wide and 150 high. */
export const shirt = (color: string, shade: string) =>
  shape('M52 4L8 24L-4 66L28 74L32 58V150H128V58L132 74L164 66L152 24L108 4C100 20 60 20 52 4Z', color) +
  shape('M52 4C60 20 100 20 108 4L101 1C94 10 66 10 59 1Z', shade);

/** A hooded sweatshirt in the place of a T-shirt. */
export const hoodie = (color: string, shade: string) =>
  shape(
    'M46 16L14 30C4 60 -4 110 -6 142L20 146L32 84V150H128V84L140 146L166 142C164 110 156 60 146 30L114 16Z',
    color,
  ) +
  shape('M46 16C46 -8 114 -8 114 16C110 34 94 42 80 46C66 42 50 34 46 16Z', shade) +
  shape('M58 14C62 0 98 0 102 14C98 26 90 32 80 36C70 32 62 26 58 14Z', BLACK) +
  shape('M52 104H108L118 136H42Z', shade);

/** Trousers, 110 wide and 170 high. */
export const trousers = (color: string, shade: string) =>
  shape('M14 12H96L110 170H68L55 56L42 170H0Z', color) + rect(14, 0, 82, 12, shade);
