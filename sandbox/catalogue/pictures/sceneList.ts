import type { Scheme } from './colorways.ts';
import type { DrawingName } from './design.ts';
import type { Print } from './prints.ts';

export type Decor = 'sun' | 'arches' | 'bands' | 'hills' | 'podium';

export interface Item {
  drawing: DrawingName;
  /** The nickname of a colourway. */
  colorway: string;
  scheme?: Scheme;
  print?: Print;
  /** Where the middle of the drawing lies. */
  x: number;
  y: number;
  scale: number;
  /** Degrees; what is turned floats above its shadow. */
  turn?: number;
}

export interface Scene {
  size: readonly [width: number, height: number];
  ground: string;
  /** The colour of the shapes behind the products. */
  accent: string;
  decor?: Decor;
  /** Where the floor begins, as a share of the height. */
  floor?: number;
  items: readonly Item[];
}

type Place = readonly [x: number, y: number, scale: number, turn?: number];

const item = (
  drawing: DrawingName,
  colorway: string,
  [x, y, scale, turn = 0]: Place,
  more: Pick<Item, 'scheme' | 'print'> = {},
): Item => ({
  drawing,
  colorway,
  x,
  y,
  scale,
  turn,
  ...more,
});

const HERO = [1000, 1080] as const;
const PROMO = [1000, 800] as const;
const TILE = [1000, 750] as const;
const WIDE = [1000, 632] as const;
const TALL = [1000, 1370] as const;
const FLAT = [1000, 592] as const;

/** A category's tile: one product on a quiet ground. */
const tile = (ground: string, accent: string, decor: Decor, ...items: Item[]): Scene => ({
  size: TILE,
  ground,
  accent,
  decor,
  items,
});

export const SCENES: Record<string, Scene> = {
  'hero-court': {
    size: HERO,
    ground: '#24543f',
    accent: '#2f6a50',
    decor: 'sun',
    items: [
      item('courtHigh', 'Court Green', [560, 480, 0.72, -10]),
      item('courtLow', 'Court Green', [470, 800, 0.96]),
    ],
  },
  'hero-runner': {
    size: HERO,
    ground: '#d5562b',
    accent: '#e6753f',
    decor: 'bands',
    items: [item('runner', 'Chalk', [500, 640, 1.06, -14], { scheme: 'contrast' })],
  },
  'hero-layers': {
    size: HERO,
    ground: '#28324c',
    accent: '#364364',
    decor: 'sun',
    items: [
      item('hoodie', 'Oat', [350, 640, 0.95], { scheme: 'tonal', print: 'mark' }),
      item('puffer', 'Brick', [690, 720, 0.92], { scheme: 'tonal', print: 'mark' }),
    ],
  },
  'hero-slides': {
    size: HERO,
    ground: '#3f7fa6',
    accent: '#5c9bc0',
    decor: 'hills',
    items: [
      item('slide', 'Butter', [600, 560, 0.74, -8], { scheme: 'tonal' }),
      item('slide', 'Blush', [430, 800, 0.86], { scheme: 'tonal' }),
    ],
  },
  'promo-new': {
    size: PROMO,
    ground: '#e9dfcd',
    accent: '#dccbb0',
    decor: 'podium',
    items: [item('midCage', 'University Sky', [500, 406, 0.82])],
  },
  'promo-streetwear': {
    size: PROMO,
    ground: '#8f9f86',
    accent: '#a5b39c',
    decor: 'arches',
    items: [
      item('tee', 'Chalk', [290, 400, 0.72], { print: 'blocks', scheme: 'tonal' }),
      item('cargo', 'Graphite', [560, 410, 0.74], { scheme: 'mono' }),
      item('cap', 'Brick', [780, 470, 0.44], { print: 'steps' }),
    ],
  },
  'promo-one-color': {
    size: PROMO,
    ground: '#c98f86',
    accent: '#d6a29a',
    decor: 'sun',
    items: [item('knitRunner', 'Rose Clay', [500, 400, 0.92, -9], { scheme: 'mono' })],
  },
  'promo-journal': {
    size: PROMO,
    ground: '#3a3d44',
    accent: '#4a4e57',
    floor: 0.52,
    items: [
      item('boot', 'Walnut', [340, 370, 0.66], { scheme: 'tonal' }),
      item('beanie', 'Mustard', [760, 430, 0.56]),
    ],
  },
  'refer-a-friend': {
    size: [500, 400],
    ground: '#b3212f',
    accent: '#c9384a',
    decor: 'sun',
    items: [item('tote', 'Chalk', [250, 210, 0.56], { print: 'mark', scheme: 'tonal' })],
  },

  'tile-jordan': tile('#ecd9d3', '#e2c5bc', 'sun', item('courtHigh', 'Varsity Red', [500, 390, 0.84])),
  'tile-nike': tile('#dfe5ea', '#cbd5dd', 'sun', item('skateLow', 'Panda Milk', [500, 380, 0.96])),
  'tile-yeezy': tile(
    '#e7dfd0',
    '#d9cdb7',
    'sun',
    item('knitRunner', 'Sand Dune', [500, 380, 0.96], { scheme: 'mono' }),
  ),
  'tile-adidas': tile(
    '#dce3d8',
    '#c8d3c2',
    'sun',
    item('chunkyRunner', 'Sage', [500, 380, 0.94], { scheme: 'tonal' }),
  ),
  'tile-mirelka': tile(
    '#ead9bd',
    '#dfc79f',
    'sun',
    item('hoodie', 'Ink', [500, 390, 0.98], { scheme: 'tonal', print: 'mark' }),
  ),
  'tile-runners': tile('#d6e4ea', '#bfd4de', 'bands', item('runner', 'Tangerine', [500, 380, 0.96])),
  'tile-court': tile('#dfe8dd', '#c9d8c6', 'arches', item('courtLow', 'Court Green', [500, 380, 0.96])),
  'tile-slides': tile(
    '#f2e3b9',
    '#ecd694',
    'hills',
    item('slide', 'Cobalt', [500, 360, 0.96], { scheme: 'tonal' }),
  ),
  'tile-boots': tile(
    '#ddd3c8',
    '#cbbcab',
    'hills',
    item('boot', 'Mustard', [500, 390, 0.84], { scheme: 'tonal' }),
  ),
  'tile-kids': tile('#f4d9dc', '#eec4ca', 'bands', item('canvasLow', 'Carnival', [500, 390, 0.9])),
  'tile-tees': tile(
    '#e3e1ee',
    '#d1cde3',
    'sun',
    item('tee', 'Lilac Haze', [500, 390, 1], { print: 'sun', scheme: 'tonal' }),
  ),
  'tile-hoodies': tile(
    '#e0e6dd',
    '#cad5c5',
    'arches',
    item('hoodie', 'Pine', [500, 390, 0.98], { print: 'none', scheme: 'tonal' }),
  ),
  'tile-jackets': tile(
    '#e8dcd2',
    '#dac6b6',
    'bands',
    item('varsity', 'Midnight', [500, 390, 0.98], { print: 'mark' }),
  ),
  'tile-pants': tile('#dde4e8', '#c7d3da', 'arches', item('track', 'Harbor', [500, 395, 0.98])),
  'tile-accessories': tile(
    '#efe2cf',
    '#e4cfb0',
    'sun',
    item('cap', 'Pine', [370, 330, 0.72], { print: 'mark' }),
    item('waistBag', 'Brick', [660, 480, 0.6]),
  ),
  'tile-sale': tile(
    '#c0392f',
    '#cf5148',
    'bands',
    item('chunkyRunner', 'Gallery White', [500, 380, 0.96], { scheme: 'tonal' }),
  ),

  'collection-court': {
    size: WIDE,
    ground: '#24543f',
    accent: '#316c52',
    decor: 'bands',
    items: [
      item('skateLow', 'Milk and Moss', [660, 250, 0.5, -8]),
      item('courtLow', 'Court Green', [420, 370, 0.68]),
    ],
  },
  'court-look-1': {
    size: TALL,
    ground: '#dfe8dd',
    accent: '#bfd1bb',
    decor: 'arches',
    items: [
      item('varsity', 'Pine', [500, 440, 0.98], { print: 'mark' }),
      item('courtLow', 'Court Green', [500, 1060, 0.86]),
    ],
  },
  'court-look-2': {
    size: FLAT,
    ground: '#f0ead9',
    accent: '#e2d7ba',
    decor: 'sun',
    items: [item('cap', 'Court Green', [500, 290, 0.9], { print: 'mark', scheme: 'tonal' })],
  },
  'court-look-3': {
    size: FLAT,
    ground: '#2f5a45',
    accent: '#3d6f57',
    decor: 'bands',
    items: [item('socks', 'Chalk', [500, 300, 0.86])],
  },
  'court-look-4': {
    size: TALL,
    ground: '#ead9bd',
    accent: '#dcc496',
    decor: 'podium',
    items: [
      item('courtHigh', 'Pine', [500, 840, 0.94]),
      item('tee', 'Chalk', [500, 320, 0.78], { print: 'sun', scheme: 'tonal' }),
    ],
  },
  'court-set-low': {
    size: TALL,
    ground: '#cfdccb',
    accent: '#b5c8b0',
    decor: 'hills',
    items: [
      item('courtLow', 'Panda Milk', [540, 420, 0.8, -12]),
      item('courtLow', 'Brick', [470, 940, 0.96]),
    ],
  },
  'court-set-high': {
    size: TALL,
    ground: '#33415f',
    accent: '#455577',
    decor: 'arches',
    items: [
      item('courtHigh', 'Harbor', [540, 440, 0.76, -10]),
      item('courtHigh', 'Varsity Red', [480, 970, 0.92]),
    ],
  },
  'court-media': {
    size: [1000, 563],
    ground: '#b98a58',
    accent: '#c99d6e',
    decor: 'bands',
    items: [item('courtLow', 'Chalk', [500, 290, 0.84, -6])],
  },

  'collection-tones': {
    size: WIDE,
    ground: '#a9876a',
    accent: '#b99a7f',
    decor: 'hills',
    items: [
      item('knitRunner', 'Oat', [360, 265, 0.5], { scheme: 'mono' }),
      item('clog', 'Cocoa', [630, 410, 0.54], { scheme: 'mono' }),
    ],
  },
  'tones-look-1': {
    size: TALL,
    ground: '#dccdb2',
    accent: '#cdb994',
    decor: 'arches',
    items: [
      item('hoodie', 'Linen', [500, 430, 0.98], { scheme: 'mono', print: 'mark' }),
      item('knitRunner', 'Sand Dune', [500, 1060, 0.86], { scheme: 'mono' }),
    ],
  },
  'tones-look-2': {
    size: FLAT,
    ground: '#6d4c3b',
    accent: '#7d5c4b',
    decor: 'sun',
    items: [item('beanie', 'Walnut', [500, 300, 0.86], { scheme: 'mono' })],
  },
  'tones-look-3': {
    size: FLAT,
    ground: '#e6dcc8',
    accent: '#d8caad',
    decor: 'hills',
    items: [item('tote', 'Bone', [500, 300, 0.84], { scheme: 'tonal', print: 'waves' })],
  },
  'tones-look-4': {
    size: TALL,
    ground: '#b58a5e',
    accent: '#c39c74',
    decor: 'podium',
    items: [
      item('boot', 'Cocoa', [500, 830, 0.94], { scheme: 'mono' }),
      item('cargo', 'Oat', [500, 310, 0.84], { scheme: 'mono' }),
    ],
  },
  'tones-set': {
    size: TALL,
    ground: '#efe6d6',
    accent: '#e0d1b6',
    decor: 'sun',
    items: [
      item('clog', 'Oat', [540, 430, 0.76, -10], { scheme: 'mono' }),
      item('chunkyRunner', 'Walnut', [480, 930, 0.94], { scheme: 'mono' }),
    ],
  },
  'tones-media': {
    size: [1000, 563],
    ground: '#85603f',
    accent: '#967250',
    decor: 'hills',
    items: [item('chunkyRunner', 'Bone', [500, 290, 0.82, -6], { scheme: 'mono' })],
  },

  'mark-light': {
    size: [750, 350],
    ground: '#fafafa',
    accent: '#b3212f',
    items: [item('cap', 'Varsity Red', [375, 182, 0.78], { print: 'mark' })],
  },
  'mark-warm': {
    size: [750, 350],
    ground: '#fafafa',
    accent: '#b3212f',
    items: [item('knitRunner', 'Walnut', [375, 176, 0.7], { scheme: 'mono' })],
  },

  'loyalty-header': {
    size: [1000, 625],
    ground: '#1d1e22',
    accent: '#2b2d33',
    decor: 'podium',
    items: [item('courtHigh', 'Old Gold', [500, 300, 0.74], { scheme: 'contrast' })],
  },
  'loyalty-join': {
    size: [1000, 1504],
    ground: '#c39b4e',
    accent: '#d2ae69',
    decor: 'arches',
    items: [
      item('varsity', 'Ink', [500, 500, 0.98], { print: 'mark' }),
      item('courtLow', 'Old Gold', [500, 1160, 0.9]),
    ],
  },
  'loyalty-feedback': {
    size: [1000, 1504],
    ground: '#d9ccb5',
    accent: '#e8ddca',
    decor: 'podium',
    items: [
      item('cap', 'Old Gold', [500, 470, 0.66, -6], { print: 'mark', scheme: 'tonal' }),
      item('courtLow', 'Bone', [500, 920, 0.94]),
    ],
  },
  'loyalty-welcome': {
    size: [1000, 1504],
    ground: '#1d1e22',
    accent: '#b98f4f',
    decor: 'sun',
    items: [item('courtHigh', 'Bone', [500, 850, 0.98, -8], { scheme: 'contrast' })],
  },
};
