import { doChooseForBag } from '@/bag/slice';
import { makeDetails } from '@/catalog/testing/products';
import { InitialUserSettingsState } from '@/session/slices/settings';

import { AUTH, GUEST, RECORD, startOn } from '../testing/startStore';
import type { Started } from '../testing/startStore';

test('what was kept comes back, without the marks of requests that run no more', async () => {
  const user = {
    ovcProfile: { isLoading: true, error: 'x', guest: GUEST },
    flags: { onboarding: {}, dateTime: {} },
    address: { fetchingAddressStatus: 'loading', deletingAddressStatus: 'loading', addresses: [{ id: 'a' }] },
  };
  const { getState } = await startOn({ record: { user, auth: AUTH } });
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, error: '', guest: GUEST });
  expect(getState().user.address).toMatchObject({ deletingAddressStatus: 'idle', addresses: [{ id: 'a' }] });
  expect(getState().auth).toMatchObject(AUTH);
});

test('the promo code of a bag comes back, but not where the parcel was to go', async () => {
  const promoCode = { code: 'TEN', refusedFor: 'a cap' };
  const { dispatch, readRecord, records } = await startOn({ record: { bag: { data: null } } });
  dispatch(doChooseForBag({ bagId: 'b', choices: { promoCode, addressId: 'a' } }));
  await readRecord();
  const { bag } = (await startOn({ records })).getState();
  expect([bag.promoCodes, bag.deliveries]).toEqual([{ b: promoCode }, {}]);
});

test('the sizes of the categories, which the shop changes, are read anew at each start', async () => {
  const list = { result: [{ id: 1, name: 'Shoes', gender: 1, uuid: 'a' }] };
  const record = {
    categories: { top: list, all: list, meta: {}, sizeScaleById: { data: { 1: [{ sizes: [] }] } } },
  };
  const { categories } = (await startOn({ record })).getState();
  expect(categories.top).toMatchObject(list);
  expect(categories.sizeScaleById).toEqual({ data: {} });
});

test('regions that the shop has opened in since have an entry too', async () => {
  const countries = {
    US: { isLoading: false, error: '', data: { code: 'US', name: 'USA', platformId: 216 } },
  };
  const states = { US: { isLoading: false, error: '', data: [] } };
  const { getState } = await startOn({ record: { ovcConfig: { countries, states } } });
  const added = { GB: { isLoading: false, error: '' }, CA: { isLoading: false, error: '' } };
  expect(getState().ovcConfig).toMatchObject({
    countries: { ...countries, ...added },
    states: { ...states, ...added },
  });
});

test('a setting or a step of the way in that is new since begins as for new shoppers', async () => {
  const onboarding = { hasPromptedLanding: true, hasPromptedLocation: undefined };
  const flags = { onboarding, dateTime: {}, hasAcceptedPrivacyTOC: true };
  const { getState } = await startOn({ record: { user: { ovcProfile: {}, settings: {}, flags } } });
  expect(getState().user.settings).toEqual(InitialUserSettingsState);
  expect(getState().user.flags.onboarding).toMatchObject({
    hasPromptedLanding: true,
    hasPromptedLocation: false,
  });
});

test('what was kept of a wrong answer is dropped, and all else stays', async () => {
  const product = makeDetails();
  const nonsense = '<!doctype html>';
  const { getState } = await startOn({
    record: {
      auth: AUTH,
      user: { ovcProfile: { guest: GUEST }, flags: nonsense, wishlist: { data: nonsense }, orders: null },
      products: { byId: { 1: product, 2: {}, 3: nonsense }, meta: nonsense, sizeScaleById: { 1: null } },
      bag: { data: {}, isLoading: false, error: '' },
      categories: { top: nonsense, all: { result: [] }, meta: { updatedAt: Date.now() } },
      ovcConfig: nonsense,
    },
  });
  const { auth, user, products, bag, categories, ovcConfig } = getState();
  expect(auth).toMatchObject(AUTH);
  expect(user.ovcProfile.guest).toEqual(GUEST);
  expect(user.wishlist.data).toBeNull();
  expect(products).toMatchObject({ byId: { 1: product }, meta: {}, sizeScaleById: {} });
  expect(Object.keys(products.byId)).toEqual(['1']);
  expect(bag.data).toBeNull();
  // They count as never fetched.
  expect(categories.meta.updatedAt).toBeUndefined();
  expect(ovcConfig.countries.US).toEqual({ isLoading: false, error: '' });
});

test.each([
  ['another region are gone', 'CN', []],
  ['this region stay', 'US', ['17']],
  ['an unknown region stay', undefined, ['17']],
])('products from %s', async (_, region, ids) => {
  const { getState } = await startOn({ record: { products: { region, byId: { 17: makeDetails() } } } });
  expect(Object.keys(getState().products.byId)).toEqual(ids);
});

test('a record of an earlier version is brought to this one', async () => {
  const record = {
    user: {
      ovcProfile: {},
      flags: { hasPromptedLanding: true, publicIp: '1.2.3.4', lastPromptedToRateApp: 'x' },
    },
    products: { byId: {}, meta: { 5: {} } },
    bag: { data: null, loadingById: { 5: true } },
    locale: 'en',
  };
  const { getState } = await startOn({ record, version: 1 });
  expect(getState().user.flags).toMatchObject({
    publicIp: '1.2.3.4',
    onboarding: { hasPromptedLanding: true, hasPromptedLocation: false },
    dateTime: { lastPromptedToRateApp: 'x', lastManuallyRatedApp: null },
  });
  expect(getState().products.meta).toMatchObject({ 5: { pdpViewTimes: [] } });
  expect(getState().auth).toMatchObject({ email: '', isExpired: false });
  expect(getState()).not.toHaveProperty('locale');
});

test.each([
  ['the member who is signed in', { ...GUEST, email: 'a@b.c', name: 'Ann Lee' }],
  ['guests, if nobody is', undefined],
])('what was typed in an earlier version belongs to %s', async (_, registered) => {
  const checkout = { US: { Shipping: { addressLine1: '1 Last Rd' } } };
  const record = { user: { ovcProfile: { registered } }, formCache: { checkout } };
  const { formCache } = (await startOn({ record })).getState();
  expect(registered ? formCache.byMember[registered.id] : formCache.byGuests).toMatchObject(checkout);
});

test('a record that can’t be migrated doesn’t stop the start', async () => {
  const { getState } = await startOn({ record: { auth: AUTH }, version: 1 });
  expect(getState().auth.email).toBe('');
});

test('the older store serves where the encrypted one has nothing', async () => {
  const { getState } = await startOn({ legacyRecord: { auth: AUTH, _persist: { version: 6 } } });
  expect(getState().auth).toMatchObject(AUTH);
});

test('a fresh installation starts without what an earlier one has left', async () => {
  const { getState, readRecord } = await startOn({ record: { auth: AUTH }, isFirstRun: true });
  expect(getState().auth.email).toBe('');
  expect(await readRecord()).not.toContain('a@b.c');
});

test('a record that takes too long to read is not written over', async () => {
  jest.useFakeTimers();
  const start = startOn({ record: { auth: AUTH }, isReadingStuck: true });
  await jest.advanceTimersByTimeAsync(10100);
  jest.useRealTimers();
  const { dispatch, getState, readRecord } = await start;
  dispatch(doSetIp('1.2.3.4'));
  expect(getState().user.flags.publicIp).toBe('1.2.3.4');
  expect(await readRecord()).toContain('a@b.c');
});

test('a record behind a store that opens late is not written over', async () => {
  const { dispatch, readRecord } = await startOn({ record: { auth: AUTH }, isLocked: true });
  dispatch(doSetIp('1.2.3.4'));
  expect(await readRecord()).toContain('a@b.c');
});

const doSetIp = (payload: string) => ({ type: 'USER/SET_USER_PUBLIC_IP', payload });

test('a request that has only begun is not worth a write', async () => {
  const { dispatch, readRecord, records } = await startOn({ record: { auth: AUTH } });
  await readRecord();
  const write = jest.spyOn(records, 'set');
  dispatch({ type: 'USER/POST_WISHLIST_ITEM_REQUEST', payload: 5 });
  dispatch({ type: 'BAG/FETCH_BAG_DETAILS_REQUEST' });
  await readRecord();
  expect(write).not.toHaveBeenCalled();
  dispatch(doSetIp('1.1.1.1'));
  expect(await readRecord()).toContain('1.1.1.1');
});

test('a full phone is told of once, and keeps what it has until there is room again', async () => {
  const { dispatch, getState, readRecord, writing } = await startOn({ record: { auth: AUTH } });
  const before = await readRecord();
  writing.isFull = true;
  dispatch(doSetIp('1.1.1.1'));
  expect(await readRecord()).toBe(before);
  expect(getState().alert).toMatchObject({ visible: true, subtitle: expect.stringMatching(/went wrong/) });
  dispatch({ type: 'MK_ALERT/HIDE_ALERT' });
  dispatch(doSetIp('2.2.2.2'));
  await readRecord();
  expect(getState().alert.visible).toBe(false);
  writing.isFull = false;
  dispatch(doSetIp('3.3.3.3'));
  expect(await readRecord()).toContain('3.3.3.3');
});

test.each([
  ['damaged', (records: Map<string, string>) => records.set(`state/${RECORD}`, '{"auth":"{\\"em')],
  ['gone', (records: Map<string, string>) => records.delete(`state/${RECORD}`)],
])(
  'when the record is %s, the one before it serves, and stays until there is a new one',
  async (_, damage) => {
    const { dispatch, readRecord, records } = await startOn({ record: { auth: AUTH } });
    for (const ip of ['1.1.1.1', '2.2.2.2', '3.3.3.3']) {
      dispatch(doSetIp(ip));
      await readRecord();
    }
    damage(records);
    const next = await startOn({ records });
    expect(next.getState().auth).toMatchObject(AUTH);
    expect(next.getState().user.flags.publicIp).toBe('2.2.2.2');
    await next.readRecord();
    expect(next.records.get(`state-previous/${RECORD}`)).toContain('2.2.2.2');
  },
);

test.each([
  ['logout', ({ dispatch }: Started) => dispatch({ type: 'USER/BEGIN_LOGOUT_USER' })],
  ['purge', ({ persistor }: Started) => persistor.purge()],
])('a %s leaves no copy of the login', async (_, end) => {
  const phone = await startOn({ record: { auth: AUTH } });
  phone.dispatch(doSetIp('1.1.1.1'));
  await phone.readRecord();
  expect([...phone.records.values()].filter(text => text.includes(AUTH.password))).toHaveLength(2);
  await end(phone);
  await phone.readRecord();
  expect([...phone.records.values()].join()).not.toContain(AUTH.password);
});
