import { doChooseForBag, emptyBagData } from '@/bag/slice';
import { DEFAULT_SELECTION } from '@/browse/sort/options';

import { AUTH, encode, GUEST, RECORD, startOn } from '../testing/startStore';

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

test('a promo code from another tab counts here too, and the parcel goes where it was to go', async () => {
  const { dispatch, getState, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  const deliveries = { b: { addressId: 'a' } };
  dispatch(doChooseForBag({ bagId: 'b', choices: deliveries.b }));
  const promoCodes = { b: { code: 'TEN' } };
  await returnFromTabWith({ bag: { data: null, merges: [], promoCodes, deliveries: {} } });
  expect(getState().bag).toMatchObject({ promoCodes, deliveries });
});

test('what another tab has stored is not stored once more, or the two would answer each other for ever', async () => {
  const { getState, persistor, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  await persistor.flush();
  const inStep = jest.fn((write: () => Promise<void>) => write());
  persistor.writeThrough(inStep);
  await returnFromTabWith({ savedSearches: { queries: SEARCHES } });
  await persistor.flush();
  expect(getState().savedSearches.queries).toEqual(SEARCHES);
  expect(inStep).not.toHaveBeenCalled();
});

test('what is saved here while another tab logs in stays too', async () => {
  const { dispatch, getState, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  await returnFromTabWith({ auth: AUTH, user: MEMBER, savedSearches: { queries: {} } }, () =>
    dispatch({ type: 'SAVED_SEARCHES/SAVE_SEARCH', payload: SEARCHES.boots }),
  );
  expect(getState().user.ovcProfile).toMatchObject({ registered: ACCOUNT });
  expect(getState().savedSearches.queries).toHaveProperty('boots');
});

test('what a member has bought with points in another tab is kept when the shopper changes here', async () => {
  const { dispatch, getState, returnFromTabWith } = await startOn({ record: { auth: AUTH, user: MEMBER } });
  const unusedRewards = [{ memberId: ACCOUNT.id, optionId: 1, code: 'TEN' }];
  await returnFromTabWith({ auth: AUTH, user: { ...MEMBER, unusedRewards } }, () => {
    dispatch({ type: 'USER/BEGIN_LOGOUT_USER' });
    dispatch({ type: 'USER/POST_GUEST_USER_SUCCESS', payload: { res: GUEST } });
  });
  expect(getState().user).toMatchObject({ ovcProfile: { guest: GUEST }, unusedRewards });
});

test('a tab that has just been opened takes no guest from this one', async () => {
  const { getState, returnFromTabWith } = await startOn({ record: { user: VISITOR } });
  await returnFromTabWith({ user: { ovcProfile: {}, flags: FLAGS } });
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST });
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
  const sums = { currency: 'USD', grandTotal: 9, shippingAddress: {}, billingAddress: {} };
  const checkoutOrder = { id: 5, orderId: 'MK5', paymentIntentId: 'a', ...sums };
  const who = { userId: GUEST.id, isGuest: true, email: 'a@b.c', paidWith: { method: 'PayPal' } };
  const payment = { ...who, order: { id: 5, checkoutOrder }, chargeId: '', unansweredUntil: 0, thankedAt: 0 };
  const noted = encode({ keptPayments: [payment] });
  const stored = { ...JSON.parse(await readRecord()), ...JSON.parse(noted) };
  records.set(`state/${RECORD}`, JSON.stringify(stored));
  await untilStateIsShared();
  expect(getState().keptPayments).toMatchObject([{ userId: GUEST.id, order: { id: 5 } }]);
  dispatch({ type: 'KEPT_PAYMENTS/THANK', payload: { orderId: 5, thankedAt: 123 } });
  await untilStateIsShared();
  expect(records.get(`state/${RECORD}`)).toContain('123');
});

test('a guest whose time has run out is not replaced once more after another tab has done it', async () => {
  const expired = { ...GUEST, id: 3, expiryDate: '2020-01-01T00:00:00Z' };
  const user = { ovcProfile: { guest: expired }, flags: FLAGS };
  const { dispatch, getState, readRecord, records } = await startOn({ record: { user } });
  const stored = { ...JSON.parse(await readRecord()), ...JSON.parse(encode({ user: VISITOR })) };
  records.set(`state/${RECORD}`, JSON.stringify(stored));
  await dispatch(require('@/session/operations/guest').doPostGuestUser());
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST });
});
