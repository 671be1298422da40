import type { EventHub } from './events.ts';
import type { Store } from './store.ts';

/** The four regions the shop sells to. */
export type Region = 'US' | 'CN' | 'CA' | 'GB';
export type Currency = 'USD' | 'CNY' | 'CAD' | 'GBP';
export type Language = 'en-US' | 'en-GB' | 'zh-CN';

/** What every resource can reach. */
export interface SandboxContext {
  /** The state that outlives a restart. */
  store: Store;
  /** The time of now; tests turn it. */
  now: () => Date;
  /** Whatever the running app must hear at once. */
  events: EventHub;
  catalogue: Catalogue;
}

/** What the bag, the wishlist, the checkout and the orders ask the catalogue. */
export interface Catalogue {
  findProduct: (id: number) => Product | undefined;
  /** Some products that can be bought, always the same ones; seeded bags and orders take theirs from here. */
  sampleProducts: (count: number) => Product[];
}

export interface Product {
  id: number;
  /** The name as shown: the model, then its nickname in double quotes. */
  name: string;
  /** The name's words and the id, joined by hyphens. */
  slug: string;
  brand: { id: number; name: string; slug: string };
  gender: ProductGender;
  categories: ProductCategory[];
  labels: ProductLabel[];
  colors: ProductColor[];
  /** `url` is a path under the origin; `forClient` of model/lines.ts turns it into an address. */
  images: ProductImage[];
  sizes: ProductSize[];
}

/** 0 women, 1 men, 2 unisex, 3 kids. */
export type ProductGender = 0 | 1 | 2 | 3;

export interface ProductCategory {
  id: number;
  name: string;
  /** 0 at the top. */
  parentId: number;
  gender: number;
}

export interface ProductLabel {
  id: number;
  name: string;
  /** Where it differs. `labelsIn` of model/lines.ts chooses. */
  chineseName?: string;
  priority: number;
}

export interface ProductColor {
  color: { id: number; name: string };
  /** One of "MainColor", "SecondaryColor", "DesignerColor". */
  tags: string[];
}

export interface ProductImage {
  /** The picture's place in the product's series, from 1. */
  order: number;
  /** Its width in pixels, as text. */
  size: string;
  url: string;
}

export interface ProductSize {
  /** Equals the size's position in its scale and the value of the size facet. */
  sizeId: string;
  sizeDescription: string;
  scale: string;
  scaleDescription: string;
  scaleAbbreviation: string;
  /** The shop's own offer first. An offer without stock keeps its place with `quantity` 0. */
  offers: ProductOffer[];
}

export interface ProductOffer {
  /** A UUID that the merchants of one size share. */
  variantId: string;
  /** A key of `MERCHANTS` in money.ts. */
  merchantId: number;
  /** US dollars; `priceIn` of money.ts gives the price of a region. */
  price: number;
  priceWithoutDiscount: number;
  quantity: number;
}
