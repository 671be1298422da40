import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { flag, list, maybe, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';

/** A country that the shop sells to. Its code is the catalogue region. */
export const countrySettingsShape = record({
  code: text,
  name: text,
  nativeName: maybe(text),
  /** The platform's id of the country. */
  platformId: number,
  continentId: maybe(number),
});
export type OVCCountrySettings = ValueOf<typeof countrySettingsShape>;

/** A state or province; `countryId` is the `platformId` of its country. */
export const stateShape = record({ id: number, countryId: number, code: maybe(text), name: text });
export type OVCState = ValueOf<typeof stateShape>;

const platformInstanceShape = record({
  siteKeys: maybe(list(record({ name: text, integrationKey: maybe(text) }))),
});
export type SiteKey = NonNullable<ValueOf<typeof platformInstanceShape>['siteKeys']>[number];

const { settings } = constants.url_paths;

export const fetchCountrySettings = (countryCode: string) =>
  request({
    name: 'fetchCountrySettings',
    path: settings.country(countryCode),
    answer: countrySettingsShape,
    isUrgent: true,
  });

export const fetchStateSettings = (countryCode: string) =>
  request({
    name: 'fetchStateSettings',
    path: settings.state(countryCode),
    answer: list(stateShape),
    isUrgent: true,
  });

export const fetchPlatformInstances = (id: number) =>
  request({
    name: 'fetchPlatformInstances',
    path: settings.platformInstances(id),
    answer: platformInstanceShape,
  });

export const fetchSiteFeatures = () =>
  request({
    name: 'fetchSiteFeatures',
    path: settings.sitefeatures,
    answer: list(record({ name: text, status: flag })),
  });
