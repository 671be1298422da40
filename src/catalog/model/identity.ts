import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';

import { GENDER } from './enumerations';
import {
  isBagItem,
  isCheckoutItem,
  isProductByIdResItem,
  isProductListItem,
  isWishlistItem,
  productIsEntry,
} from './types';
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

export type ProductName = { name: string; nickname?: string };

/** A nickname is the last part in double quotes; without those in quotes of any kind, which need not match. */
const DOUBLE_QUOTED = /^(.*)["\u201C](.*)["\u201D]/s;
const QUOTED = /^(.*)["'\u201C](.*)["'\u201D]/s;

/** "Levi's" has no quotes. */
const APOSTROPHES = /(\p{L})'(?=\p{L})/gu;

export function getNameAndNickname(shortDescription: string): ProductName {
  const [, name, nickname] =
    DOUBLE_QUOTED.exec(shortDescription) ?? QUOTED.exec(shortDescription.replace(APOSTROPHES, '$1_')) ?? [];
  if (name === undefined || nickname === undefined) return { name: shortDescription };
  const start = name.length + 1;
  return {
    name: shortDescription.slice(0, name.length),
    nickname: shortDescription.slice(start, start + nickname.length),
  };
}

function getDescribedName(product: Product): string {
  if (isProductByIdResItem(product)) return product.result.shortDescription;
  if (isBagItem(product) || isWishlistItem(product) || isCheckoutItem(product)) return product.productName;
  return product.shortDescription;
}

export const getProductNameAndNickname = (product: Product): ProductName =>
  getNameAndNickname(getDescribedName(product));

function toWord(gender: GENDER | undefined): string {
  const { womens, mens, kids } = shopPDPTexts.genders;
  switch (gender) {
    case GENDER.WOMEN:
      return womens;
    // Unisex sizes are counted as men's.
    case GENDER.MEN:
    case GENDER.UNISEX:
      return mens;
    case GENDER.KIDS:
      return kids;
    default:
      return '';
  }
}

/** The gender in whose sizes a product is sold. For lines it follows from the categories. */
export function getGenderFromProduct(product: ProductDetails | BagLine | WishlistLine): string {
  if (isProductByIdResItem(product)) return toWord(product.result.gender);
  return toWord(product.categories?.find(({ gender }) => gender != null)?.gender ?? GENDER.WOMEN);
}
