import {
  getCatalogRegion,
  getCurrencyCodeFromRegion,
  getShouldPrependCurrencyCode,
  LocaleRegions,
} from '../locale';
import { localeTexts } from '../texts/localeTexts';

type Price = number | string;

const toNumber = (price: Price) =>
  typeof price === 'number' ? price : parseFloat(price.replace(/[^\d.-]/g, ''));

/** "1,234.50": without a currency. What holds no number counts as 0. */
export function formatPriceForDisplay(price: Price, decimals = 2): string {
  const rounded = Number(toNumber(price).toFixed(decimals)) || 0;
  const [whole = '', fraction] = rounded.toFixed(decimals).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return fraction ? `${grouped}.${fraction}` : grouped;
}

/** The number that a price shows, rounded to two decimals. */
export const getNumFromPrice = (price?: Price | null): number =>
  price == null ? 0 : Number(formatPriceForDisplay(price).replaceAll(',', ''));

export const getCurrencySymbolFromRegion = (): string => localeTexts.currencySymbols[getCatalogRegion()];

/** What stands before a price: "$", "¥", "£", and in Canada "CAD$". */
export const getCurrencyCode = (): string =>
  getShouldPrependCurrencyCode()
    ? localeTexts.currencyLabels[getCatalogRegion()]
    : getCurrencySymbolFromRegion();

export const prependCurrencyCode = (text: Price): string => `${getCurrencyCode()}${text}`;

export const formatPriceWithCurrencyCode = (price: Price, decimals = 2): string =>
  prependCurrencyCode(formatPriceForDisplay(price, decimals));

/** What was paid in another region stays in its currency: "USD$12.50". */
export function formatPaidPrice(price: Price, currency?: string): string {
  const isIn = (region: LocaleRegions) => getCurrencyCodeFromRegion(region) === currency;
  const region = Object.values(LocaleRegions).find(isIn);
  if (!region || isIn(getCatalogRegion())) return formatPriceWithCurrencyCode(price);
  return localeTexts.currencyLabels[region] + formatPriceForDisplay(price);
}

/** For price texts of the platform, which already carry the sign of their currency. */
export const getPriceLabelWithCurrencyCode = (priceText: string): string =>
  getShouldPrependCurrencyCode() ? prependCurrencyCode(getNumFromPrice(priceText)) : priceText;

export const getPriceLabelWithCurrencyCodeRounded = (priceText: string): string =>
  formatPriceWithCurrencyCode(Math.round(getNumFromPrice(priceText)), 0);
