import { emptyBagData } from '@/bag/slice';
import { DEFAULT_SELECTION } from '@/browse/sort/options';
import { makeDetails } from '@/catalog/testing/products';
import { InitialUserSettingsState } from '@/session/slices/settings';
import type { RootState } from '@/store/rootState';

type Phone = {
  record?: Record<string, unknown>;
  version?: number;
  /** Everything that a former run has left. */
  records?: Map<string, string>;
  /** What an earlier version of the app has left in its own store. */
  legacyRecord?: Record<string, unknown>;
  isFirstRun?: boolean;
  isReadingStuck?: boolean;
  /** The store can't be opened at first. */
  isLocked?: boolean;
};

// Compiles the code here, because the time of a test is limited.
require('.');

const RECORD = 'persist:OVC-2';
const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'b', wishlistId: 'w' };
const AUTH = { email: 'a@b.c', password: 'hunter2' };

const encode = (record: Record<string, unknown>) =>
  JSON.stringify(
    Object.fromEntries(Object.entries(record).map(([name, slice]) => [name, JSON.stringify(slice)])),
  );

/** Starts the store as on a phone that has stored this before. */
async function startOn({
  record,
  version = 6,
  records,
  legacyRecord,
  isFirstRun,
  isReadingStuck = false,
  isLocked,
}: Phone) {
  jest.resetModules();
  let catchUp = () => Promise.resolve();
  jest.doMock('@/platform/otherTabs', () => ({
    watchOtherTabs(given: typeof catchUp) {
      catchUp = given;
      return { catchUpNow: given };
    },
  }));
  const { plainStorage } = require('@/platform/plainStorage');
  await (isFirstRun ? plainStorage.remove('hasOpenedOVCApp') : plainStorage.write('hasOpenedOVCApp', 'true'));
  const { secureRecords, reading, writing } = require('@/testing/platform/secureStorage');
  records?.forEach((text, name) => secureRecords.set(name, text));
  if (record) secureRecords.set(`state/${RECORD}`, encode({ ...record, _persist: { version } }));
  reading.isStuck = isReadingStuck;
  const refuse = () => {
    throw new Error('Locked');
  };
  if (isLocked)
    jest.spyOn(secureRecords, 'get').mockImplementationOnce(refuse).mockImplementationOnce(refuse);
  if (legacyRecord)
    require('@/testing/platform/legacyStorage').legacyRecords.set(RECORD, encode(legacyRecord));

  const { store, persistor } = require('.');
  await persistor.restored;
  // The store tells of the system's state on the turn after it was made.
  await new Promise(resolve => setTimeout(resolve, 5));
  return {
    dispatch: store.dispatch,
    getState: (): RootState => store.getState(),
    persistor,
    records: secureRecords as Map<string, string>,
    writing: writing as { isFull: boolean },
    async readRecord(key = RECORD): Promise<string> {
      await persistor.flush();
      return secureRecords.get(`state/${key}`) ?? '';
    },
    /** Another tab has stored this, and at the same time something happens in this one. */
    async returnFromTabWith(changes: Record<string, unknown>, happenHere = () => {}) {
      await persistor.flush();
      const before = JSON.parse(secureRecords.get(`state/${RECORD}`));
      secureRecords.set(`state/${RECORD}`, JSON.stringify({ ...before, ...JSON.parse(encode(changes)) }));
      happenHere();
      await catchUp();
    },
  };
}

type Started = Awaited<ReturnType<typeof startOn>>;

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

test('a record that can’t be migrated stays beside the new one', async () => {
  const { getState, readRecord } = await startOn({ record: { auth: AUTH }, version: 1 });
  expect(getState().auth.email).toBe('');
  expect(await readRecord(`${RECORD}-unread`)).toContain('a@b.c');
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
])('when the record is %s, the one before it serves', async (_, damage) => {
  const { dispatch, readRecord, records } = await startOn({ record: { auth: AUTH } });
  for (const ip of ['1.1.1.1', '2.2.2.2', '3.3.3.3']) {
    dispatch(doSetIp(ip));
    await readRecord();
  }
  damage(records);
  const { getState } = await startOn({ records });
  expect(getState().auth).toMatchObject(AUTH);
  expect(getState().user.flags.publicIp).toBe('2.2.2.2');
});

test.each([
  ['logout', ({ dispatch }: Started) => dispatch({ type: 'USER/BEGIN_LOGOUT_USER' })],
  ['purge', ({ persistor }: Started) => persistor.purge()],
])('a %s leaves no copy of the login', async (_, end) => {
  const aside = encode({ auth: AUTH });
  const phone = await startOn({
    record: { auth: AUTH },
    records: new Map([[`state/${RECORD}-unread`, aside]]),
  });
  phone.dispatch(doSetIp('1.1.1.1'));
  await phone.readRecord();
  expect([...phone.records.values()].filter(text => text.includes(AUTH.password))).toHaveLength(3);
  await end(phone);
  await phone.readRecord();
  expect([...phone.records.values()].join()).not.toContain(AUTH.password);
});

const FLAGS = { onboarding: {}, dateTime: {} };
const ACCOUNT = { id: 1, email: AUTH.email, name: 'Robin Lee', bagId: 'my-bag', wishlistId: 'my-wishlist' };
const MEMBER = { ovcProfile: { registered: ACCOUNT }, flags: FLAGS };
const VISITOR = { ovcProfile: { guest: GUEST }, flags: FLAGS };
const NO_LOGIN = { email: '', password: '' };
const SEARCHES = {
  boots: { key: 'boots', name: 'boots', sort: DEFAULT_SELECTION, selectedFilters: [], filterData: [] },
};

test('a login made in another tab counts in this one, also when the app runs for the first time', async () => {
  const { getState, readRecord, returnFromTabWith } = await startOn({ isFirstRun: true });
  await returnFromTabWith({ auth: AUTH, user: MEMBER });
  expect(getState().auth).toMatchObject(AUTH);
  expect(await readRecord()).toContain('a@b.c');
});

test('a logout in another tab counts when it is done, and is no expired login before', async () => {
  const { getState, returnFromTabWith } = await startOn({ record: { auth: AUTH, user: MEMBER } });
  await returnFromTabWith({ auth: NO_LOGIN, user: MEMBER });
  expect(getState().auth).toMatchObject(AUTH);
  await returnFromTabWith({ auth: NO_LOGIN, user: VISITOR });
  expect(getState().auth).toMatchObject(NO_LOGIN);
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST });
});

test('a login and another tab’s write at the same time lose nothing', async () => {
  const { dispatch, getState, readRecord, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  const ordered = { ovcProfile: { guest: GUEST }, flags: FLAGS, orders: { byId: { 5: { id: 5 } } } };
  await returnFromTabWith({ auth: NO_LOGIN, user: ordered, savedSearches: { queries: SEARCHES } }, () => {
    dispatch({ type: 'AUTH/SET_CREDENTIALS', payload: AUTH });
    dispatch({ type: 'AUTH/LOGIN_SUCCESS', payload: ACCOUNT });
  });
  expect(getState().auth).toMatchObject(AUTH);
  expect(getState().user).toMatchObject({ ovcProfile: { registered: ACCOUNT }, orders: { byId: {} } });
  expect(getState().savedSearches.queries).toEqual(SEARCHES);
  expect(await readRecord()).toContain('a@b.c');
});

test('what is saved here while another tab logs in stays too', async () => {
  const { dispatch, getState, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  await returnFromTabWith({ auth: AUTH, user: MEMBER, savedSearches: { queries: {} } }, () =>
    dispatch({ type: 'SAVED_SEARCHES/SAVE_SEARCH', payload: SEARCHES.boots }),
  );
  expect(getState().user.ovcProfile).toMatchObject({ registered: ACCOUNT });
  expect(getState().savedSearches.queries).toHaveProperty('boots');
});

test('a tab that has just been opened takes no guest from this one', async () => {
  const { getState, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  await returnFromTabWith({ user: { ovcProfile: {}, flags: FLAGS } });
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST });
});

test('steps of the way in that two tabs pass at the same time count in both', async () => {
  const { dispatch, getState, readRecord, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  await returnFromTabWith(
    { user: { ...VISITOR, flags: { ...FLAGS, onboarding: { hasPromptedLanding: true } } } },
    () => dispatch({ type: 'USER/SET_USER_ONBOARDING_FLAG', payload: 'hasPromptedCreateAccount' }),
  );
  const both = { hasPromptedLanding: true, hasPromptedCreateAccount: true };
  expect(getState().user.flags.onboarding).toMatchObject(both);
  expect(JSON.parse(JSON.parse(await readRecord()).user).flags.onboarding).toMatchObject(both);
});

test('each tab knows by itself what is loading, and what has failed', async () => {
  const { dispatch, getState, returnFromTabWith } = await startOn({});
  dispatch({ type: 'USER/POST_OVC_GUEST_USER_FAILURE', error: new Error('Down') });
  dispatch({ type: 'USER/FETCH_WISHLIST_REQUEST' });
  await returnFromTabWith({
    bag: { data: emptyBagData, isLoading: true, error: { message: 'Down' }, merges: [] },
    user: { ...VISITOR, wishlist: { data: { count: 0, items: [] }, isLoading: false } },
  });
  expect(getState().bag).toMatchObject({ data: emptyBagData, isLoading: false, error: '' });
  expect(getState().user.wishlist).toMatchObject({ data: { count: 0 }, isLoading: true });
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST, error: expect.stringMatching(/wrong/) });
});

test('a payment begins with those that other tabs have noted, before they tell it, and ends when they can read it', async () => {
  const { dispatch, getState, readRecord, records } = await startOn({ record: { user: VISITOR } });
  const { untilStateIsShared } = require('@/store/getStore');
  const noted = encode({ keptPayments: [{ userId: GUEST.id, order: { id: 5 } }] });
  const stored = { ...JSON.parse(await readRecord()), ...JSON.parse(noted) };
  records.set(`state/${RECORD}`, JSON.stringify(stored));
  await untilStateIsShared();
  expect(getState().keptPayments).toMatchObject([{ userId: GUEST.id, order: { id: 5 } }]);
  dispatch({ type: 'KEPT_PAYMENTS/CONFIRM', payload: { orderId: 5, confirmedAt: 123 } });
  await untilStateIsShared();
  expect(records.get(`state/${RECORD}`)).toContain('123');
});
