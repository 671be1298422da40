import { settings } from '@/platform/settings';
import { stubPlatform } from '@/testing/stubPlatform';

import { getGooglePlaceIdInfo, getGooglePlaces } from './places';

const part = (type: string, longText: string, shortText = longText) => ({
  longText,
  shortText,
  types: [type, 'political'],
});
const STREET = [part('street_number', '350'), part('route', '5th Avenue')];
const TOWN = part('locality', 'Albany');
const STATE = part('administrative_area_level_1', 'New York', 'NY');
const COUNTRY = part('country', 'United States', 'US');
const ZIP = part('postal_code', '12207');

test.each([
  ['in a town', [...STREET, TOWN, STATE, COUNTRY, ZIP], { addressLine1: '350 5th Avenue', city: 'Albany' }],
  [
    'with a flat',
    [...STREET, part('subpremise', '4B'), TOWN, STATE, COUNTRY, ZIP],
    { addressLine1: '350 5th Avenue, 4B' },
  ],
  [
    'in a part of New York',
    [...STREET, part('sublocality_level_1', 'Brooklyn'), STATE, COUNTRY, ZIP],
    { city: 'Brooklyn', stateShort: 'NY', zipCode: '12207', country: 'US' },
  ],
  ['without a number of its own', [TOWN, STATE, COUNTRY, ZIP], { addressLine1: '350 5th Ave' }],
  ['without a postal code', [...STREET, TOWN, STATE, COUNTRY], undefined],
])('a suggested address %s', async (_, addressComponents, expected) => {
  const requests = stubPlatform(() => ({ body: { addressComponents } }));
  const info = getGooglePlaceIdInfo('a/b', '350 5th Ave, Albany, NY, USA');
  await (expected ? expect(info).resolves.toMatchObject(expected) : expect(info).rejects.toThrow());
  expect(requests[0]!.path).toBe(`${settings.GOOGLE_PLACES_URL}/v1/places/a%2Fb`);
});

test.each([
  ['Flat 2, Rose House, Mill Lane, Albany, Kent, UK', 'Flat 2, Rose House, Mill Lane'],
  ['Albany House, Albany Road, Albany, UK', 'Albany House, Albany Road'],
  ['Albany House, Mill Lane, Kent, UK', 'Albany House'],
])('a house without a number: %s', async (label, addressLine1) => {
  stubPlatform(() => ({
    body: { addressComponents: [part('route', 'Mill Lane'), TOWN, STATE, COUNTRY, ZIP] },
  }));
  expect(await getGooglePlaceIdInfo('a', label)).toMatchObject({ addressLine1 });
});

test('a text that no address begins with has no suggestions', async () => {
  stubPlatform(() => ({ body: {} }));
  expect(await getGooglePlaces('zzz')).toEqual([]);
});
