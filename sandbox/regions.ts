import type { IncomingHttpHeaders } from 'node:http';

import type { RequestLocale } from './router.ts';
import type { Currency, Language, Region } from './types.ts';

export interface Country {
  /** The platform's number for the country. */
  id: number;
  code: string;
  alpha3Code: string;
  name: string;
  nativeName: string;
  culture: string;
  continentId: number;
  /** The name of the group of countries that it is sold with. */
  group: string;
  subfolder: string;
}

interface RegionSettings {
  country: Country;
  currency: Currency;
  currencyId: number;
  currencyName: string;
  currencyCulture: string;
  symbol: string;
  /** Region money for one US dollar. */
  rate: number;
}

export const REGIONS: Record<Region, RegionSettings> = {
  US: {
    country: {
      id: 216,
      code: 'US',
      alpha3Code: 'USA',
      name: 'United States',
      nativeName: 'United States',
      culture: 'en-US',
      continentId: 5,
      group: 'The United States & Canada',
      subfolder: '/en-US',
    },
    currency: 'USD',
    currencyId: 2,
    currencyName: 'United States Dollar',
    currencyCulture: 'en-US',
    symbol: '$',
    rate: 1,
  },
  CN: {
    country: {
      id: 42,
      code: 'CN',
      alpha3Code: 'CHN',
      name: 'China',
      nativeName: 'China',
      culture: 'zh-CN',
      continentId: 2,
      group: 'Asia Pacific',
      subfolder: '/zh-CN',
    },
    currency: 'CNY',
    currencyId: 10,
    currencyName: 'Chinese Yuan',
    currencyCulture: 'zh-CN',
    symbol: '¥',
    rate: 7,
  },
  CA: {
    country: {
      id: 36,
      code: 'CA',
      alpha3Code: 'CAN',
      name: 'Canada',
      nativeName: 'Canada',
      culture: 'en-GB',
      continentId: 5,
      group: 'The United States & Canada',
      subfolder: '/en-CA',
    },
    currency: 'CAD',
    currencyId: 6,
    currencyName: 'Canada Dollar',
    currencyCulture: 'en-CA',
    symbol: '$',
    rate: 1.35,
  },
  GB: {
    country: {
      id: 215,
      code: 'GB',
      alpha3Code: 'GBR',
      name: 'United Kingdom',
      nativeName: 'United Kingdom',
      culture: 'en-GB',
      continentId: 3,
      group: 'Europe',
      subfolder: '/en-GB',
    },
    currency: 'GBP',
    currencyId: 3,
    currencyName: 'United Kingdom Pound',
    currencyCulture: 'en-GB',
    symbol: '£',
    rate: 0.8,
  },
};

export const isRegion = (code: unknown): code is Region =>
  typeof code === 'string' && Object.hasOwn(REGIONS, code);

export const countryById = (id: unknown): Country | undefined =>
  Object.values(REGIONS).find(({ country }) => country.id === Number(id))?.country;

/** Some calls come without localisation headers: they mean the United States in English. */
export const localeOf = (headers: IncomingHttpHeaders): RequestLocale => {
  const region = String(headers['ov-country'] ?? '').toUpperCase();
  const known = isRegion(region) ? region : 'US';
  const language = String(headers['accept-language'] ?? '').toLowerCase();
  return {
    region: known,
    language: language.startsWith('zh')
      ? 'zh-CN'
      : language.startsWith('en-gb')
        ? 'en-GB'
        : ('en-US' satisfies Language),
    currency: REGIONS[known].currency,
  };
};
