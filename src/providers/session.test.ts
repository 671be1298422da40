import { emptyBagData } from '@/bag/slice';
import type { AppStore } from '@/store/getStore';
import type { RootState } from '@/store/rootState';
import type { stubPlatform as StubPlatform } from '@/testing/stubPlatform';

const FORM = {
  firstName: 'Robin',
  lastName: 'Lee',
  name: 'Robin Lee',
  email: 'robin@b.c',
  password: 'hunter2',
};
const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'guest-bag', wishlistId: 'guest-wishlist' };
const ACCOUNT = { id: 1, email: FORM.email, name: FORM.name, bagId: 'my-bag', wishlistId: 'my-wishlist' };

type Answer = { status?: number; body?: unknown } | 'no answer';
type Answers = Record<string, Answer | ((body: Record<string, unknown>) => Answer)>;

/** What a healthy platform answers; `*` stands for any id. */
const HEALTHY: Answers = {
  'GET /services/ip': { body: '1.2.3.4' },
  'POST /authentication/v1/tokens': { body: { accessToken: 't', expiresIn: 3600 } },
  'POST /authentication/v1/guesttokens': { body: { accessToken: 'g', expiresIn: 3600 } },
  'POST /account/v1/guestusers': { body: GUEST },
  'POST /account/v1/users': { body: ACCOUNT },
  'GET /commerce/v1/bags/*': { body: { ...emptyBagData, id: 'b' } },
  'GET /commerce/v1/wishlists/*': { body: { count: 0, items: [] } },
  'POST /commerce/v1/bags/*/merge/*': { body: {} },
  'POST /commerce/v1/wishlists/*/merge/*': { body: {} },
  'PATCH /api/legacy/v1/users/*': { body: { phoneNumber: '123', password: 'hunter2' } },
  'POST /api/legacy/v1/account/password/change': { body: {} },
};

const matches = (pattern: string, call: string) =>
  new RegExp(`^${pattern.replace(/\*/g, '[^/]+')}$`).test(call);

/** The app's store on a new phone, against a platform that answers like this. */
async function start(answers: Answers = {}) {
  jest.resetModules();
  const { plainStorage } = require('@/platform/plainStorage');
  await plainStorage.write('hasOpenedOVCApp', 'true');
  const { stubPlatform } = require('@/testing/stubPlatform') as { stubPlatform: typeof StubPlatform };
  const all = { ...HEALTHY, ...answers };
  const calls = stubPlatform(({ method, path, body }) => {
    const call = `${method} ${path.replace(/^https?:\/\/[^/]+/, '')}`;
    const given = all[Object.keys(all).findLast(pattern => matches(pattern, call)) ?? ''];
    return typeof given === 'function' ? given(body as Record<string, unknown>) : given;
  });
  const { queryClient } = require('@/api/queryClient');
  queryClient.setDefaultOptions({ queries: { retryDelay: 0 } });
  const { store } = require('./store') as { store: AppStore };
  require('./connectServices').connectServices();
  const operations = {
    ...require('@/session/operations/guest'),
    ...require('@/session/operations/account'),
    ...require('@/bag/operations'),
  };
  const run = (name: string, ...args: unknown[]) =>
    store.dispatch(operations[name](...args)) as Promise<void>;
  const paths = () => calls.map(({ method, path }) => `${method} ${path}`);
  const getState = () => store.getState() as RootState;
  const until = (isReached: (state: RootState) => boolean) =>
    new Promise<void>(resolve => {
      const check = () => isReached(getState()) && resolve();
      store.subscribe(check);
      check();
    });
  /** The platform answers differently from now on. */
  const change = (changes: Answers) => Object.assign(all, changes);
  return { run, calls, paths, store, getState, until, change };
}

// Cached answers would keep the test's process alive for a minute.
afterEach(() => require('@/api/queryClient').queryClient.clear());

test('a new phone gets one guest, however often it asks', async () => {
  const { run, calls, getState } = await start();
  await Promise.all([run('doPostGuestUser'), run('doPostGuestUser')]);
  await run('doPostGuestUser');

  const creations = calls.filter(({ path }) => path === '/account/v1/guestusers');
  expect(creations).toHaveLength(1);
  expect(creations[0]!.body).toEqual({ ip: '1.2.3.4', countryCode: 'US' });
  expect(creations[0]!.headers).not.toHaveProperty('OV-Country');
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
});

test.each<Answer>(['no answer', { status: 201, body: { status: 'Error' } }])(
  'a shopper without a guest is told, and the next attempt succeeds (%j)',
  async answer => {
    const { run, change, getState } = await start({ 'POST /account/v1/guestusers': answer });
    await expect(run('doPostGuestUser')).rejects.toThrow();
    expect(getState().user.ovcProfile.error).toBe('Something went wrong. Please try again.');
    change({ 'POST /account/v1/guestusers': { body: GUEST } });
    await run('doPostGuestUser');
    expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
  },
);

test('a registration signs in, and takes the guest’s bag along', async () => {
  const { run, calls, paths, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);

  expect(calls.find(({ path }) => path === '/account/v1/users')!.body).toEqual({
    ...FORM,
    username: FORM.email,
    countryCode: 'US',
    receiveNewsletters: false,
  });
  expect(paths()).toContain('POST /commerce/v1/bags/my-bag/merge/guest-bag');
  expect(getState().auth).toMatchObject({ email: FORM.email, password: FORM.password });
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, registered: ACCOUNT });
});

test('an account that exists is no failure, whatever fails after it', async () => {
  const { run, getState } = await start({ 'POST /commerce/v1/bags/*/merge/*': { status: 500 } });
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, registered: ACCOUNT });
  expect(getState().bag.data).toMatchObject({ id: 'b' });
});

test('a refused registration leaves the guest and says so', async () => {
  const { run, getState } = await start({ 'POST /account/v1/users': { status: 400 } });
  await run('doPostGuestUser');
  await expect(run('doPostRegisteredUser', FORM)).rejects.toThrow();
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST, error: expect.any(String) });
  expect(getState().auth.email).toBe('');
});

test('a changed profile never holds the password, and keeps the e-mail that the answer leaves out', async () => {
  const { run, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  await run('doPatchRegisteredUserProfile', 1, { phoneNumber: '123' });
  expect(getState().user.ovcProfile.registered).toEqual({ ...ACCOUNT, phoneNumber: '123' });
  expect(getState().auth.email).toBe(FORM.email);

  await run('doPostNewPassword', {
    username: FORM.email,
    oldPassword: 'hunter2',
    newPassword: 'x',
    userId: 1,
  });
  expect(getState().auth.password).toBe('x');
});

test('a logout ends with a new guest, and leaves nothing of the account', async () => {
  const { run, store, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  store.dispatch({ type: 'ADDRESSES/FETCH_USER_ADDRESSES_SUCCESS', payload: [{ id: 'a' }] });
  await run('doLogoutUser');
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
  expect(getState().user.address.addresses).toEqual([]);
  expect(getState().auth).toMatchObject({ email: '', password: '', isExpired: false });
});

test.each([
  ['GET /account/v1/users/me', 'doFetchRegisteredUserDetails', []],
  ['PATCH /api/legacy/v1/users/*', 'doPatchRegisteredUserProfile', [1, {}]],
  ['POST /api/legacy/v1/account/password/change', 'doPostNewPassword', [{ username: FORM.email }]],
])('what %s answers after a logout signs nobody in', async (call, operation, args) => {
  const { run, change, store, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  change({
    [call]: () => {
      store.dispatch({ type: 'USER/BEGIN_LOGOUT_USER' });
      store.dispatch({ type: 'USER/POST_GUEST_USER_SUCCESS', payload: { res: GUEST } });
      return { body: ACCOUNT };
    },
  });
  await run(operation, ...args);
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
  expect(getState().auth.email).toBe('');
});

test.each([
  ['GET /account/v1/users/me', 'doFetchRegisteredUserDetails', []],
  ['PATCH /api/legacy/v1/users/*', 'doPatchRegisteredUserProfile', [1, { phoneNumber: '123' }]],
  ['POST /api/legacy/v1/account/password/change', 'doPostNewPassword', [{ newPassword: 'x' }]],
])('an error that %s sends as a success changes nothing', async (call, operation, args) => {
  const { run, getState } = await start({ [call]: { status: 201, body: { status: 'Error' } } });
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  await expect(run(operation, ...args)).rejects.toThrow();
  expect(getState().user.ovcProfile).toMatchObject({ isLoading: false, registered: ACCOUNT });
  expect(getState().auth).toMatchObject({ email: FORM.email, password: FORM.password });
});

test.each([{ body: GUEST }, { status: 400 }])(
  'a login that is faster than a new guest stays, when the guest ends in %j',
  async answer => {
    const { run, change, store, getState } = await start();
    const signIn = () => {
      store.dispatch({ type: 'AUTH/SET_CREDENTIALS', payload: FORM });
      store.dispatch({ type: 'AUTH/LOGIN_SUCCESS', payload: ACCOUNT });
      return answer;
    };
    change({ 'POST /account/v1/guestusers': signIn });
    await run('doPostGuestUser');
    expect(getState().user.ovcProfile).toEqual({ isLoading: false, registered: ACCOUNT });
    expect(getState().auth.password).toBe(FORM.password);
  },
);

test('a logout without a platform still signs out', async () => {
  const { run, change, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  change({ 'POST /account/v1/guestusers': 'no answer' });
  await expect(run('doLogoutUser')).rejects.toThrow();
  expect(getState().user.ovcProfile.registered).toBeUndefined();
  expect(getState().auth.password).toBe('');
});

test('a login that the platform no longer takes ends in the notice and a new guest', async () => {
  const { run, change, until, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  const hasExpired = until(({ auth }) => auth.isExpired);

  require('@/api/tokens/tokenCache').resetTokenCache();
  const { body } = HEALTHY['POST /authentication/v1/tokens'] as { body: unknown };
  change({
    'POST /authentication/v1/tokens': ({ grantType }) =>
      grantType === 'password' ? { status: 400 } : { body },
  });
  await run('doRefetchBagAndWishlist');
  await hasExpired;
  await until(({ user }) => !!user.ovcProfile.guest && !user.ovcProfile.isLoading);
  expect(getState().user.ovcProfile.registered).toBeUndefined();
});

test.each([
  { bag: 'is still there', merge: { body: {} }, count: 2 },
  { bag: 'has gone too', merge: { status: 404 }, count: 0 },
])('a guest that the platform has forgotten is replaced, and the bag $bag', async ({ merge, count }) => {
  const { run, change, until } = await start();
  await run('doPostGuestUser');
  let hasMerged = false;
  change({
    'POST /authentication/v1/guesttokens': ({ guestUserId }) =>
      guestUserId === GUEST.id ? { status: 404 } : { body: { accessToken: 'new', expiresIn: 3600 } },
    'POST /account/v1/guestusers': {
      body: { ...GUEST, id: 8, bagId: 'new-bag', wishlistId: 'new-wishlist' },
    },
    'POST /commerce/v1/bags/new-bag/merge/guest-bag': () => {
      hasMerged = true;
      return merge;
    },
    'GET /commerce/v1/bags/new-bag': () => ({
      body: { ...emptyBagData, id: 'new', count: hasMerged ? count : 0 },
    }),
  });
  await run('doRefetchBagAndWishlist');
  await until(({ user, bag }) => user.ovcProfile.guest?.id === 8 && bag.data?.id === 'new' && hasMerged);
  await until(({ bag }) => bag.data?.count === count);
});
