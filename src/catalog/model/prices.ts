import {
  getPriceLabelWithCurrencyCode,
  getPriceLabelWithCurrencyCodeRounded,
} from '@/localization/format/prices';

import { productIsEntry } from './types';
import type { Product, ProductPrice } from './types';

const UNKNOWN = 'N/A';

type PriceTexts = Partial<Pick<ProductPrice, 'formattedPrice' | 'formattedPriceWithoutDiscount'>>;

function getPriceTexts(product: Product): PriceTexts {
  if (productIsEntry(product)) return product;
  const { price } = product as { price?: ProductPrice | null };
  return {
    formattedPrice: price?.formattedPrice ?? UNKNOWN,
    formattedPriceWithoutDiscount: price?.formattedPriceWithoutDiscount ?? UNKNOWN,
  };
}

const label = (text: string | undefined, format: (text: string) => string) =>
  text === undefined || text === UNKNOWN ? text : format(text);

type DisplayPrices = { finalPrice?: string; originalPrice?: string; hasDiscount: boolean };

/** The price texts of a tile or a row. The currency is that of an order that the product was bought with. */
export function getBagItemDisplayPrices(product: Product, paidCurrency?: string): DisplayPrices {
  const { formattedPrice: final, formattedPriceWithoutDiscount: original = final } = getPriceTexts(product);
  return {
    finalPrice: label(final, text => getPriceLabelWithCurrencyCode(text, paidCurrency)),
    originalPrice: label(original, text => getPriceLabelWithCurrencyCodeRounded(text, paidCurrency)),
    hasDiscount: final !== original && final !== UNKNOWN && original !== UNKNOWN,
  };
}
