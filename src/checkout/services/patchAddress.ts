import { getCatalogRegion } from '@/localization/locale';
import type { OVCCountrySettings, OVCState } from '@/ovcConfig/requests';
import type { ConfigGroup } from '@/ovcConfig/slice';

import type { PatchAddress } from './orderRequests';

/** What is typed into the address form of the new checkout. */
export type AddressFormValues = {
  firstName: string;
  lastName: string;
  addressLine1: string;
  addressLine2: string;
  cityName: string;
  /** A state's name or its code. */
  stateName: string;
  zipCode: string;
  /** The country's two letters. */
  countryName: string;
  phone: string;
  email: string;
};

type Conversion = {
  values: AddressFormValues;
  cachedCountries: ConfigGroup<OVCCountrySettings>;
  cachedStates: ConfigGroup<OVCState[]>;
};

/** Without what people write differently: "N.Y." is "ny", and "Québec" is "quebec". */
const simplify = (name = '') =>
  name
    .normalize('NFD')
    .replace(/[\p{M}\s.]/gu, '')
    .toLowerCase();

/** A form or a contact has a state's name or its code. */
export function findState(states: readonly OVCState[] | undefined, stateName: string) {
  const wanted = simplify(stateName);
  return states?.find(({ code, name }) => wanted && [code, name].map(simplify).includes(wanted));
}

/** The typed address as the order takes it, or nothing as long as the platform's id of the country isn't known. */
export function getPatchAddressFromForm({ values, cachedCountries, cachedStates }: Conversion) {
  const region = getCatalogRegion();
  const countryId = cachedCountries[region]?.data?.platformId;
  if (!countryId) return undefined;

  const { cityName, stateName, countryName, ...fields } = values;
  const known = findState(cachedStates[region]?.data, stateName);
  const stateObj = { name: known?.name || stateName, code: known?.code, id: known?.id };
  const patchAddress: PatchAddress = {
    ...fields,
    city: { name: cityName },
    state: stateObj,
    country: { id: countryId, alpha2Code: countryName, name: countryName },
  };
  return { patchAddress, stateObj };
}
