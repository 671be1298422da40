import { DEFAULT_MERCHANT_ID } from '@/api/constants';
import { list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';

import type { GENDER } from './enumerations';

/**
 * The product records of the platform. Only ids and what is needed to sell a product are required. Everything else has
 * a default that screens can show.
 */

/** Unlike a missing value, null means that the platform has none. */
const nullable =
  <Value>(shape: Shape<Value>): Shape<Value | null> =>
  value =>
    value === null ? null : shape(value);

const textOrEmpty = orElse(text, '');
const amount = orElse(number, 0);
const merchantId = orElse(number, DEFAULT_MERCHANT_ID);
export const genderShape: Shape<GENDER> = number;

const brandShape = orElse(record({ id: number, name: text }), { id: 0, name: '' });

/** The `parentId` of a top-level category is 0. */
export const productCategoryShape = record({
  id: number,
  parentId: maybe(number),
  gender: maybe(genderShape),
});

/** A badge. A product shows the first of its labels only. */
export const productLabelShape = record({ id: number, name: text, priority: maybe(number) });

const productColorShape = record({ tags: list(text), color: record({ name: text }) });

/** The kind of an attribute is given twice: as a number and as text. */
export const itemAttributeShape = record({ type: maybe(number), description: maybe(text), value: text });

/** `discountRate` is in percent. */
export const productPriceShape = record({
  priceExclTaxes: amount,
  priceInclTaxes: amount,
  discountExclTaxes: amount,
  discountRate: amount,
  formattedPrice: maybe(text),
  formattedPriceWithoutDiscount: maybe(text),
  formattedPriceWithoutCurrency: maybe(text),
});

/** One view at several widths, the smallest first. `size` is the width in pixels. */
const imageOfViewShape = record({ size: textOrEmpty, url: text });
const imageGroupShape = record({ order: amount, images: list(imageOfViewShape) });

/** `order` tells which view of the product it shows, from 1. */
export const productImageShape = record({ order: number, size: textOrEmpty, url: text });

/** One merchant's offer of a size, and how many are in stock. */
export const sizeVariantShape = record({
  merchantId: number,
  quantity: number,
  formattedPrice: textOrEmpty,
  formattedPriceWithoutDiscount: textOrEmpty,
  priceInclTaxes: number,
  priceInclTaxesWithoutDiscount: amount,
});

/** `scaleAbbreviation` is "US", "EU" and so on; "" for sizes that need none. */
export const productSizeShape = record({
  sizeId: text,
  scale: text,
  scaleAbbreviation: textOrEmpty,
  sizeDescription: text,
  variants: list(sizeVariantShape),
});

/** One size (a `sizeId`) from one merchant, which has its own id on the platform. */
const productVariantShape = record({
  id: text,
  merchantId: number,
  size: text,
  scale: text,
  attributes: list(itemAttributeShape),
});

/** Everything about one product. */
export const productDetailsShape = record({
  result: record({
    id: number,
    /** The name, then the nickname in quote marks. */
    shortDescription: text,
    description: textOrEmpty,
    sku: maybe(text),
    brand: brandShape,
    gender: maybe(genderShape),
    categories: list(productCategoryShape),
    labels: maybe(list(productLabelShape)),
    colors: maybe(list(productColorShape)),
    variants: list(productVariantShape),
    /** The platform's own spelling. */
    preferedMerchant: orElse(record({ merchantId }), { merchantId: DEFAULT_MERCHANT_ID }),
  }),
  sizes: list(productSizeShape),
  price: maybe(productPriceShape),
  imageGroups: list(imageGroupShape),
  slug: textOrEmpty,
});

/** A product in a listing, a set or search results. `promotionPercentage` is its discount. */
export const listingEntryShape = record({
  id: number,
  shortDescription: text,
  images: list(productImageShape),
  price: amount,
  formattedPrice: maybe(text),
  formattedPriceWithoutDiscount: maybe(text),
  /** Always present, because it distinguishes listing entries from the other records. */
  currencyIsoCode: textOrEmpty,
  brand: brandShape,
  merchantId,
  labels: maybe(list(productLabelShape)),
  categories: list(productCategoryShape),
  gender: maybe(genderShape),
  priceWithoutDiscount: maybe(number),
  promotionPercentage: maybe(number),
});

/** The kind of a line is recognised by the presence of these fields, whatever their value. */
const present: Shape<object | null> = value => (value ?? null) as object | null;
const absent: Shape<undefined> = () => undefined;

/** The product data that lines of bags, wishlists and orders have in common. `price` is the price of one unit. */
const lineEntries = {
  id: text,
  productId: number,
  merchantId,
  quantity: orElse(number, 1),
  brandName: textOrEmpty,
  attributes: list(itemAttributeShape),
  images: orElse(record({ images: list(productImageShape) }), { images: [] }),
  price: maybe(productPriceShape),
  categories: maybe(list(productCategoryShape)),
  colors: maybe(list(productColorShape)),
  labels: maybe(list(productLabelShape)),
};

const lineSizeShape = record({
  sizeId: text,
  sizeDescription: maybe(text),
  scaleAbbreviation: maybe(text),
});

/** The fields of a bag's line that the catalogue uses. */
export const bagLineShape = record({
  ...lineEntries,
  productName: textOrEmpty,
  sizes: list(lineSizeShape),
  fulfillmentInfo: present,
  promotionDetail: present,
});

/** The sizes are null in the store. The size sheet adds those of the product. */
export const wishlistLineShape = record({
  ...lineEntries,
  productName: textOrEmpty,
  sizes: nullable(list(productSizeShape)),
  fulfillmentInfo: absent,
  promotionDetail: absent,
});

/** A line of an order that is being placed. */
export const checkoutLineShape = record({
  ...lineEntries,
  productName: textOrEmpty,
  sizeDescription: orElse(text, null),
});

/** A line of an order that was placed. */
export const orderLineShape = record({
  ...lineEntries,
  merchantOrderId: orElse(text, null),
  brand: maybe(record({ name: text })),
  shortDescription: text,
  size: textOrEmpty,
  /** How it is delivered. */
  shippingService: maybe(record({ name: text })),
});
