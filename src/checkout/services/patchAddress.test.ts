/*
 * Converts a typed address with small caches of countries and states, and checks which state and
 * country the order gets. The caches are keyed by US, the region under which the converter looks
 * them up.
 */
import { getPatchAddressFromForm } from './patchAddress';

const NEW_YORK = { id: 33, countryId: 216, code: 'NY', name: 'New York' };
/**
 * The empty code matters: without the check for an empty name in findState, an address with no
 * state would match this one.
 */
const QUEBEC = { id: 60, countryId: 38, code: '', name: 'Québec' };
const entry = <Data>(data?: Data) => ({ isLoading: false, error: '' as const, data });
const US = entry({ code: 'US', name: 'United States', platformId: 216 });

const convert = (stateName: string, cachedCountries = { US }, states = [QUEBEC, NEW_YORK]) =>
  getPatchAddressFromForm({
    values: {
      firstName: 'Robin',
      lastName: 'Lee',
      addressLine1: '1 Main St',
      addressLine2: '',
      cityName: 'Albany',
      stateName,
      zipCode: '12207',
      countryName: 'US',
      phone: '5550100',
      email: 'robin@mirelka.example',
    },
    cachedCountries,
    cachedStates: { US: entry(states) },
  });

test.each([
  ['NY', { id: 33, code: 'NY', name: 'New York' }],
  ['New York', { id: 33, code: 'NY', name: 'New York' }],
  ['N.Y.', { id: 33, code: 'NY', name: 'New York' }],
  ['new york ', { id: 33, code: 'NY', name: 'New York' }],
  ['Quebec', { id: 60, code: '', name: 'Québec' }],
  ['', { name: '' }],
  ['Nowhere', { name: 'Nowhere' }],
])('an address in %s reaches the order with what the platform knows of the state', (stateName, state) => {
  const { patchAddress, stateObj } = convert(stateName)!;
  expect(patchAddress).toMatchObject({ city: { name: 'Albany' }, country: { id: 216, alpha2Code: 'US' } });
  // toEqual ignores undefined properties, so for "Nowhere" the undefined id and code pass, and the
  // typed name is kept as it is.
  expect([patchAddress.state, stateObj]).toEqual([state, state]);
});

test('no address is made up for a country that the platform has not described yet', () => {
  expect(convert('NY', { US: entry() as typeof US })).toBeUndefined();
});
