import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';

import { getGenderFromProduct } from '../../model/gender';
import { getNameAndNickname, getProductNameAndNickname } from '../../model/names';
import type { ProductName } from '../../model/names';
import type { ProductDetails } from '../../model/types';
import type { ProductContentAttributes } from './fetchContentProductAttributes';

/** The shop's editors may have given the product another name than the platform knows. */
export const getShownName = (product: ProductDetails, content?: ProductContentAttributes): ProductName =>
  content?.shortDescription
    ? getNameAndNickname(content.shortDescription)
    : getProductNameAndNickname(product);

/** The rows of the details table: nothing until the editors' texts are there, and no row without a value. */
export function describeProduct(
  product: ProductDetails,
  content?: ProductContentAttributes,
): Record<string, string> {
  if (!content) return {};
  const { nickname, brand, manufacturerSku, colorway, gender } = shopPDPTexts.attributes;
  const { result } = product;
  const rows: [string, string | undefined][] = [
    [nickname, getShownName(product, content).nickname],
    [brand, content.brand || result.brand.name],
    [manufacturerSku, content.manufacturerSku],
    [colorway, content.colorway || result.colors?.[0]?.color.name],
    [gender, getGenderFromProduct(product)],
  ];
  return Object.fromEntries(rows.filter((row): row is [string, string] => row[1] !== undefined));
}
