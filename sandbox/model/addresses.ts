/*
 * Turns the address that a client sends into a complete record, and keeps the addresses that
 * members save. What a client sends passes through readAddress, which settles the country, then
 * the state within it, then the town. The result carries the nil id and user 0 until saveAddress
 * gives it an id and an owner. The saved addresses of all members share one collection, so listing
 * and deleting compare the owner on the record.
 */
import { randomUUID } from 'node:crypto';

import { notFound, PlatformError } from '../errors.ts';
import { NIL_UUID, uuidOf } from '../ids.ts';
import { recordIn, textIn } from '../input.ts';
import type { Country } from '../regions.ts';
import { countryById, isRegion, REGIONS } from '../regions.ts';
import type { State } from '../states.ts';
import { STATES } from '../states.ts';
import type { Region, SandboxContext } from '../types.ts';

export interface Address {
  id: string;
  firstName: string;
  lastName: string;
  addressLine1: string;
  addressLine2: string;
  zipCode: string;
  phone: string;
  city: { id: number; name: string; stateId: number; countryId: number };
  state: State;
  /**
   * Follows the return type of countryRecord, so a field added there becomes part of every address
   * type here.
   */
  country: ReturnType<typeof countryRecord>;
  userId: number;
  isDefaultBillingAddress: boolean;
  isDefaultShippingAddress: boolean;
}

export interface SavedAddress extends Address {
  isCurrentShipping: boolean;
  isCurrentPreferred: boolean;
  createdDate: string;
}

const savedAddresses = ({ store }: SandboxContext) => store.collection<SavedAddress>('addresses');

/** An order's address before the shopper gives one. */
export const emptyAddress = (region: Region): Address => ({
  id: NIL_UUID,
  firstName: '',
  lastName: '',
  addressLine1: '',
  addressLine2: '',
  zipCode: '',
  phone: '',
  city: { id: 0, name: '', stateId: 0, countryId: 0 },
  state: { id: 0, countryId: 0, code: '', name: '' },
  country: countryRecord(REGIONS[region].country),
  userId: 0,
  isDefaultBillingAddress: false,
  isDefaultShippingAddress: false,
});

/**
 * A name, phone or zip code alone still leaves an address empty; a first line or a town is enough
 * to make it count as given. Charging an order is refused on this test.
 */
export const isEmptyAddress = ({ addressLine1, city }: Address): boolean => !addressLine1 && !city.name;

/** Fills out what a client sends: the country by its id, the state by its code, name or id. */
export const readAddress = (given: Record<string, unknown>): Address => {
  // The order matters: findState searches the states of this country, and the town's id is made
  // from the state's id.
  const country = findCountry(recordIn(given, 'country'));
  const state = findState(country, recordIn(given, 'state'));
  // An id sent with the town is ignored. cityId makes one from the state's id and the name in
  // lower case, so "Lyon" and "lyon" in one state agree; a blank name gives 0.
  const cityName = textIn(recordIn(given, 'city'), 'name');
  return {
    id: NIL_UUID,
    firstName: textIn(given, 'firstName'),
    lastName: textIn(given, 'lastName'),
    addressLine1: textIn(given, 'addressLine1'),
    addressLine2: textIn(given, 'addressLine2'),
    zipCode: textIn(given, 'zipCode'),
    phone: textIn(given, 'phone'),
    city: { id: cityId(cityName, state), name: cityName, stateId: state.id, countryId: country.id },
    state,
    country: countryRecord(country),
    userId: 0,
    isDefaultBillingAddress: false,
    isDefaultShippingAddress: false,
  };
};

export const listAddresses = (context: SandboxContext, userId: number): SavedAddress[] =>
  savedAddresses(context)
    .all()
    .filter(address => address.userId === userId);

/** The first address that a member saves is the one that a checkout starts with. */
export const saveAddress = (context: SandboxContext, userId: number, address: Address): SavedAddress => {
  const id = randomUUID();
  // Counted before the new record is stored; afterwards the list would hold it and no address
  // would ever be the first.
  const isFirst = listAddresses(context, userId).length === 0;
  return savedAddresses(context).put(id, {
    ...address,
    id,
    userId,
    isDefaultBillingAddress: isFirst,
    isDefaultShippingAddress: isFirst,
    isCurrentShipping: isFirst,
    isCurrentPreferred: isFirst,
    createdDate: context.now().toISOString(),
  });
};

export const deleteAddress = (context: SandboxContext, userId: number, id: string): void => {
  // An unknown id gives undefined here, which differs from the user's id, so it gets the same
  // answer as another member's address.
  if (savedAddresses(context).get(id)?.userId !== userId) throw notFound('The address');
  savedAddresses(context).delete(id);
};

const countryRecord = (country: Country) => ({
  id: country.id,
  name: country.name,
  nativeName: country.nativeName,
  alpha2Code: country.code,
  alpha3Code: country.alpha3Code,
  culture: country.culture,
  region: country.group,
  regionId: 0,
  subfolder: country.subfolder,
  continentId: country.continentId,
});

const findCountry = (given: Record<string, unknown>): Country => {
  const code = textIn(given, 'alpha2Code') || textIn(given, 'code');
  // Where both the id and the code name a country, the id wins.
  const country =
    countryById(given['id'] ?? given['platformId']) ?? (isRegion(code) ? REGIONS[code].country : undefined);
  if (!country) throw new PlatformError(400, 10020, 'Please choose a country that we deliver to.');
  return country;
};

/**
 * Matches are exact, case included, and the code goes before the name. The name may itself hold a
 * code: "CA" sent as a name finds the state with that code. What matches nothing is kept as typed
 * under id 0, so a country without a list still takes a state.
 */
const findState = (country: Country, given: Record<string, unknown>): State => {
  const name = textIn(given, 'name');
  const code = textIn(given, 'code');
  const states = isRegion(country.code) ? STATES[country.code] : [];
  return (
    states.find(state => state.code === code) ??
    states.find(state => state.name === name || state.code === name) ??
    states.find(state => state.id === given['id']) ?? { id: 0, countryId: country.id, code, name }
  );
};

/** Towns have no list of their own here; the same town always gets the same id. */
const cityId = (name: string, state: State): number =>
  name ? parseInt(uuidOf(`${state.id} ${name.toLowerCase()}`).slice(0, 6), 16) : 0;
