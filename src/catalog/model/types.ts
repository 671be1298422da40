import type { GENDER } from './enumerations';

/** Records of the catalogue as the platform returns them; only fields that the app reads are listed. */

export type Brand = { id: number; name: string };

export type ProductCategory = {
  id: number;
  /** 0 for a top-level category. */
  parentId?: number;
  gender?: GENDER;
};

/** A badge. A product shows the first of its labels only. */
export type ProductLabel = { id: number; name: string; priority?: number };

export type ProductColor = { tags: string[]; color: { name: string } };

export type ItemAttribute = { type: number; description: string; value: string };

export type ProductPrice = {
  priceExclTaxes: number;
  priceInclTaxes: number;
  discountExclTaxes: number;
  /** Percent. */
  discountRate: number;
  formattedPrice: string;
  formattedPriceWithoutDiscount: string;
  formattedPriceWithoutCurrency: string;
};

export type ProductImage = {
  /** Which view of the product it shows, from 1. */
  order: number;
  /** The width in pixels. */
  size: string;
  url: string;
};

/** One view at several widths, the smallest first. */
export type ImageGroup = { order: number; images: Omit<ProductImage, 'order'>[] };

/** One merchant's offer of a size. */
export type SizeVariant = {
  merchantId: number;
  /** In stock. */
  quantity: number;
  formattedPrice: string;
  formattedPriceWithoutDiscount: string;
  priceInclTaxes: number;
  priceInclTaxesWithoutDiscount: number;
};

export type ProductSize = {
  sizeId: string;
  scale: string;
  /** "US", "EU" and so on; "" for sizes that need none. */
  scaleAbbreviation: string;
  sizeDescription: string;
  variants: SizeVariant[];
};

/** What the platform sells under an id of its own: one size of one merchant. */
export type ProductVariant = {
  id: string;
  merchantId: number;
  /** A `sizeId`. */
  size: string;
  scale: string;
  attributes: ItemAttribute[];
};

/** Everything about one product. */
export type ProductDetails = {
  result: {
    id: number;
    /** The name, then the nickname in quote marks. */
    shortDescription: string;
    description: string;
    sku?: string;
    brand: Brand;
    gender: GENDER;
    categories: ProductCategory[];
    labels?: ProductLabel[];
    colors?: ProductColor[];
    variants: ProductVariant[];
    /** The platform's own spelling. */
    preferedMerchant: { merchantId: number };
  };
  sizes: ProductSize[];
  price: ProductPrice;
  imageGroups: ImageGroup[];
  slug: string;
};

/** A product in a listing, a set or search results. */
export type ListingEntry = {
  id: number;
  shortDescription: string;
  images: ProductImage[];
  price: number;
  formattedPrice?: string;
  formattedPriceWithoutDiscount?: string;
  currencyIsoCode: string;
  brand: Brand & { slug?: string };
  merchantId: number;
  labels?: ProductLabel[] | null;
  categories: ProductCategory[];
  gender?: GENDER;
  priceWithoutDiscount?: number;
  /** Percent. */
  promotionPercentage?: number;
};

/** What lines of bags, wishlists and orders tell of their product alike. */
type Line = {
  productId: number;
  merchantId: number;
  attributes: ItemAttribute[];
  categories?: ProductCategory[];
};

type LineSize = Pick<ProductSize, 'sizeId' | 'sizeDescription'> & { scaleAbbreviation?: string };

type HydratedLine = Line & {
  id: string;
  productName: string;
  brandName: string;
  images: { images: ProductImage[] };
  price?: ProductPrice | null;
  labels?: ProductLabel[] | null;
};

/** What the catalogue reads of a line of the bag. */
export type BagLine = HydratedLine & {
  quantity: number;
  sizes: LineSize[] | null;
  colors?: ProductColor[];
  fulfillmentInfo: unknown;
  promotionDetail: unknown;
};

export type WishlistLine = HydratedLine & {
  /** Null as stored; a size sheet lays the product's sizes over it. */
  sizes: ProductSize[] | null;
  fulfillmentInfo?: undefined;
  promotionDetail?: undefined;
};

/** A line of an order that is being placed. */
export type CheckoutLine = Line & {
  productName: string;
  sizeDescription: string | null;
  colors?: ProductColor[];
  price?: ProductPrice | null;
};

/** A line of an order that was placed. */
export type OrderLine = Line & {
  merchantOrderId: number | string;
  shortDescription: string;
  size: string;
  colors?: ProductColor[];
};

/** The shapes in which a product reaches the app. Read them through the functions beside this file. */
export type Product = ListingEntry | ProductDetails | ProductLine;
export type ProductLine = BagLine | WishlistLine | CheckoutLine | OrderLine;
