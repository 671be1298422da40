import { DEFAULT_MERCHANT_ID, PARTNER_USA_MERCHANT_ID } from '@/api/constants';
import { getNumFromPrice } from '@/localization/format/prices';

import { getProductSize } from '../model/sizes';
import type { BagLine, ProductSize, SizeVariant } from '../model/types';

/** The merchant's offer that will be added to the bag for a size. */
type VariantChoice = {
  /** The bag has a line of this size from the chosen merchant already. */
  isInBag: boolean;
  /** There is an offer left to add. */
  hasAvailableQuantity: boolean;
  /** The size is in stock, but the bag holds all of it. */
  isAllQuantityAccountedFor: boolean;
  variant?: SizeVariant;
};

const NOTHING_TO_CHOOSE: VariantChoice = {
  isInBag: false,
  hasAvailableQuantity: false,
  isAllQuantityAccountedFor: false,
};

const findInStock = ({ variants }: ProductSize, merchant: number) =>
  variants.find(({ merchantId, quantity }) => merchantId === merchant && quantity > 0);

/** Of equal prices the first offer wins, which is the shop's own. */
export function getVariantWithLowestPrice(
  first?: SizeVariant,
  second?: SizeVariant,
): SizeVariant | undefined {
  if (!first || !second) return first ?? second;
  return getNumFromPrice(first.formattedPrice) <= getNumFromPrice(second.formattedPrice) ? first : second;
}

/** Without regard to the bag, and also for a size that is sold out. */
export const getMostApplicableVariant = (size: ProductSize): SizeVariant | undefined =>
  getVariantWithLowestPrice(
    findInStock(size, DEFAULT_MERCHANT_ID),
    findInStock(size, PARTNER_USA_MERCHANT_ID),
  ) ?? size.variants[0];

type Lookup = {
  productId: number;
  bagItems: readonly BagLine[];
  selection: ProductSize;
  merchantIdToLookup: number;
};

export const findMatchingPDPItemInBag = ({ productId, bagItems, selection, merchantIdToLookup }: Lookup) =>
  bagItems.find(
    line =>
      line.productId === productId &&
      line.merchantId === merchantIdToLookup &&
      getProductSize(line) === selection.sizeDescription,
  );

type Choice = { productId: number; bagItems?: readonly BagLine[]; selection?: ProductSize };

export function getMostApplicableVariantConsideringBag({
  productId,
  bagItems,
  selection,
}: Choice): VariantChoice {
  if (!selection) return NOTHING_TO_CHOOSE;

  const inStock = [DEFAULT_MERCHANT_ID, PARTNER_USA_MERCHANT_ID].flatMap(merchantId => {
    const variant = findInStock(selection, merchantId);
    if (!variant) return [];
    const line =
      bagItems &&
      findMatchingPDPItemInBag({ productId, bagItems, selection, merchantIdToLookup: merchantId });
    return [{ variant, isInBag: !!line, isLeft: !line || line.quantity < variant.quantity }];
  });
  if (inStock.length === 0) return NOTHING_TO_CHOOSE;

  const [first, second] = inStock.filter(({ isLeft }) => isLeft);
  const variant = getVariantWithLowestPrice(first?.variant, second?.variant);
  if (!variant) return { isInBag: true, hasAvailableQuantity: false, isAllQuantityAccountedFor: true };
  const isInBag = inStock.some(offer => offer.variant === variant && offer.isInBag);
  return { isInBag, hasAvailableQuantity: true, isAllQuantityAccountedFor: false, variant };
}
