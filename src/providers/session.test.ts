import { emptyBagData } from '@/bag/slice';
import type { AppStore } from '@/store/getStore';
import type { Persistor } from '@/store/persistence/persistor';
import type { RootState } from '@/store/rootState';
import { createDeferred } from '@/testing/promises';
import type { stubPlatform as StubPlatform } from '@/testing/stubPlatform';

// Compiles the code here, because the time of a test is limited.
require('./connectServices');

const FORM = {
  firstName: 'Robin',
  lastName: 'Lee',
  name: 'Robin Lee',
  email: 'robin@b.c',
  password: 'hunter2',
};
const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'guest-bag', wishlistId: 'guest-wishlist' };
const ACCOUNT = { id: 1, email: FORM.email, name: FORM.name, bagId: 'my-bag', wishlistId: 'my-wishlist' };

type Answer = { status?: number; body?: unknown; headers?: Record<string, string> } | 'no answer';
type Answers = Record<string, Answer | ((body: Record<string, unknown>) => Answer | Promise<Answer>)>;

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

/** The platform doesn't accept the token. */
const DENIED = { errors: [{ code: 401, message: 'Authorization has been denied for this request.' }] };

const matches = (pattern: string, call: string) =>
  new RegExp(`^${pattern.replace(/\*/g, '[^/]+')}$`).test(call);

/** The app's store on a new phone, or on one that has kept this, against a platform that answers like this. */
async function start(answers: Answers = {}, kept = new Map<string, string>()) {
  jest.resetModules();
  const { plainStorage } = require('@/platform/plainStorage');
  await plainStorage.write('hasOpenedOVCApp', 'true');
  const { secureRecords } = require('@/testing/platform/secureStorage');
  kept.forEach((text, name) => secureRecords.set(name, text));
  const { stubPlatform } = require('@/testing/stubPlatform') as { stubPlatform: typeof StubPlatform };
  const all = { ...HEALTHY, ...answers };
  const calls = stubPlatform(({ method, path, body }) => {
    const call = `${method} ${path.replace(/^https?:\/\/[^/]+/, '')}`;
    const given = all[Object.keys(all).findLast(pattern => matches(pattern, call)) ?? ''];
    return typeof given === 'function' ? given(body as Record<string, unknown>) : given;
  });
  const { queryClient } = require('@/api/queryClient');
  queryClient.setDefaultOptions({ queries: { retryDelay: 0 } });
  const { store, persistor } = require('./store') as { store: AppStore; persistor: Persistor };
  await persistor.restored;
  require('./connectServices').connectServices();
  const operations = {
    ...require('@/session/operations/guest'),
    ...require('@/session/operations/account'),
    ...require('@/bag/operations'),
    ...require('@/bag/wishlist/operations'),
    ...require('@/account/login/doLogin'),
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
  /** Creates an account, and waits for its bag and wishlist. */
  async function signUp() {
    await run('doPostRegisteredUser', FORM);
    await until(({ bag, user }) => !!bag.data?.id && !!user.wishlist.data);
  }
  /** The platform answers differently from now on. */
  const change = (changes: Answers) => Object.assign(all, changes);
  /** The app is closed here and now, whatever it is doing, and opened again. */
  async function restart() {
    await new Promise(resolve => setTimeout(resolve, 5));
    await persistor.flush();
    return start(all, secureRecords);
  }
  return { run, signUp, calls, paths, store, getState, until, change, restart };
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
  const { run, signUp, calls, paths, getState } = await start();
  await run('doPostGuestUser');
  await signUp();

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
  const { run, signUp, getState } = await start({ 'POST /commerce/v1/bags/*/merge/*': { status: 500 } });
  await run('doPostGuestUser');
  await signUp();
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
  const { run, signUp, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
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
  const { run, signUp, store, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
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
  const { run, signUp, change, store, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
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
  const { run, signUp, getState } = await start({ [call]: { status: 201, body: { status: 'Error' } } });
  await run('doPostGuestUser');
  await signUp();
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
  const { run, signUp, change, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
  change({ 'POST /account/v1/guestusers': 'no answer' });
  await expect(run('doLogoutUser')).rejects.toThrow();
  expect(getState().user.ovcProfile.registered).toBeUndefined();
  expect(getState().auth.password).toBe('');
});

test('a login that the platform no longer takes ends in the notice and a new guest', async () => {
  const { run, signUp, change, until, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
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
    'GET /commerce/v1/bags/guest-bag': { status: 404 },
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
  // Nothing is still to come.
  await until(({ bag }) => bag.merges.length === 0);
});

test.each([
  ['is fetched', 'doFetchBagDetails', []],
  ['gets a shoe', 'doPostBagItem', [{ result: { id: 3 } }, { productId: 3, merchantId: 1, size: 42 }]],
])('a bag that the platform no longer knows gives way to that of the account when it %s', async (...step) => {
  const [, operation, args] = step;
  const { run, change, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  change({
    'GET /commerce/v1/bags/my-bag': { status: 404 },
    'GET /account/v1/users/me': { body: { ...ACCOUNT, bagId: 'new-bag' } },
    'GET /commerce/v1/bags/new-bag': { body: { ...emptyBagData, id: 'new' } },
    'POST /commerce/v1/bags/new-bag/items': { body: { ...emptyBagData, id: 'new' } },
  });
  await run(operation, ...args);
  expect(getState().bag).toMatchObject({ data: { id: 'new' }, error: '' });
  expect(getState().user.ovcProfile.isLoading).toBe(false);
});

test('a heart by which the platform turns out to have forgotten the guest is in the next one’s favourites', async () => {
  const { run, change, getState } = await start();
  await run('doPostGuestUser');
  await run('doRefetchBagAndWishlist');
  let wishlist: object = { count: 0, items: [] };
  change({
    'POST /commerce/v1/wishlists/guest-wishlist/items': {
      status: 401,
      body: DENIED,
    },
    'GET /commerce/v1/wishlists/guest-wishlist': { status: 404 },
    'POST /authentication/v1/guesttokens': ({ guestUserId }) =>
      guestUserId === GUEST.id ? { status: 400 } : { body: { accessToken: 'new', expiresIn: 3600 } },
    'POST /account/v1/guestusers': { body: { ...GUEST, id: 8, wishlistId: 'new-wishlist' } },
    'GET /commerce/v1/wishlists/new-wishlist': () => ({ body: wishlist }),
    'POST /commerce/v1/wishlists/new-wishlist/items': () => ({
      body: (wishlist = { count: 1, items: [{ id: 'line', productId: 3 }] }),
    }),
  });
  await run('doPostWishlistItem', {
    product: { result: { id: 3 } },
    productId: 3,
    merchantId: 1,
    screenContext: 'PDP',
  });
  expect(getState().user.wishlist).toMatchObject({ data: { count: 1 } });
});

test('a login that is cut short by the end of the app leaves the guest, with the bag', async () => {
  const account = createDeferred();
  const { run, restart } = await start({
    'GET /account/v1/users/me': () => {
      account.resolve();
      return new Promise(() => undefined);
    },
  });
  await run('doPostGuestUser');
  void run('doLogin', FORM);
  await account.promise;

  const next = await restart();
  await next.run('doPostGuestUser');
  await next.run('doFetchBagDetails');
  expect(next.paths()).toEqual(['POST /authentication/v1/guesttokens', 'GET /commerce/v1/bags/guest-bag']);
  expect(next.getState().auth).toMatchObject({ email: '', password: '' });
});

test.each<Answer>(['no answer', { status: 500 }, { status: 400, body: DENIED }])(
  'a guest’s bag and favourites that could not be merged (%j) come with a later start',
  async answer => {
    const { run, signUp, getState, restart } = await start({ 'POST /commerce/v1/*/*/merge/*': answer });
    await run('doPostGuestUser');
    await signUp();
    expect(getState().user.ovcProfile.registered).toEqual(ACCOUNT);

    const next = await restart();
    next.change({ 'POST /commerce/v1/*/*/merge/*': { body: {} } });
    const merges = [
      'POST /commerce/v1/bags/my-bag/merge/guest-bag',
      'POST /commerce/v1/wishlists/my-wishlist/merge/guest-wishlist',
    ];
    await next.run('doRefetchBagAndWishlist');
    await next.run('doRefetchBagAndWishlist');
    expect(next.paths().filter(path => path.includes('merge'))).toEqual(merges);
  },
);

test('a phone whose clock is two months ahead has a guest like any other', async () => {
  const now = Date.now();
  const inDays = (days: number) => new Date(now + days * 24 * 60 * 60 * 1000);
  const { run, getState, calls } = await start({
    'POST /authentication/v1/tokens': {
      body: { accessToken: 't', expiresIn: 3600 },
      headers: { date: inDays(-60).toUTCString() },
    },
    'POST /account/v1/guestusers': { body: { ...GUEST, expiryDate: inDays(-30).toISOString() } },
  });
  await run('doPostGuestUser');
  await run('doPostGuestUser');
  expect(calls.filter(({ path }) => path === '/account/v1/guestusers')).toHaveLength(1);
  expect(require('@/session/slices/profile').getIsUserInitialized(getState().user)).toBe(true);
});

/** A platform that changes the login and loses its answer. It takes the new one from then on. */
const changeUnheard = (isTaken: (login: Record<string, unknown>) => boolean): Answers => ({
  'POST /api/legacy/v1/account/password/change': 'no answer',
  'PATCH /api/legacy/v1/users/*': 'no answer',
  'POST /authentication/v1/tokens': login =>
    isTaken(login) ? { body: { accessToken: 'new', expiresIn: 3600 } } : { status: 400 },
});

test.each([
  [
    'password',
    'doPostNewPassword',
    [{ username: FORM.email, newPassword: 'x', userId: 1 }],
    { password: 'x' },
  ],
  [
    'e-mail',
    'doPatchRegisteredUserProfile',
    [1, { email: 'new@b.c', name: FORM.name }],
    { email: 'new@b.c' },
  ],
])('a changed %s counts although its answer is lost', async (_, operation, args, changed) => {
  const login = { email: FORM.email, password: FORM.password, ...changed };
  const { run, signUp, change, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
  change(changeUnheard(({ username, password }) => username === login.email && password === login.password));
  await run(operation, ...args);
  expect(getState().auth).toMatchObject(login);
  expect(getState().user.ovcProfile).toMatchObject({ isLoading: false, registered: { email: login.email } });
});

test.each([FORM.password, 'second', 'third'])(
  'a later start finds out that %s is the password, after a change without an answer and one that was cut short',
  async password => {
    const { run, signUp, change, restart } = await start();
    await run('doPostGuestUser');
    await signUp();
    change({
      'POST /api/legacy/v1/account/password/change': 'no answer',
      'POST /authentication/v1/tokens': 'no answer',
    });
    const changeTo = (newPassword: string) =>
      run('doPostNewPassword', { username: FORM.email, oldPassword: FORM.password, newPassword, userId: 1 });
    await expect(changeTo('second')).rejects.toThrow();
    change({ 'POST /authentication/v1/tokens': () => new Promise(() => undefined) });
    void changeTo('third');

    const next = await restart();
    next.change(changeUnheard(login => login.password === password));
    await next.run('doFetchBagDetails');
    expect(next.getState().auth).toMatchObject({ email: FORM.email, password, isExpired: false });
    expect(next.getState().user.ovcProfile.registered).toEqual(ACCOUNT);
  },
);
