import { icon, place } from '../picture.ts';
import { highSneaker, sneaker } from '../sneaker.ts';
import { rect } from './props.ts';

const SHOE = {
  upper: '#3d3d3d',
  panel: '#2b2b2b',
  sole: '#4a4a4a',
  tread: '#1b1b1b',
  lace: '#555555',
  lining: '#1d1d1d',
};
const DARK_RED = '#740814';

const PLACE = { width: 138, height: 76 };

const box = (side: string, lid: string, label: string) =>
  rect(5, 24, PLACE.width - 10, PLACE.height - 28, side) +
  rect(2, 9, PLACE.width - 4, 17, lid) +
  rect(94, 40, 26, 16, label) +
  rect(98, 45, 12, 2, side) +
  rect(98, 49, 18, 2, side);

const THINGS: Record<string, string> = {
  b: box('#242424', '#1d1d1d', '#343434'),
  d: box('#1e1e1e', '#191919', '#2b2b2b'),
  r: box(DARK_RED, '#5a0610', '#8a2630'),
  l: place(sneaker(SHOE), 17, 20, 0.52),
  h: place(highSneaker(SHOE), 25, 30, 0.42),
  R: place(sneaker({ ...SHOE, panel: DARK_RED }), 17, 20, 0.52),
};

/** One letter for every thing on a shelf; the middle stays calm for the welcome text. */
const SHELVES = ['bdb', 'dbd', 'bdr', 'hbd', 'bdb', 'dbd', 'bdl', 'dbd', 'rbd', 'bhb', 'dbR', 'bdb'];

const shelf = (things: string, y: number) =>
  [...things].map((thing, x) => place(THINGS[thing] ?? '', x * PLACE.width, y * PLACE.height)).join('') +
  rect(0, (y + 1) * PLACE.height - 4, 3 * PLACE.width, 4, '#2f2f2f');

/** The landing page: a stock room at night, dark enough for white text at any place. */
export const stockRoom = icon(
  'authLanding',
  414,
  896,
  rect(0, 0, 414, 896, '#0e0e0e'),
  ...SHELVES.map(shelf),
);
