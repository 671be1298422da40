import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';

import { GENDER } from './enumerations';
import { isProductByIdResItem } from './typeGuards';
import type { BagLine, ProductDetails, WishlistLine } from './types';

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

/** Whose sizes a product comes in. A line tells it by its categories. */
export function getGenderFromProduct(product: ProductDetails | BagLine | WishlistLine): string {
  if (isProductByIdResItem(product)) return toWord(product.result.gender);
  return toWord(product.categories?.find(({ gender }) => gender != null)?.gender ?? GENDER.WOMEN);
}
