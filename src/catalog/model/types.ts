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

/** The records in which a product reaches the app. Read them through the functions beside this file. */
export type Product = ListingEntry | ProductDetails | ProductLine;
export type ProductLine = BagLine | WishlistLine | CheckoutLine | OrderLine;
