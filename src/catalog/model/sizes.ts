import { cartTexts } from '@/localization/texts/cartTexts';

import { AttributeTypes, Description } from './enumerations';
import { isBagItem, isCheckoutItem, isProductByIdResItem, isProductListItem, productIsEntry } from './types';
import type { ItemAttribute, Product, ProductLine, WishlistLine } from './types';

type AttributeName = keyof typeof AttributeTypes;

const UNKNOWN = 'N/A';

const findByDescription = (attributes: ItemAttribute[] | undefined, wanted: Description) =>
  attributes?.find(({ description }) => description === wanted)?.value;

export const getValueOfBagItemAttribute = (
  line: Pick<ProductLine, 'attributes'> | undefined | null,
  name: AttributeName,
): string | undefined => line?.attributes?.find(({ type }) => type === AttributeTypes[name])?.value;

/** Only lines have a size of their own. */
export const getValueOfProductListItemAttribute = (
  product: Product,
  name: AttributeName,
): string | undefined =>
  productIsEntry(product) || isProductByIdResItem(product)
    ? undefined
    : getValueOfBagItemAttribute(product, name);

/** The size that a line was chosen in, as the shopper reads it. */
export function getProductSize(line: ProductLine): string {
  const described = findByDescription(line.attributes, Description.SizeDescription);
  if (described) return described;
  if (!isBagItem(line))
    return isCheckoutItem(line) ? (line.sizeDescription ?? UNKNOWN) : (line as { size: string }).size;

  const chosenId = getValueOfBagItemAttribute(line, 'Size');
  const chosen = chosenId === undefined ? undefined : line.sizes?.find(({ sizeId }) => sizeId === chosenId);
  return chosen?.sizeDescription ?? UNKNOWN;
}

/** With the scale: a size of 9.5 isn't the same shoe in the United Kingdom as in the United States. */
export const getProductSizeTextForDisplay = (line: ProductLine): string =>
  `${cartTexts.size} ${getProductSize(line)} ${getValueOfBagItemAttribute(line, 'ScaleAbbreviation') ?? ''}`.trim();

type FirstSize = { sizeDescription?: string; scaleAbbreviation?: string };

const getFirstSize = (product: Product): FirstSize | undefined =>
  productIsEntry(product) ? undefined : (product as { sizes?: FirstSize[] | null }).sizes?.[0];

export const getProductSizeDescription = (product: Product): string =>
  getFirstSize(product)?.sizeDescription ?? '';

export const getProductScaleAbbreviation = (product: Product): string =>
  (isProductListItem(product)
    ? findByDescription(product.attributes, Description.ScaleAbbreviation)
    : getFirstSize(product)?.scaleAbbreviation) ?? '';

export const getSizeIdFromWishlistItem = (line?: WishlistLine | null) =>
  getValueOfBagItemAttribute(line, 'Size');

export function getSizeToDisplayForWishlistItem(line: WishlistLine): string | undefined {
  const described = getValueOfBagItemAttribute(line, 'SizeDescription');
  if (described) return described;
  const chosenId = getSizeIdFromWishlistItem(line);
  return line.sizes?.find(({ sizeId }) => sizeId === chosenId)?.sizeDescription;
}
