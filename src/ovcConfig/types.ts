import type { Moment } from '@/types/moment';

export type OVCCurrency = { id: number; name: string; isoCode: string; cultureCode: string; symbol: string };

/** A country that the shop sells to, as the platform describes it. */
export type OVCCountrySettings = {
  /** The same as the catalogue region. */
  code: string;
  name: string;
  nativeName: string;
  /** Where the country's pages are on the shop's web site, such as "/en-us". */
  structures: string[];
  /** The platform's id of the country. */
  platformId: number;
  cultures: string[];
  isDefault: boolean;
  newsletterSubscriptionOptionDefault: boolean;
  isCountryDefault: boolean;
  continentId: number;
  currencies: OVCCurrency[];
};

/** A state or province; `countryId` is the `platformId` of its country. */
export type OVCState = { id: number; countryId: number; code: string; name: string };

export type SiteKey = { name: string; integrationKey?: string };
export type PlatformInstance = { siteKeys?: SiteKey[] };
export type SiteFeature = { name: string; status: boolean };

/** What is kept of one region. The data of an earlier fetch stays through later requests and failures. */
export type CacheEntry<Data> = {
  isLoading: boolean;
  /** "" unless the last fetch has failed. */
  error: unknown;
  data?: Data;
  updatedAt?: Moment;
};

/** By catalogue region. */
export type ConfigGroup<Data> = Record<string, CacheEntry<Data>>;

export type OvcConfigState = { countries: ConfigGroup<OVCCountrySettings>; states: ConfigGroup<OVCState[]> };
export type ConfigKind = keyof OvcConfigState;
