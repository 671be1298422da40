import {
  isBagItem,
  isProductByIdResItem,
  isProductListItem,
  isWishlistItem,
  productIsEntry,
} from './typeGuards';
import type { BagLine, Product, ProductCategory, ProductDetails, WishlistLine } from './types';

export function getProductId(product: Product): number {
  if (productIsEntry(product)) return product.id;
  if (isBagItem(product) || isWishlistItem(product) || isProductListItem(product)) return product.productId;
  return product.result.id;
}

export const productKeyExtractor = (product: Product): string => String(getProductId(product));

/** Of the line, not of its product. */
export const getItemId = (line: BagLine | WishlistLine): string => line.id;

export function getProductCategories(product: Product): ProductCategory[] | undefined {
  return isProductByIdResItem(product) ? product.result.categories : product.categories;
}

export const getProductBrandName = (product: BagLine | WishlistLine | ProductDetails): string =>
  isProductByIdResItem(product) ? product.result.brand.name : product.brandName;

export const getProductMerchantId = (product: Product): number =>
  isProductByIdResItem(product) ? product.result.preferedMerchant.merchantId : product.merchantId;

export const getProductSku = (product: BagLine | WishlistLine | ProductDetails): string =>
  (isProductByIdResItem(product) && product.result.sku) || '';

/** "" where the platform names no main colour. */
export const getBagItemColorway = (line: Pick<BagLine, 'colors'>): string =>
  line.colors?.find(({ tags }) => tags.includes('MainColor'))?.color.name ?? '';
