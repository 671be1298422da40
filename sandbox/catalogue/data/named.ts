import type { ProductGender } from '../../types.ts';
import type { BrandKey } from './brands.ts';
import type { FamilyName } from './colors.ts';
import type { ScaleKey } from './sizes.ts';

/** A product with a fixed id. It takes from its model whatever it doesn't say itself. */
export interface NamedProduct {
  id: number;
  model: string;
  name?: string;
  nickname?: string;
  colorway: string;
  family?: FamilyName;
  brand?: BrandKey;
  gender?: ProductGender;
  scale?: ScaleKey;
  categories?: readonly number[];
  /** US dollars, the cheapest and the dearest size. */
  price?: readonly [number, number];
  /** Units over all sizes. */
  quantity?: number;
  offers?: readonly NamedOffer[];
  finalSale?: boolean;
}

/** The offer of the shop and, where there is one, that of the second merchant. */
export type NamedOffer = readonly [
  position: number,
  price: number,
  quantity: number,
  price2?: number,
  quantity2?: number,
];

const KIDS = 3;

let nextId = 16755000;
const fresh = (model: string, colorway: string, more: Partial<NamedProduct> = {}): NamedProduct => ({
  id: (nextId += 137),
  model,
  colorway,
  ...more,
});

/** The products of the set "New Arrivals Preview". */
export const NEW_ARRIVALS: readonly NamedProduct[] = [
  {
    id: 15750359,
    model: 'Yeezy Boost 380',
    name: 'Yeezy Boost 380 Reflective',
    nickname: 'Blue Oat',
    colorway: 'University Sky',
    gender: 1,
    categories: [139564, 139520, 141444],
    offers: [
      [23, 390, 1],
      [24, 260, 1],
      [25, 230, 1],
      [28, 519, 1],
      [32, 619, 1],
      [35, 300, 1],
      [37, 545, 1],
    ],
  },
  {
    id: 15697696,
    model: 'Air Jordan 1 Retro High',
    name: 'Air Jordan 1 Retro High CO.JP',
    nickname: 'Metallic Silver',
    colorway: 'Liquid Silver',
    family: 'GREY',
    gender: 1,
    price: [209, 465],
    quantity: 322,
  },
  {
    id: 15725220,
    model: 'Yeezy Boost 350 V2 Kids',
    nickname: 'Zyon',
    colorway: 'Sand Dune',
    price: [399, 1270],
    quantity: 4,
  },
  {
    id: 16752405,
    model: 'Eco Sweatshirt',
    nickname: 'Carbon',
    colorway: 'Graphite',
    gender: 1,
    price: [75, 80],
    quantity: 203,
  },
  {
    id: 16754000,
    model: 'Eco Sweatpants',
    nickname: 'Teal',
    colorway: 'Court Green',
    gender: 1,
    price: [90, 95],
    quantity: 21,
  },
  fresh('Air Jordan 1 Retro High', 'Night Shift'),
  fresh('Air Jordan 4 Retro', 'University Sky'),
  fresh('Yeezy Boost 350 V2', 'Linen'),
  fresh('SB Dunk Low', 'Harbor'),
  fresh('Air Jordan 1 Low', 'Varsity Red'),
  fresh('Yeezy Foam Runner', 'Chalk'),
  fresh('Air Jordan 11 Retro', 'Panda Milk'),
  fresh('Eco Shorts', 'Gallery White', { price: [75, 80] }),
  fresh('Air Jordan 1 Retro High', 'First Snow', {
    name: 'Air Jordan 1 Off-White',
    brand: 'nikeOffWhite',
    categories: [139500, 139529],
    price: [4100, 7200],
    quantity: 3,
  }),
  fresh('Yeezy Boost 380', 'Oat', { categories: [139564, 139520, 141444] }),
  fresh('Air Jordan 5 Retro', 'Butter'),
  fresh('Dunk Low', 'Panda Milk'),
  fresh('Air Jordan 3 Retro', 'Gallery White'),
  fresh('Yeezy Boost 700', 'Soft Steel'),
  fresh('Air Jordan 12 Retro', 'Brick'),
  fresh('Air Jordan 1 Mid Kids', 'Panda Milk', { price: [80, 110] }),
  fresh('Yeezy Slide', 'Bone'),
  fresh('SB Dunk Low', 'Mustard'),
  fresh('Air Jordan 4 Retro', 'Black Cherry'),
  fresh('Air Jordan 1 Low', 'Chalk'),
  fresh('Yeezy Boost 380', 'Graphite', { categories: [139564, 139520, 141444] }),
  fresh('Air Jordan 14 Retro', 'Cobalt', {
    name: 'Air Jordan 14 Retro Kids',
    brand: 'jordanKids',
    gender: KIDS,
    scale: 'kids',
    price: [90, 120],
  }),
  fresh('Air Jordan 6 Retro', 'Carbon Lime'),
  fresh('Yeezy Boost 350 V2 Kids', 'First Snow'),
  fresh('Air Jordan 5 Retro', 'Wolf Fog'),
  fresh('SB Dunk Low', 'Night Shift'),
  fresh('Air Jordan 3 Retro', 'Ink'),
  fresh('Air Jordan 6 Retro', 'Milk and Moss', {
    name: 'Air Jordan 6 Retro Kids',
    brand: 'jordanKids',
    gender: KIDS,
    scale: 'kids',
    price: [80, 120],
  }),
  fresh('Yeezy Boost 380', 'Ink', { categories: [139564, 139520, 141444] }),
];

export const NAMED_PRODUCTS: readonly NamedProduct[] = [
  ...NEW_ARRIVALS,
  {
    id: 18491283,
    model: 'Air Force 1 Mid',
    nickname: 'Off-White - White',
    colorway: 'First Snow',
    gender: 1,
    offers: [
      [25, 380, 17],
      [27, 309, 1],
      [28, 329, 1],
      [29, 380, 18],
      [30, 360, 16],
      [31, 360, 17],
      [32, 380, 28, 240, 1],
      [33, 329, 2, 255, 1],
      [35, 380, 36, 240, 1],
      [36, 260, 1, 240, 1],
      [37, 309, 2, 255, 2],
      [38, 309, 1, 240, 2],
      [39, 305, 2, 255, 1],
      [40, 355, 2],
      [41, 380, 29, 255, 2],
      [43, 360, 19],
    ],
  },
  {
    id: 15401351,
    model: 'Air Jordan 6 Retro',
    name: 'Jordan 6 Rings sneakers',
    nickname: '',
    colorway: 'Black Cherry',
    gender: 1,
    price: [180, 180],
    offers: [
      [27, 180, 3],
      [29, 180, 1],
      [30, 180, 0],
      [31, 180, 4],
      [32, 180, 2],
      [33, 180, 2, 170, 1],
      [34, 180, 5],
      [35, 180, 2],
      [37, 180, 1],
      [39, 180, 0],
    ],
  },
  {
    id: 15005254,
    model: 'Heavyweight Tee',
    name: 'Logo Heavyweight Tee',
    nickname: 'Black',
    colorway: 'Panda Milk',
    gender: 1,
  },
  {
    id: 12135627,
    model: 'Patio Shorts',
    name: 'sequin embroidered shorts',
    nickname: '',
    colorway: 'Midnight',
    brand: 'lindqvare',
    gender: 0,
    scale: 'brazil',
    offers: [
      [48, 443, 5],
      [49, 443, 5],
      [50, 443, 5],
      [51, 443, 5],
    ],
  },
  {
    id: 14490449,
    model: 'Crew Socks',
    name: 'Double Stripe Crew Socks',
    nickname: 'White',
    colorway: 'Chalk',
  },
  {
    id: 16594954,
    model: 'Dunk Low',
    name: 'Dunk Low Retro',
    nickname: 'Varsity Maize',
    colorway: 'Mustard',
    gender: 1,
    finalSale: true,
  },
];
