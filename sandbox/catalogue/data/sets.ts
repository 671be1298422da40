/*
 * Groups the catalogue into the selections the shop shows, worked out once when the module loads.
 * Most sets filter PRODUCTS by a rule and so keep its order of popularity, while the preview of
 * new arrivals follows the order of NEW_ARRIVALS. Brand sets are made by the same helper, and
 * findSet searches the editorial sets before them, returning undefined when neither id nor slug
 * fits.
 */
import { BRANDS } from './brands.ts';
import { NEW_ARRIVALS } from './named.ts';
import { NOTIFY_ME, PRODUCTS, productById, type CatalogueProduct } from './products.ts';

/** A selection of products that the shop's editors put together. */
interface ProductSet {
  id: number;
  slug: string;
  name: string;
  /**
   * Brand sets carry the brand's name here unchanged.
   */
  chineseName: string;
  /** In the set's own order. */
  products: readonly CatalogueProduct[];
}

/**
 * The slug is derived from the English name, so "Good Shoes for Less" is found as
 * good-shoes-for-less and renaming a set changes its slug.
 */
const set = (
  id: number,
  name: string,
  chineseName: string,
  holds: (product: CatalogueProduct) => boolean,
): ProductSet => ({
  id,
  slug: name.toLowerCase().replace(/[^a-z0-9]+/g, '-'),
  name,
  chineseName,
  products: PRODUCTS.filter(holds),
});

const isLabelled = ({ labels }: CatalogueProduct, id: number): boolean =>
  labels.some(label => label.id === id);

/**
 * Looks at the reduced prices of both merchants, including sizes with no units left. Without any
 * offer the result is Infinity, which passes no upper limit.
 */
const lowestPrice = ({ sizes }: CatalogueProduct): number =>
  Math.min(...sizes.flatMap(({ offers }) => offers.map(({ price }) => price)));

/**
 * Ids and slugs share one lookup, so both must stay unique across these and the brand sets. The
 * first entry asserts that productById finds every new arrival, which holds because those products
 * are built into PRODUCTS.
 */
export const PRODUCT_SETS: readonly ProductSet[] = [
  {
    id: 199909,
    slug: 'new-arrivals-preview',
    name: 'New Arrivals Preview',
    chineseName: '新品预览',
    products: NEW_ARRIVALS.map(({ id }) => productById(id)!),
  },
  set(
    200101,
    'Best Sellers',
    '热卖榜单',
    product => product.popularity > 0.8 && !isLabelled(product, NOTIFY_ME.id),
  ),
  set(200102, 'Sale', '限时优惠', ({ discount }) => discount > 0),
  set(
    200103,
    'Good Shoes for Less',
    '平价好鞋',
    product => product.group === 'shoes' && lowestPrice(product) < 100,
  ),
  set(200104, 'Mirelka Essentials', 'Mirelka 基础款', ({ brand }) => brand.slug === 'mirelka'),
  set(200105, 'White Sneakers', '小白鞋', ({ group, colorValue }) => group === 'shoes' && colorValue === 2),
  set(200106, 'Made to Run', '跑起来', ({ shelf }) => shelf === 'running'),
  set(200107, 'High Tops', '高帮专区', ({ shelf }) => shelf === 'high'),
  set(200108, 'Slide Season', '拖鞋季', ({ shelf }) => shelf === 'slides'),
  set(200109, 'Finishing Touches', '点睛配饰', ({ group }) => group === 'accessories'),
  set(200110, 'Layer Up', '叠穿之道', ({ shelf }) => shelf === 'hoodies' || shelf === 'jackets'),
  set(200111, 'Coming Back Soon', '即将补货', product => isLabelled(product, NOTIFY_ME.id)),
  set(200112, 'One Color', '单色主义', ({ design, group }) => group === 'shoes' && design.scheme === 'mono'),
  set(200113, 'Small Sizes', '小小潮人', ({ gender }) => gender === 3),
  set(200114, 'Court Classics', '球场经典', ({ design }) =>
    ['courtLow', 'courtHigh', 'skateLow'].includes(design.drawing),
  ),
  set(200115, 'Earth Tones', '大地色系', ({ colorValue }) => colorValue === 4 || colorValue === 5),
  set(200116, 'Low Tops', '低帮专区', ({ shelf }) => shelf === 'low'),
];

/** The brands that have no category of their own each have a set. */
export const BRAND_SETS: readonly ProductSet[] = (
  ['varnholt', 'lumetto', 'fjellmark', 'sundrift', 'brixenRow', 'quillon', 'ondelle', 'pardoSol'] as const
).map((key, index) =>
  set(200201 + index, BRANDS[key].name, BRANDS[key].name, ({ brand }) => brand.id === BRANDS[key].id),
);

/** By id or by slug. */
export const findSet = (slugOrId: string): ProductSet | undefined =>
  [...PRODUCT_SETS, ...BRAND_SETS].find(({ id, slug }) => String(id) === slugOrId || slug === slugOrId);
