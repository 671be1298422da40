import { isBagItem, isCheckoutItem, isProductByIdResItem, isWishlistItem } from './typeGuards';
import type { Product } from './types';

export type ProductName = { name: string; nickname?: string };

/** A nickname is the last quoted part: of any quote marks, which need not match. */
const QUOTED_NICKNAME = /^(.*)["'\u201C](.*)["'\u201D]/s;

export function getNameAndNickname(shortDescription: string): ProductName {
  const [, name, nickname] = QUOTED_NICKNAME.exec(shortDescription) ?? [];
  return name === undefined ? { name: shortDescription } : { name, nickname };
}

function getDescribedName(product: Product): string {
  if (isProductByIdResItem(product)) return product.result.shortDescription;
  if (isBagItem(product) || isWishlistItem(product) || isCheckoutItem(product)) return product.productName;
  return product.shortDescription;
}

export const getProductNameAndNickname = (product: Product): ProductName =>
  getNameAndNickname(getDescribedName(product));
