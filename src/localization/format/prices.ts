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

/**
 * What stands before a price: "$", "¥", "£", and in Canada "CAD$". What was paid in another region stays in its currency:
 * "USD$".
 */
export function getCurrencyCode(paidCurrency?: string): string {
  const home = getCatalogRegion();
  const isPaidIn = (region: LocaleRegions) => getCurrencyCodeFromRegion(region) === paidCurrency;
  const region = Object.values(LocaleRegions).find(isPaidIn) ?? home;
  const isNamed = region !== home || getShouldPrependCurrencyCode();
  return isNamed ? localeTexts.currencyLabels[region] : getCurrencySymbolFromRegion();
}

export const prependCurrencyCode = (text: Price): string => `${getCurrencyCode()}${text}`;

export const formatPriceWithCurrencyCode = (price: Price, decimals = 2): string =>
  prependCurrencyCode(formatPriceForDisplay(price, decimals));

export const formatPaidPrice = (price: Price, currency?: string): string =>
  getCurrencyCode(currency) + formatPriceForDisplay(price);

/** For price texts of the platform, which already carry the sign of their currency. */
export function getPriceLabelWithCurrencyCode(priceText: string, paidCurrency?: string): string {
  const code = getCurrencyCode(paidCurrency);
  if (code === getCurrencySymbolFromRegion()) return priceText;
  const price = getNumFromPrice(priceText);
  return code + (Number.isInteger(price) ? price : price.toFixed(2));
}

export const getPriceLabelWithCurrencyCodeRounded = (priceText: string, paidCurrency?: string): string =>
  getCurrencyCode(paidCurrency) + formatPriceForDisplay(Math.round(getNumFromPrice(priceText)), 0);
