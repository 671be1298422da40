import { REGIONS } from './regions.ts';
import type { ProductOffer, Region } from './types.ts';

/** The merchants whose offers the shop sells, the shop itself first. */
export const MERCHANTS: Record<number, string> = { 11218: 'MIRELKA', 12949: 'MIRELKA PARTNER USA' };

/** Every amount is kept in US dollars and shown in the region's money, prices in whole units. */
export const priceIn = (region: Region, usd: number): number => Math.round(usd * REGIONS[region].rate);

type OfferPrices = Pick<ProductOffer, 'price' | 'priceWithoutDiscount'>;

/** A reduction counts from the region's full price: clients show that one and the percentage. */
export const offerPriceIn = (region: Region, { price, priceWithoutDiscount: full }: OfferPrices): number =>
  full > price ? Math.round(priceIn(region, full) * (price / full)) : priceIn(region, price);

/** To the nearest cent; a product such as 212 × 8.875 % is half a cent off by a hair otherwise. */
export const roundMoney = (amount: number): number => Math.round(Number((amount * 100).toFixed(4))) / 100;

/** "$764", "$45.75", "$1,234": decimals only where there are any. */
export const formatMoney = (region: Region, amount: number): string =>
  REGIONS[region].symbol + formatAmount(amount);

/** Made once: a listing holds hundreds of formatted amounts. */
const [WHOLE, WITH_CENTS] = [0, 2].map(
  digits => new Intl.NumberFormat('en-US', { minimumFractionDigits: digits, maximumFractionDigits: digits }),
) as [Intl.NumberFormat, Intl.NumberFormat];

export const formatAmount = (amount: number): string =>
  (Number.isInteger(roundMoney(amount)) ? WHOLE : WITH_CENTS).format(amount);

export interface PriceRecord {
  priceExclTaxes: number;
  priceInclTaxes: number;
  priceInclTaxesWithoutDiscount: number;
  discountExclTaxes: number;
  discountInclTaxes: number;
  /** Percent. */
  discountRate: number;
  taxesRate: number;
  taxesValue: number;
  tags: string[];
  formattedPrice: string;
  formattedPriceWithoutDiscount: string;
  formattedPriceWithoutCurrency: string;
  taxType: 'DAP';
}

/** The price block of products, of their offers and of the lines of bags and orders. */
export const priceRecord = (region: Region, offer: OfferPrices): PriceRecord => {
  const price = offerPriceIn(region, offer);
  const full = priceIn(region, offer.priceWithoutDiscount);
  return {
    priceExclTaxes: price,
    priceInclTaxes: price,
    priceInclTaxesWithoutDiscount: full,
    discountExclTaxes: full - price,
    discountInclTaxes: full - price,
    discountRate: full > price ? Math.round((1 - offer.price / offer.priceWithoutDiscount) * 100) : 0,
    taxesRate: 0,
    taxesValue: 0,
    tags: ['DAP'],
    formattedPrice: formatMoney(region, price),
    formattedPriceWithoutDiscount: formatMoney(region, full),
    formattedPriceWithoutCurrency: formatAmount(price),
    taxType: 'DAP',
  };
};
