import { formatPriceWithCurrencyCode } from '@/localization/format/prices';

import type { ProductDetails } from '../model/types';

type LowestPrice = {
  formattedPrice: string;
  rawPrice: number;
  lowestPriceWithoutDiscount: number;
  /** Percent. */
  discountRate: number;
};

const NO_PRICE: LowestPrice = {
  formattedPrice: '',
  rawPrice: 0,
  lowestPriceWithoutDiscount: 0,
  discountRate: 0,
};

const lowest = (prices: number[]) => (prices.length > 0 ? Math.min(...prices) : 0);

/**
 * The lowest price of all merchants' offers in stock. During a "silent sale", reduced prices are shown like regular
 * ones.
 */
export function getLowestProductPrice(
  product: ProductDetails | undefined,
  hasSilentSale = false,
): LowestPrice {
  if (!product?.sizes || !product.price) return NO_PRICE;

  const inStock = product.sizes.flatMap(({ variants }) => variants).filter(({ quantity }) => quantity > 0);
  const undiscounted = lowest(
    inStock.map(({ priceInclTaxesWithoutDiscount }) => priceInclTaxesWithoutDiscount),
  );
  const rawPrice = Math.min(undiscounted, lowest(inStock.map(({ priceInclTaxes }) => priceInclTaxes)));
  return {
    formattedPrice: formatPriceWithCurrencyCode(rawPrice),
    rawPrice,
    lowestPriceWithoutDiscount: hasSilentSale ? rawPrice : undiscounted,
    discountRate: hasSilentSale ? 0 : product.price.discountRate,
  };
}
