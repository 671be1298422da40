import { formatPriceWithCurrencyCode } from '@/localization/format/prices';

import type { ProductDetails, SizeVariant } from '../model/types';

/** A price as the product page shows it. */
export type ShownPrice = {
  rawPrice: number;
  lowestPriceWithoutDiscount: number;
  /** The whole percentage between the two. */
  discountRate: number;
};

/** During a "silent sale", reduced prices are shown like regular ones. */
export function comparePrices(price: number, fullPrice: number, hasSilentSale: boolean): ShownPrice {
  const isReduced = price < fullPrice && !hasSilentSale;
  return {
    rawPrice: price,
    lowestPriceWithoutDiscount: isReduced ? fullPrice : price,
    discountRate: isReduced ? Math.round((1 - price / fullPrice) * 100) : 0,
  };
}

/** The price of the cheapest of all merchants' offers in stock. */
export function getLowestProductPrice(
  product: ProductDetails | undefined,
  hasSilentSale = false,
): ShownPrice & { formattedPrice: string } {
  if (!product?.price) return { ...comparePrices(0, 0, hasSilentSale), formattedPrice: '' };

  const [cheapest] = product.sizes
    .flatMap(({ variants }) => variants)
    .filter(({ quantity }) => quantity > 0)
    .sort((a, b) => a.priceInclTaxes - b.priceInclTaxes);
  const { priceInclTaxes = 0, priceInclTaxesWithoutDiscount = 0 }: Partial<SizeVariant> = cheapest ?? {};
  return {
    ...comparePrices(priceInclTaxes, priceInclTaxesWithoutDiscount, hasSilentSale),
    formattedPrice: formatPriceWithCurrencyCode(priceInclTaxes),
  };
}
