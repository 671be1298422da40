/*
 * Builds the whole catalogue in memory when the module loads. Hand-picked products and generated
 * pairs of model and colourway both pass through build, which settles price, stock, labels and
 * pictures. Its draws are seeded with the product's id, so a product looks the same at every start
 * as long as its id, its input and the order of the draws stay the same. The finished list is
 * sorted by popularity and indexed by id for lookups.
 */
import type {
  Product,
  ProductCategory,
  ProductColor,
  ProductGender,
  ProductImage,
  ProductLabel,
} from '../../types.ts';
import type { Scheme } from '../pictures/colorways.ts';
import { viewCountOf, type Design, type DrawingName } from '../pictures/design.ts';
import { productImages } from '../pictures/urls.ts';
import { BRANDS } from './brands.ts';
import { pathOf, type ProductGroup, type Shelf } from './categories.ts';
import { COLORWAYS, colorwayNamed, familyOf, type NamedColorway } from './colors.ts';
import { MODELS, type Model } from './models.ts';
import { NAMED_PRODUCTS, NEW_ARRIVALS, type NamedProduct } from './named.ts';
import { planSizes, sizesOf } from './offers.ts';
import { Random } from './random.ts';
import { SIZE_SCALES, type SizeScale } from './sizes.ts';

export interface CatalogueProduct extends Product {
  model: string;
  /**
   * The first two Latin letters of the brand name in capitals, then four drawn digits, a hyphen
   * and three more.
   */
  sku: string;
  design: Design;
  shelf: Shelf;
  group: ProductGroup;
  scale: SizeScale;
  /** The value in the colour filter. */
  colorValue: number;
  /** As the maker writes the colours. */
  colorway: string;
  /** Percent off. */
  discount: number;
  /** The higher the earlier in the shop's own order. */
  popularity: number;
  releasedAt: Date;
}

export const NOTIFY_ME: ProductLabel = { id: 3801, name: 'Notify Me', chineseName: '提醒我', priority: 1 };
const FINAL_SALE: ProductLabel = { id: 3707, name: 'Final Sale', chineseName: '最终销售', priority: 1 };
const NEW_IN: ProductLabel = { id: 3702, name: 'New', chineseName: '新品', priority: 2 };
const BEST_SELLER: ProductLabel = { id: 3704, name: 'Best Seller', chineseName: '热卖', priority: 2 };

/**
 * The Record type makes the compiler ask for a shelf whenever a drawing is added. The shelf in
 * turn decides the product's group and which sets it falls into.
 */
const SHELVES: Record<DrawingName, Shelf> = {
  courtLow: 'low',
  skateLow: 'low',
  canvasLow: 'low',
  courtHigh: 'high',
  midTop: 'high',
  midCage: 'high',
  midShine: 'high',
  runner: 'running',
  knitRunner: 'running',
  chunkyRunner: 'running',
  boot: 'boots',
  slide: 'slides',
  clog: 'slides',
  tee: 'tees',
  hoodie: 'hoodies',
  sweatshirt: 'hoodies',
  puffer: 'jackets',
  varsity: 'jackets',
  shell: 'jackets',
  sweatpants: 'bottoms',
  cargo: 'bottoms',
  track: 'bottoms',
  shorts: 'shorts',
  cap: 'headwear',
  beanie: 'headwear',
  backpack: 'bags',
  waistBag: 'bags',
  tote: 'bags',
  socks: 'socks',
  glasses: 'extras',
  bottle: 'extras',
};

/**
 * A shelf in neither list counts as clothing, so a new kind of shoe or accessory shelf has to be
 * added here too.
 */
const groupOf = (shelf: Shelf): ProductGroup => {
  if (['low', 'high', 'running', 'boots', 'slides'].includes(shelf)) return 'shoes';
  return ['headwear', 'bags', 'socks', 'extras'].includes(shelf) ? 'accessories' : 'clothing';
};

const DAY = 24 * 60 * 60 * 1000;
/** The newest product came out on this day. */
const LATEST = Date.UTC(2026, 5, 30);

/**
 * This runs while the module loads, so a misspelt model in the named products stops the start
 * instead of dropping a product.
 */
const modelNamed = (name: string): Model => {
  const model = MODELS.find(candidate => candidate.name === name);
  if (!model) throw new Error(`There is no model "${name}".`);
  return model;
};

/** What sets one product apart from the others of its model. */
interface Variation extends Omit<NamedProduct, 'model' | 'colorway'> {
  colorway: NamedColorway;
  scheme: Scheme;
  gender: ProductGender;
  /**
   * Days before LATEST, fractions allowed. Below 10 the product is kept at full price and never
   * drawn as sold out.
   */
  daysOld: number;
}

/**
 * Every draw moves the one Random on, so adding, removing or reordering a draw changes all later
 * values of the product. Some draws are skipped on purpose: a fixed product draws neither for
 * being sold out nor for a discount, and a given price saves the draws of priceOf.
 */
const build = (model: Model, variation: Variation): CatalogueProduct => {
  const { id, colorway, gender } = variation;
  const random = new Random(id);
  const brand = BRANDS[variation.brand ?? model.brand];
  const nickname = variation.nickname ?? colorway.nickname;
  const name = [variation.name ?? model.name, ...(nickname ? [`"${nickname}"`] : [])].join(' ');
  const family = familyOf(variation.family ?? colorway.family);
  const scale = scaleFor(variation.scale ?? model.scale, gender);
  const shelf = SHELVES[model.drawing];
  // What has just come out is neither reduced nor sold out.
  const fixed = variation.price !== undefined || variation.offers !== undefined || variation.daysOld < 10;
  const soldOut = !fixed && random.chance(0.04);
  // A final sale takes 30 percent unless the product is fixed or sold out. Among the others about
  // 18 in 100 are reduced, and 20 stands twice in the list to make it twice as likely as any other
  // figure.
  const discount =
    fixed || soldOut
      ? 0
      : variation.finalSale
        ? 30
        : random.chance(0.18)
          ? random.pick([10, 20, 20, 30, 40, 50])
          : 0;
  const price = variation.price ?? priceOf(model, random);
  // Given offers are used as they are, without a discount, which agrees with the 0 above because
  // having offers makes a product fixed.
  const sizes = variation.offers
    ? sizesOf(id, scale, variation.offers)
    : planSizes(
        id,
        scale,
        {
          price,
          discount,
          soldOut,
          partner: random.chance(0.35),
          ...(variation.quantity && { quantity: variation.quantity }),
        },
        random,
      );
  const popularity = random.next();
  // The first match wins, so a product has at most one label. A sold-out product gets NOTIFY_ME,
  // which the sets use to find it or leave it out.
  const labels: ProductLabel[] = [];
  if (soldOut) labels.push(NOTIFY_ME);
  else if (variation.finalSale || discount >= 40) labels.push(FINAL_SALE);
  else if (popularity > 0.94) labels.push(BEST_SELLER);
  else if (!fixed && variation.daysOld < 45) labels.push(NEW_IN);

  // Properties are evaluated from top to bottom, and both sku and print draw from random. Swapping
  // them would change the article numbers and prints of the catalogue.
  return {
    id,
    name,
    slug: `${slugOf(name)}-${id}`,
    brand,
    gender,
    categories: categoriesOf(variation.categories ?? model.categories, gender),
    labels,
    colors: colorsOf(colorway, family, nickname),
    images: productImages(id, viewCountOf(model.drawing)),
    sizes,
    model: model.name,
    sku: `${brand.name
      .replace(/[^A-Za-z]/g, '')
      .slice(0, 2)
      .toUpperCase()}${String(random.between(1000, 9999))}-${String(random.between(100, 999))}`,
    design: {
      drawing: model.drawing,
      colors: colorway,
      scheme: variation.scheme,
      print: random.pick(model.prints ?? ['none']),
    },
    shelf,
    group: groupOf(shelf),
    scale,
    colorValue: family.value,
    colorway: [colorway.family, ...(colorway.secondary ? [colorway.secondary] : []), nickname.toUpperCase()]
      .filter(Boolean)
      .join('/'),
    discount,
    popularity,
    releasedAt: new Date(LATEST - variation.daysOld * DAY),
  };
};

/** Women's shoes are numbered in women's sizes where the maker does so. */
const scaleFor = (key: Model['scale'], gender: ProductGender): SizeScale =>
  gender === 0 && (key === 'nikeMen' || key === 'jordan') ? SIZE_SCALES.nikeWomen : SIZE_SCALES[key];

/**
 * Returns the cheapest and the dearest price. With a range of 100 to 300 and draws of 0.5, an
 * ordinary model costs 200 in all sizes. A resale model starts in the lower 40 percent, here at
 * 140, and reaches up to 220; its two ends are at least 20 apart.
 */
const priceOf = ({ price: [low, high], resale }: Model, random: Random): readonly [number, number] => {
  const start = low + Math.round((random.next() * (high - low) * (resale ? 0.4 : 1)) / 10) * 10;
  return resale
    ? [start, Math.max(start + 20, Math.round((start + (high - start) * random.next()) / 10) * 10)]
    : [start, start];
};

const categoriesOf = (leaves: readonly number[], gender: ProductGender): ProductCategory[] => {
  // Leaves can share ancestors, and keying by id keeps each node once. Sorting by depth then puts
  // parents before their children.
  const nodes = new Map(leaves.flatMap(leaf => pathOf(leaf).map(node => [node.id, node] as const)));
  return [...nodes.values()]
    .sort((a, b) => a.depth - b.depth)
    .map(({ id, name, parentId }) => ({ id, name, parentId, gender }));
};

const colorsOf = (
  colorway: NamedColorway,
  main: ReturnType<typeof familyOf>,
  nickname: string,
): ProductColor[] => {
  const color = (id: number, name: string, tag: string): ProductColor => ({
    color: { id, name },
    tags: [tag],
  });
  const second = colorway.secondary && familyOf(colorway.secondary);
  // The designer colour's id lies between 10000 and 99999 and is seeded with the nickname, so
  // products with the same nickname share it.
  return [
    color(main.id, main.name, 'MainColor'),
    ...(second ? [color(second.id, second.name, 'SecondaryColor')] : []),
    ...(nickname
      ? [color(10000 + (new Random(nickname).between(0, 89999) | 0), nickname.toUpperCase(), 'DesignerColor')]
      : []),
  ];
};

/**
 * Quotes go first, then every run of other signs becomes one hyphen: Court Low "Sea Salt" gives
 * court-low-sea-salt. The caller appends the id, which keeps products of the same name apart.
 */
const slugOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/"/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/**
 * The place in NAMED_PRODUCTS picks scheme, gender and age, so moving an entry can change all
 * three. New arrivals are recognised by object identity and are a quarter of a day apart: index 3
 * is 0.75 days old. Gender falls back with ?? because 0 is a valid gender.
 */
const namedProducts = (): CatalogueProduct[] =>
  NAMED_PRODUCTS.map((named, index) => {
    const model = modelNamed(named.model);
    return build(model, {
      ...named,
      colorway: colorwayNamed(named.colorway),
      scheme: model.schemes[index % model.schemes.length]!,
      gender: named.gender ?? model.genders[index % model.genders.length]!,
      daysOld: NEW_ARRIVALS.includes(named) ? index / 4 : 60 + index,
    });
  });

const FIRST_ID = 17000113;

/**
 * The count runs on across models, giving ids 17000324, 17000535 and so on. Adding a model or
 * changing its number of colours therefore shifts the ids of the models after it, and with them
 * all that build draws.
 */
const generatedProducts = (): CatalogueProduct[] => {
  let count = 0;
  return MODELS.flatMap(model => {
    const random = new Random(model.name);
    // Colourways that a named product of this model already uses are left out, so the pair does
    // not appear twice.
    const taken = NAMED_PRODUCTS.filter(named => named.model === model.name).map(named => named.colorway);
    const colorways = random.shuffled(COLORWAYS.filter(colorway => !taken.includes(colorway.nickname)));
    return colorways.slice(0, model.colors).map((colorway, index) => {
      count += 1;
      return build(model, {
        id: FIRST_ID + count * 211,
        colorway,
        scheme: model.schemes[index % model.schemes.length]!,
        gender: model.genders[index % model.genders.length]!,
        daysOld: random.between(10, 420),
      });
    });
  });
};

/**
 * This calls the arrow functions above during loading, so it has to stay below them; a const
 * cannot be read before its line has run.
 */
export const PRODUCTS: readonly CatalogueProduct[] = [...namedProducts(), ...generatedProducts()].sort(
  (a, b) => b.popularity - a.popularity,
);

const byId = new Map(PRODUCTS.map(product => [product.id, product]));

export const productById = (id: number): CatalogueProduct | undefined => byId.get(id);

export type { ProductImage };
