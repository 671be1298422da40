import type {
  BagLine,
  CheckoutLine,
  ListingEntry,
  OrderLine,
  Product,
  ProductDetails,
  WishlistLine,
} from './types';

type Fields = Record<string, unknown>;

/** Null counts as there: only a field that the record lacks tells its shape. */
const has = (record: unknown, field: string) => (record as Fields | null | undefined)?.[field] !== undefined;

const hasSizesAndImages = (product: Product) =>
  has(product, 'sizes') && has((product as Partial<BagLine>).images, 'images');

export const productIsEntry = (product?: Product | null): product is ListingEntry =>
  has(product, 'id') && has(product, 'currencyIsoCode');

export const isProductByIdResItem = (product?: Product | null): product is ProductDetails =>
  has((product as Partial<ProductDetails> | null | undefined)?.result, 'id');

export const isBagItem = (product: Product): product is BagLine =>
  hasSizesAndImages(product) && has(product, 'fulfillmentInfo') && has(product, 'promotionDetail');

export const isWishlistItem = (product: Product): product is WishlistLine =>
  hasSizesAndImages(product) && !has(product, 'fulfillmentInfo') && !has(product, 'promotionDetail');

export const isCheckoutItem = (product: Product): product is CheckoutLine => has(product, 'sizeDescription');

export const isOrderItem = (product: Product): product is OrderLine => has(product, 'merchantOrderId');

/** A line of a list that may be edited. */
export const isProductListItem = (product: Product): product is CheckoutLine | BagLine | OrderLine =>
  isCheckoutItem(product) || isBagItem(product) || isOrderItem(product);
