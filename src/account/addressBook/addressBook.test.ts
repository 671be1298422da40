import { doLoginSuccess } from '@/session/actions';
import { getUserAddressState } from '@/session/slices/addresses';
import { MEMBER, openApp } from '@/testing/openApp';
import { createDeferred } from '@/testing/promises';
import type { SavedAddress } from '@/types/checkout';

import { checkIfSavedAddressExists, makeSelectedAddressCompatibleWithForm } from './formAddresses';
import { doBulkDeleteUserAddresses, doFetchUserAddresses, doPostUserAddress } from './operations';

let mockRegion = 'US';
jest.mock('@/localization/locale', () => ({
  ...jest.requireActual('@/localization/locale'),
  getCatalogRegion: () => mockRegion,
}));
afterEach(() => {
  mockRegion = 'US';
});

const BOOK = '/legacy/v1/addressbook';

const makeAddress = (id: string, address: Partial<SavedAddress> = {}): SavedAddress => ({
  id,
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  addressLine2: '',
  zipCode: '10001',
  phone: '5550100',
  city: { id: 3, name: 'New York', stateId: 33, countryId: 216 },
  state: { id: 33, code: 'NY', name: 'New York', countryId: 216 },
  country: { id: 216, name: 'United States', alpha2Code: 'US', continentId: 5 },
  ...address,
});

test('an address is saved, read and deleted, and a failure changes nothing', async () => {
  const { store, answers, getRequests } = openApp(
    {
      [`GET ${BOOK}`]: { body: [makeAddress('a'), makeAddress('b'), makeAddress('c')] },
      [`POST ${BOOK}`]: { status: 201, body: {} },
      [`DELETE ${BOOK}/*`]: { body: {} },
      [`DELETE ${BOOK}/b`]: { status: 400 },
      // It was deleted before.
      [`DELETE ${BOOK}/c`]: { status: 404 },
    },
    { isMember: true },
  );
  const getBook = () => {
    const { addresses, ...statuses } = getUserAddressState(store.getState().user);
    return { ...statuses, ids: addresses.map(({ id }) => id) };
  };

  await store.dispatch(doPostUserAddress({ firstName: ' Robin ', city: { name: 'Albany ' } }));
  expect(getRequests(`POST ${BOOK}`)[0]!.body).toEqual({ firstName: 'Robin', city: { name: 'Albany' } });
  expect(getBook()).toMatchObject({ postingAddressStatus: 'success', ids: [] });

  await store.dispatch(doFetchUserAddresses());
  await store.dispatch(doBulkDeleteUserAddresses(['a', 'b']));
  expect(getBook()).toMatchObject({ deletingAddressStatus: 'error', ids: ['a', 'b', 'c'] });
  await store.dispatch(doBulkDeleteUserAddresses(['a', 'c']));
  expect(getBook()).toMatchObject({ deletingAddressStatus: 'success', ids: ['b'] });

  answers[`GET ${BOOK}`] = { status: 400 };
  await store.dispatch(doFetchUserAddresses());
  expect(getBook()).toMatchObject({ fetchingAddressStatus: 'error', ids: ['b'] });
});

test('a list that was asked for earlier doesn’t bring a deleted address back', async () => {
  const { store, answers } = openApp({ [`DELETE ${BOOK}/*`]: { body: {} } }, { isMember: true });
  const { promise, resolve: arrive } = createDeferred();
  answers[`GET ${BOOK}`] = () => promise.then(() => ({ body: [makeAddress('old'), makeAddress('new')] }));
  const listing = store.dispatch(doFetchUserAddresses());
  await store.dispatch(doBulkDeleteUserAddresses(['old']));
  arrive();
  await listing;
  expect(getUserAddressState(store.getState().user).addresses).toMatchObject([{ id: 'new' }]);
});

test('what one account has asked for never reaches the next', async () => {
  const { store, answers } = openApp({}, { isMember: true });
  answers[`GET ${BOOK}`] = () => {
    store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 }));
    return { body: [makeAddress('a')] };
  };
  await store.dispatch(doFetchUserAddresses());
  expect(getUserAddressState(store.getState().user)).toMatchObject({
    fetchingAddressStatus: 'idle',
    addresses: [],
  });
});

const typed = (address: object = {}) => ({
  ...makeSelectedAddressCompatibleWithForm(makeAddress('a')),
  email: 'robin@mirelka.example',
  ...address,
});

test.each([
  ['the same', {}, true],
  ['written otherwise', { addressLine1: ' 1 MAIN st ', city: 'new york' }, true],
  ['in another street', { addressLine1: '2 Main St' }, false],
  ['in another state', { state: { id: 5, code: 'NJ', name: 'New Jersey', countryId: 216 } }, false],
])('a typed address that is %s as a saved one', (_, address, exists) => {
  expect(
    checkIfSavedAddressExists(typed(address), [makeAddress('b', { zipCode: '2' }), makeAddress('a')]),
  ).toBe(exists);
  expect(checkIfSavedAddressExists(typed(address), [])).toBe(false);
});
