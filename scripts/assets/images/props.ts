import { BLACK, BRIGHT_RED, WHITE, place } from '../picture.ts';
import type { SneakerColors } from '../sneaker.ts';
import { WORD, emblem, wordMark } from '../wordMark.ts';

export const SHADE = '#e4e4e4';
export const DEEP_RED = '#8f0014';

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
export const RED_BOX: BoxColors = { lid: DEEP_RED, side: BRIGHT_RED, print: WHITE };
export const BLACK_BOX: BoxColors = { lid: '#2e2e2e', side: BLACK, print: WHITE };
export const WHITE_BOX: BoxColors = { lid: '#d5d5d5', side: '#f4f4f4', print: BLACK };

/** A shoe box seen from its long side, 140 wide and 52 high. */
export const shoeBox = ({ lid, side, print }: BoxColors) =>
  rect(3, 14, 134, 38, side) + rect(0, 0, 140, 16, lid) + name(38, 30, 64, print);

/** A phone, 120 wide and 240 high; what it shows is drawn on a screen of 108 by 228. */
export const phone = (screen: string, ground = WHITE, edge = BLACK) =>
  rect(0, 0, 120, 240, edge, 16) + rect(6, 6, 108, 228, ground, 11) + place(screen, 6, 6) + rect(44, 11, 32, 7, edge, 3.5);

/** A map pin whose tip is at the origin, 60 wide and 80 high. */
export const pin = (color: string, inside: string) =>
  shape('M0 0C-10 -14 -30 -30 -30 -50A30 30 0 0 1 30 -50C30 -30 10 -14 0 0Z', color) +
  `<circle cx="0" cy="-50" r="19" fill="${inside}"/>` +
  place(emblem(color), -10.9, -56.7, 0.17);
