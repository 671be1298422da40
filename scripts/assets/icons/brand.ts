import { BLACK, BRIGHT_RED, icon, line, place } from '../picture.ts';
import { sneaker } from '../sneaker.ts';
import { EMBLEM, WORD, emblem, wordMark } from '../wordMark.ts';

const wordOf = (width: number, height: number) =>
  place(wordMark(BLACK), 0, (height - (width * WORD.height) / WORD.width) / 2, width / WORD.width);

const LARGE = { width: 120, height: 46.2 };
const emblemScale = 25.4 / EMBLEM.height;

const stripes = Array.from({ length: 26 }, (_, index) => {
  const x = index * 16 - 12;
  return `<path d="M${x + 8} 0h8l-8 8h-8Z" fill="${index % 2 ? BLACK : BRIGHT_RED}"/>`;
});

const PALE = {
  upper: '#e6e6e6',
  panel: '#d8d8d8',
  sole: '#ededed',
  tread: '#d0d0d0',
  lace: '#f4f4f4',
  lining: '#c8c8c8',
};

export const brandIcons = [
  icon('logo', WORD.width / 3, WORD.height / 3, wordOf(WORD.width / 3, WORD.height / 3)),
  icon(
    'logoLarge',
    LARGE.width,
    LARGE.height,
    place(emblem(BLACK), (LARGE.width - EMBLEM.width * emblemScale) / 2, 0, emblemScale),
    place(
      wordMark(BLACK),
      0,
      LARGE.height - (WORD.height * LARGE.width) / WORD.width,
      LARGE.width / WORD.width,
    ),
  ),
  { ...icon('bootsplashLogo', 238, 42, wordOf(238, 42)), file: 'bootsplash_logo' },
  icon('cnShippingAccent', 375, 8, ...stripes),
  icon('mkPlaceholder', 160, 160, place(sneaker(PALE), 20, 50, 0.6)),
  icon(
    'whoopsError',
    160,
    110,
    place(
      sneaker({ ...PALE, upper: '#f1f1f1', panel: BLACK, sole: '#e2e2e2', tread: BLACK, lace: '#ffffff' }),
      2,
      30,
      0.7,
    ),
    // Whoops: an open lace.
    line(
      'M62 41C70 14 104 4 110 22C115 38 92 42 96 30C101 14 140 24 146 52C150 72 138 84 148 96C150 99 155 99 158 97',
      BRIGHT_RED,
      2.5,
    ),
  ),
];
