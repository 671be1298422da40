import type { ProductGender } from '../../types.ts';
import type { Scheme } from '../pictures/colorways.ts';
import type { DrawingName } from '../pictures/design.ts';
import type { Print } from '../pictures/prints.ts';
import type { BrandKey } from './brands.ts';
import type { ScaleKey } from './sizes.ts';

/** A line of products that differ in colour. */
export interface Model {
  name: string;
  brand: BrandKey;
  /** The deepest categories that it lies in. */
  categories: readonly number[];
  drawing: DrawingName;
  schemes: readonly Scheme[];
  prints?: readonly Print[];
  /** The colours take turns through these. */
  genders: readonly ProductGender[];
  /** US dollars, lowest and highest. */
  price: readonly [number, number];
  scale: ScaleKey;
  /** Sought-after shoes cost more in some sizes than in others. */
  resale?: boolean;
  colors: number;
}

const WOMEN = 0;
const MEN = 1;
const UNISEX = 2;
const KIDS = 3;

const jordan = (
  name: string,
  category: number,
  drawing: DrawingName,
  price: [number, number],
  colors: number,
  schemes: Scheme[] = ['panels', 'contrast', 'tonal'],
): Model => ({
  name,
  brand: 'jordan',
  categories: [category],
  drawing,
  schemes,
  genders: [MEN, WOMEN, MEN, MEN],
  price,
  scale: 'jordan',
  resale: true,
  colors,
});

const nike = (
  name: string,
  category: number,
  drawing: DrawingName,
  price: [number, number],
  colors: number,
): Model => ({
  name,
  brand: 'nike',
  categories: [category],
  drawing,
  schemes: ['panels', 'tonal', 'contrast'],
  genders: [MEN, WOMEN, MEN],
  price,
  scale: 'nikeMen',
  resale: true,
  colors,
});

const yeezy = (
  name: string,
  category: number,
  drawing: DrawingName,
  price: [number, number],
  colors: number,
): Model => ({
  name,
  brand: 'yeezy',
  categories: [category, 139564],
  drawing,
  schemes: ['mono', 'tonal', 'mono'],
  genders: [MEN, MEN, WOMEN],
  price,
  scale: 'yeezy',
  resale: true,
  colors,
});

const kidsShoe = (
  name: string,
  brand: BrandKey,
  categories: number[],
  drawing: DrawingName,
  price: [number, number],
  colors: number,
): Model => ({
  name,
  brand,
  categories,
  drawing,
  schemes: ['panels', 'contrast'],
  genders: [KIDS],
  price,
  scale: 'kids',
  colors,
});

const shoe = (
  name: string,
  brand: BrandKey,
  category: number,
  drawing: DrawingName,
  price: [number, number],
  colors: number,
  schemes: Scheme[] = ['panels', 'tonal', 'contrast'],
): Model => ({
  name,
  brand,
  categories: [category],
  drawing,
  schemes,
  genders: [MEN, WOMEN, UNISEX],
  price,
  scale: brand === 'lumetto' ? 'nikeMen' : 'europe',
  colors,
});

const wear = (
  name: string,
  brand: BrandKey,
  categories: number[],
  drawing: DrawingName,
  price: [number, number],
  colors: number,
  prints: Print[] = ['none'],
  genders: ProductGender[] = [MEN, WOMEN, UNISEX],
): Model => ({
  name,
  brand,
  categories,
  drawing,
  schemes: ['tonal', 'panels', 'mono', 'contrast'],
  prints,
  genders,
  price,
  scale: 'clothing',
  colors,
});

const goods = (
  name: string,
  brand: BrandKey,
  categories: number[],
  drawing: DrawingName,
  price: [number, number],
  colors: number,
  prints: Print[] = ['mark'],
): Model => ({
  ...wear(name, brand, categories, drawing, price, colors, prints, [UNISEX]),
  scale: drawing === 'socks' ? 'clothing' : 'oneSize',
});

const SNEAKERS: readonly Model[] = [
  jordan('Air Jordan 1 Retro High', 139500, 'courtHigh', [170, 420], 9),
  jordan('Air Jordan 1 Low', 139500, 'courtLow', [110, 260], 5),
  jordan('Air Jordan 2 Retro', 139501, 'midTop', [150, 260], 4, ['tonal', 'contrast']),
  jordan('Air Jordan 3 Retro', 139502, 'midTop', [190, 340], 5),
  jordan('Air Jordan 4 Retro', 139503, 'midCage', [200, 480], 7),
  jordan('Air Jordan 5 Retro', 139504, 'midTop', [180, 300], 4, ['contrast', 'tonal']),
  jordan('Air Jordan 6 Retro', 139505, 'midCage', [190, 320], 4, ['tonal', 'panels']),
  jordan('Air Jordan 11 Retro', 139510, 'midShine', [220, 460], 5, ['panels', 'contrast']),
  jordan('Air Jordan 12 Retro', 139511, 'midShine', [200, 340], 3),
  jordan('Air Jordan 14 Retro', 139513, 'midTop', [190, 300], 3, ['tonal']),
  kidsShoe('Air Jordan 1 Mid Kids', 'jordanKids', [139500], 'courtHigh', [70, 110], 5),
  kidsShoe('Air Jordan 4 Retro Kids', 'jordanKids', [139503], 'midCage', [80, 130], 3),

  nike('Air Force 1 Low', 139524, 'courtLow', [100, 180], 7),
  nike('Air Force 1 Mid', 139524, 'midTop', [120, 200], 3),
  nike('Dunk Low', 139532, 'skateLow', [110, 290], 8),
  nike('Dunk High', 139532, 'courtHigh', [120, 240], 4),
  nike('SB Dunk Low', 139554, 'skateLow', [150, 420], 6),
  nike('Air Presto Mid', 139523, 'knitRunner', [130, 220], 5),
  { ...nike('Air Presto Off-White', 139529, 'knitRunner', [420, 900], 3), brand: 'nikeOffWhite' },

  yeezy('Yeezy Boost 350 V2', 139517, 'knitRunner', [220, 420], 9),
  yeezy('Yeezy Boost 380', 141444, 'knitRunner', [200, 340], 4),
  yeezy('Yeezy Boost 700', 139519, 'chunkyRunner', [280, 520], 6),
  yeezy('Yeezy 500', 139520, 'chunkyRunner', [220, 360], 4),
  yeezy('Yeezy Slide', 139520, 'slide', [90, 190], 6),
  yeezy('Yeezy Foam Runner', 144575, 'clog', [100, 240], 6),
  {
    ...kidsShoe('Yeezy Boost 350 V2 Kids', 'yeezyKids', [139517, 139564], 'knitRunner', [140, 220], 4),
    schemes: ['mono', 'tonal'],
  },

  shoe('Atrium Court Low', 'varnholt', 150101, 'courtLow', [120, 160], 8),
  shoe('Atrium Court High', 'varnholt', 150102, 'courtHigh', [140, 180], 6),
  shoe('Passage Leather Low', 'varnholt', 150101, 'skateLow', [130, 170], 6),
  shoe('Vela Road Runner', 'lumetto', 150103, 'runner', [110, 150], 9),
  shoe('Vela Knit Runner', 'lumetto', 150103, 'knitRunner', [120, 160], 6, ['tonal', 'panels']),
  shoe('Torrent 2000', 'lumetto', 150103, 'chunkyRunner', [140, 190], 7, ['panels', 'contrast']),
  shoe('Pier Canvas Low', 'sundrift', 150104, 'canvasLow', [50, 80], 9, ['tonal', 'panels']),
  shoe('Tide Pool Slide', 'sundrift', 150105, 'slide', [30, 50], 7, ['mono', 'tonal', 'panels']),
  shoe('Cove Molded Clog', 'sundrift', 150105, 'clog', [40, 60], 5, ['mono']),
  shoe('Ridge Leather Boot', 'fjellmark', 150106, 'boot', [180, 240], 6, ['tonal', 'contrast']),
  shoe('Scree Trail Mid', 'fjellmark', 150102, 'midCage', [150, 190], 5, ['tonal', 'panels']),
  shoe('Loading Dock Low', 'brixenRow', 139586, 'skateLow', [90, 130], 5),
  kidsShoe('Vela Road Runner Kids', 'lumetto', [150103], 'runner', [60, 80], 6),
  kidsShoe('Pier Canvas Low Kids', 'sundrift', [150104], 'canvasLow', [30, 50], 5),
];

const OWN_BRAND: readonly Model[] = [
  wear('Eco Sweatshirt', 'mirelka', [139620, 141443], 'sweatshirt', [70, 90], 7, ['mark', 'none']),
  wear('Eco Hoodie', 'mirelka', [139620, 141443], 'hoodie', [80, 110], 9, ['mark', 'none', 'sun']),
  wear('Eco Sweatpants', 'mirelka', [139621, 141443], 'sweatpants', [80, 100], 6, ['mark']),
  wear('Eco Shorts', 'mirelka', [139621, 141443], 'shorts', [50, 70], 5, ['mark']),
  wear('Heavyweight Tee', 'mirelka', [150619, 141443], 'tee', [30, 50], 10, ['mark', 'ridge', 'sun', 'none']),
  wear('Letter Varsity Jacket', 'mirelka', [150622], 'varsity', [180, 240], 4, ['mark']),
  wear('Cloud Puffer', 'mirelka', [150622], 'puffer', [160, 220], 5, ['mark']),
  goods('Six Panel Cap', 'mirelka', [150623], 'cap', [30, 40], 7),
  goods('Rib Knit Beanie', 'mirelka', [150623], 'beanie', [20, 30], 5),
  goods('Day Backpack', 'mirelka', [150623], 'backpack', [80, 110], 4),
  goods('Market Tote', 'mirelka', [150623], 'tote', [20, 40], 4, ['mark', 'waves', 'grid']),
  goods('Crew Socks', 'mirelka', [141443], 'socks', [10, 20], 5, ['none']),
];

const STREETWEAR: readonly Model[] = [
  wear('Signal Box Tee', 'brixenRow', [139582], 'tee', [30, 60], 8, ['blocks', 'orbit', 'grid', 'steps']),
  wear('Night Bus Hoodie', 'brixenRow', [139582], 'hoodie', [90, 130], 6, ['orbit', 'waves', 'none']),
  wear('Freight Cargo Pants', 'brixenRow', [139584], 'cargo', [90, 140], 5),
  wear('Platform Shell Jacket', 'brixenRow', [139583], 'shell', [140, 190], 5, ['orbit']),
  goods('Corner Store Cap', 'brixenRow', [139585], 'cap', [30, 50], 5, ['blocks', 'steps']),
  goods('Transit Waist Bag', 'brixenRow', [139585], 'waistBag', [40, 70], 5, ['blocks', 'orbit']),
  wear('Half Court Tee', 'quillon', [139582], 'tee', [30, 50], 6, ['sun', 'waves', 'steps']),
  wear('Low Tide Sweatshirt', 'quillon', [139582], 'sweatshirt', [70, 110], 6, ['waves', 'grid', 'none']),
  wear('Sideline Track Pants', 'quillon', [139584], 'track', [70, 100], 6),
  wear('Five Bar Puffer', 'quillon', [139583], 'puffer', [180, 260], 5, ['steps']),
  wear('Pitch Shorts', 'quillon', [139584], 'shorts', [40, 70], 5, ['steps']),
  goods('Harbor Beanie', 'quillon', [139585], 'beanie', [20, 40], 5, ['waves']),
];

const CLOTHING: readonly Model[] = [
  wear('Sunday Organic Tee', 'ondelle', [136040], 'tee', [30, 50], 7, ['none', 'ridge'], [WOMEN, UNISEX]),
  wear('Soft Loop Sweatshirt', 'ondelle', [136041], 'sweatshirt', [80, 120], 5, ['none'], [WOMEN, UNISEX]),
  wear('Weekend Sweatpants', 'ondelle', [136043], 'sweatpants', [70, 100], 5, ['none'], [WOMEN, UNISEX]),
  wear('Drizzle Shell Jacket', 'ondelle', [136042], 'shell', [130, 180], 4, ['ridge'], [WOMEN]),
  wear('Patio Shorts', 'pardoSol', [136274], 'shorts', [40, 60], 5, ['none', 'sun'], [WOMEN, MEN]),
  wear('Siesta Tee', 'pardoSol', [136040], 'tee', [30, 40], 5, ['sun', 'waves'], [MEN, WOMEN]),
  goods('Terrace Sunglasses', 'pardoSol', [136048], 'glasses', [50, 90], 5, ['none']),
  goods('Steel Water Bottle', 'pardoSol', [136048], 'bottle', [20, 40], 5, ['sun', 'ridge', 'waves']),
  goods('Picnic Tote', 'pardoSol', [136048], 'tote', [20, 30], 3, ['sun', 'ridge']),
  { ...wear('Playground Tee', 'pardoSol', [136040], 'tee', [20, 30], 5, ['sun', 'grid', 'waves'], [KIDS]) },
  { ...wear('Playground Hoodie', 'pardoSol', [136041], 'hoodie', [40, 60], 4, ['ridge', 'grid'], [KIDS]) },
];

export const MODELS: readonly Model[] = [...SNEAKERS, ...OWN_BRAND, ...STREETWEAR, ...CLOTHING];
