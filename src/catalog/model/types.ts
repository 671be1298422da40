import type { ValueOf } from '@/api/shapes';

import type * as shapes from './shapes';

/** Records of the catalogue as they are read from the platform's answers; `shapes.ts` tells what each holds. */

export type ProductCategory = ValueOf<typeof shapes.productCategoryShape>;
export type ProductLabel = ValueOf<typeof shapes.productLabelShape>;
export type ItemAttribute = ValueOf<typeof shapes.itemAttributeShape>;
export type ProductPrice = ValueOf<typeof shapes.productPriceShape>;
export type ProductImage = ValueOf<typeof shapes.productImageShape>;
export type SizeVariant = ValueOf<typeof shapes.sizeVariantShape>;
export type ProductSize = ValueOf<typeof shapes.productSizeShape>;
export type ProductDetails = ValueOf<typeof shapes.productDetailsShape>;
export type ListingEntry = ValueOf<typeof shapes.listingEntryShape>;
export type BagLine = ValueOf<typeof shapes.bagLineShape>;
export type WishlistLine = ValueOf<typeof shapes.wishlistLineShape>;
export type CheckoutLine = ValueOf<typeof shapes.checkoutLineShape>;
export type OrderLine = ValueOf<typeof shapes.orderLineShape>;

/** Every record that describes a product. Read them only through the functions in this folder. */
export type Product = ListingEntry | ProductDetails | ProductLine;
export type ProductLine = BagLine | WishlistLine | CheckoutLine | OrderLine;

type Fields = Record<string, unknown>;

/** Fields with the value null count as present. */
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
