import type { OVCCountrySettings, OVCState } from '@/ovcConfig/requests';
import { hasKey } from '@/utils/objects';

/** The country of a saved address. It may carry a `continentId` too, so ask for it first. */
type AddressCountry = { alpha2Code: string; name: string };
export type AddressCity = { id: number; name: string; stateId: number; countryId: number };

const hasKeys = (value: unknown, keys: readonly string[]) => keys.every(key => hasKey(key, value));

/** A field of an address form holds a text, or one of these. */
export const itemIsOVCState = (value: unknown): value is OVCState =>
  hasKeys(value, ['id', 'countryId', 'code', 'name']);
export const itemIsCountrySettingsRes = (value: unknown): value is OVCCountrySettings =>
  hasKey('continentId', value);
export const itemIsCity = (value: unknown): value is AddressCity =>
  hasKeys(value, ['name', 'id', 'stateId', 'countryId']);
export const itemIsCountry = (value: unknown): value is AddressCountry => hasKey('alpha2Code', value);
