/*
 * Runs session operations by name against a simulated platform, and checks the state and the
 * requests that result. Answers are keyed by method and path, with `*` for a variable part, and
 * may be functions that act while a request is under way. Most tests create a guest first, then
 * sign up or change some answers, and then run the operation in question. Those about a later
 * start of the app go on with what `restart` returns.
 */
import { emptyBagData } from '@/bag/slice';
import { createDeferred } from '@/testing/promises';

import { ACCOUNT, DENIED, FORM, GUEST, HEALTHY, start } from './testing/startSession';
import type { Answer } from './testing/startSession';

// Fake timers would stall the waits of later tests, so they are undone even when a test fails.
afterEach(() => jest.useRealTimers());

test('a new phone gets one guest, however often it asks', async () => {
  const { run, calls, getState } = await start();
  // The first two calls overlap and must share one request. The third comes when the guest exists
  // and must send none.
  await Promise.all([run('doPostGuestUser'), run('doPostGuestUser')]);
  await run('doPostGuestUser');

  const creations = calls.filter(({ path }) => path === '/account/v1/guestusers');
  expect(creations).toHaveLength(1);
  expect(creations[0]!.body).toEqual({ ip: '1.2.3.4', countryCode: 'US' });
  expect(creations[0]!.headers).not.toHaveProperty('OV-Country');
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
});

// The columns after the name are the answer to the look-up, the address known from before, and the
// address that the guest's request must carry. A failed look-up falls back to the known address,
// or to an empty string.
test.each<[string, Answer, string | undefined, string]>([
  ['an ad blocker', 'no answer', undefined, ''],
  ['an ad blocker, later', 'no answer', '203.0.113.7', '203.0.113.7'],
  ['the login page of a network', { body: '<html>' }, '203.0.113.7', '203.0.113.7'],
])('a guest is created in spite of %s', async (_, answer, lastIp, ip) => {
  const { run, store, calls } = await start({ 'GET /services/ip': answer });
  if (lastIp) store.dispatch({ type: 'USER/SET_USER_PUBLIC_IP', payload: lastIp });
  await run('doPostGuestUser');
  expect(calls.find(({ path }) => path === '/account/v1/guestusers')!.body).toMatchObject({ ip });
});

test('a firewall that swallows the request for the IP address delays a new guest by one look-up, also at a logout', async () => {
  // This promise never settles, so the operation has to give up waiting by itself.
  const { run, signUp, paths, getState } = await start({
    'GET /services/ip': () => new Promise(() => undefined),
  });
  const expectGuestAfter = async (lookUps: number) => {
    // The guest must be there within 4.5 seconds, in spite of the look-up that hangs.
    await jest.advanceTimersByTimeAsync(4500);
    expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
    expect(paths().filter(call => /ip$/.test(call))).toHaveLength(lookUps);
  };
  jest.useFakeTimers();
  // Not awaited, since it can't finish before the clock is moved on below.
  void run('doPostGuestUser');
  await expectGuestAfter(1);
  await signUp();
  await jest.advanceTimersByTimeAsync(60000);
  void run('doLogoutUser');
  // The count runs on from the start: one look-up for the first guest and one for the logout. The
  // sign-up and the minute after it add none.
  await expectGuestAfter(2);
});

// The second answer has a success status, but its body reports an error. It must fail like a
// request without an answer.
test.each<Answer>(['no answer', { status: 201, body: { status: 'Error' } }])(
  'a shopper without a guest is told, and the next attempt succeeds (%j)',
  async answer => {
    const { run, change, getState } = await start({ 'POST /account/v1/guestusers': answer });
    await expect(run('doPostGuestUser')).rejects.toThrow();
    expect(getState().user.ovcProfile.error).toBe('Something went wrong. Please try again.');
    change({ 'POST /account/v1/guestusers': { body: GUEST } });
    await run('doPostGuestUser');
    // An error text left over from the first attempt would fail this comparison.
    expect(getState().user.ovcProfile).toEqual({ isLoading: false, guest: GUEST });
  },
);

test('a registration signs in, and takes the guest’s bag along', async () => {
  const { run, signUp, calls, paths, getState } = await start();
  await run('doPostGuestUser');
  await signUp();

  // Besides the form, the request carries the email as the user name, the country and the
  // newsletter choice.
  expect(calls.find(({ path }) => path === '/account/v1/users')!.body).toEqual({
    ...FORM,
    username: FORM.email,
    countryCode: 'US',
    receiveNewsletters: false,
  });
  expect(paths()).toContain('POST /commerce/v1/bags/my-bag/merge/guest-bag');
  expect(getState().auth).toMatchObject({ email: FORM.email, password: FORM.password });
  // This also shows that the guest has gone, as a remaining `guest` would make the objects differ.
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, registered: ACCOUNT });
});

test('an account that exists is no failure, whatever fails after it', async () => {
  const { run, signUp, getState } = await start({ 'POST /commerce/v1/bags/*/merge/*': { status: 500 } });
  await run('doPostGuestUser');
  // Must not reject, though the merge that follows the registration gets status 500. The shopper
  // would otherwise be told that an existing account had failed.
  await signUp();
  expect(getState().user.ovcProfile).toEqual({ isLoading: false, registered: ACCOUNT });
  expect(getState().bag.data).toMatchObject({ id: 'b' });
});

test('a refused registration leaves the guest and says so', async () => {
  const { run, getState } = await start({ 'POST /account/v1/users': { status: 400 } });
  await run('doPostGuestUser');
  await expect(run('doPostRegisteredUser', FORM)).rejects.toThrow();
  expect(getState().user.ovcProfile).toMatchObject({ guest: GUEST, error: expect.any(String) });
  // Credentials of an account that was not created must not be kept.
  expect(getState().auth.email).toBe('');
});

test('a changed profile has what was sent, but never the password, and keeps the rest', async () => {
  const { run, signUp, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
  await run('doPatchRegisteredUserProfile', 1, { phoneNumber: '123', password: 'hunter2' });
  // The comparison is exact, so a password copied from the request into the profile would fail it.
  expect(getState().user.ovcProfile.registered).toEqual({ ...ACCOUNT, phoneNumber: '123' });
  expect(getState().auth.email).toBe(FORM.email);

  await run('doPostNewPassword', {
    username: FORM.email,
    oldPassword: 'hunter2',
    newPassword: 'x',
    userId: 1,
  });
  // The stored password follows the change, so a later sign-in doesn't use the old one.
  expect(getState().auth.password).toBe('x');
});

test('a logout ends with a new guest, and leaves nothing of the account', async () => {
  const { run, signUp, store, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
  // Put there by hand, so that the logout has an address to remove.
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
    // The logout and the new guest happen while the request is under way, and then the account's
    // answer arrives. It belongs to a session that has ended and must be dropped.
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

// The status is 201 but the body reports an error, so each operation must reject. In the last row
// the stored password must stay that of the form and not become `x`.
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
    // Signs in when the request for a guest arrives, and answers that request afterwards. The
    // account must win over a guest that comes late, and a late refusal must not reject the
    // operation or sign the account out.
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
  // The operation fails because no new guest can be had. The account must be gone from the state
  // all the same.
  await expect(run('doLogoutUser')).rejects.toThrow();
  expect(getState().user.ovcProfile.registered).toBeUndefined();
  expect(getState().auth.password).toBe('');
});

test('a login that the platform no longer takes ends in the notice and a new guest', async () => {
  const { run, signUp, change, until, getState } = await start();
  await run('doPostGuestUser');
  await signUp();
  // The wait starts before the request that triggers the notice, so the flag can't come and go
  // unseen.
  const hasExpired = until(({ auth }) => auth.isExpired);

  // Without a cached token the next request has to ask for one, and so meets the refusal below.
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

// `count` is the number of items that the new bag must hold in the end. Only a merge that succeeds
// brings the two items along.
test.each([
  { bag: 'is still there', merge: { body: {} }, count: 2 },
  { bag: 'has gone too', merge: { status: 404 }, count: 0 },
  { bag: 'is for accounts only', merge: { status: 401, body: DENIED }, count: 0 },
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
      // From here on the new bag reports `count` items, before that 0. A count of 2 therefore
      // shows that the bag was fetched again after the merge.
      hasMerged = true;
      return merge;
    },
    'GET /commerce/v1/bags/new-bag': () => ({
      body: { ...emptyBagData, id: 'new', count: hasMerged ? count : 0 },
    }),
  });
  await run('doRefetchBagAndWishlist');
  // The replacement goes on after the operation has returned, so the test waits for its results:
  // first guest 8, the new bag and the merge, then the count.
  await until(({ user, bag }) => user.ovcProfile.guest?.id === 8 && bag.data?.id === 'new' && hasMerged);
  await until(({ bag }) => bag.data?.count === count);
  // Nothing is still to come.
  await until(({ bag }) => bag.merges.length === 0);
});

test.each([
  ['is fetched', 'doFetchBagDetails', []],
  ['gets a shoe', 'doPostBagItem', [{ result: { id: 3 } }, { productId: 3, merchantId: 1, size: 42 }]],
])('a bag that the platform no longer knows gives way to that of the account when it %s', async (...step) => {
  // The first element just completes the test's title.
  const [, operation, args] = step;
  const { run, change, getState } = await start();
  await run('doPostGuestUser');
  await run('doPostRegisteredUser', FORM);
  // The account's old bag answers 404, and the account's details now name `new-bag`. The operation
  // must read those details again and go on with the new bag.
  change({
    'GET /commerce/v1/bags/my-bag': { status: 404 },
    'GET /account/v1/users/me': { body: { ...ACCOUNT, bagId: 'new-bag' } },
    'GET /commerce/v1/bags/new-bag': { body: { ...emptyBagData, id: 'new' } },
    'POST /commerce/v1/bags/new-bag/items': { body: { ...emptyBagData, id: 'new' } },
  });
  await run(operation, ...args);
  expect(getState().bag).toMatchObject({ data: { id: 'new' }, error: '' });
  // Fetching the account along the way must not leave it marked as loading.
  expect(getState().user.ovcProfile.isLoading).toBe(false);
});

test('a guest whose bag alone the platform has lost puts the next shoe into another guest’s', async () => {
  const { run, change, getState } = await start();
  await run('doPostGuestUser');
  await run('doRefetchBagAndWishlist');
  const shoe = { productId: 3, merchantId: 1, size: 42 };
  const lost = { status: 404 };
  // The guest's tokens stay valid here, and just the bag is lost. The shoe goes to `guest-bag`,
  // which answers 404. Guest 8 is then created with `new-bag`, and the shoe is sent there. The
  // merge fails too, as there is nothing left to take over, but that must not stop the shoe or
  // leave an error.
  change({
    'POST /commerce/v1/bags/guest-bag/items': lost,
    'GET /commerce/v1/bags/guest-bag': lost,
    'POST /account/v1/guestusers': { body: { ...GUEST, id: 8, bagId: 'new-bag' } },
    'GET /commerce/v1/bags/new-bag': { body: { ...emptyBagData, id: 'new' } },
    'POST /commerce/v1/bags/new-bag/merge/guest-bag': lost,
    'POST /commerce/v1/bags/new-bag/items': { body: { ...emptyBagData, id: 'new', count: 1 } },
  });
  await run('doPostBagItem', { result: { id: 3 } }, shoe);
  expect(getState().bag).toMatchObject({ data: { id: 'new' }, error: '' });
});

test('a heart by which the platform turns out to have forgotten the guest is in the next one’s favourites', async () => {
  const { run, change, getState } = await start();
  await run('doPostGuestUser');
  await run('doRefetchBagAndWishlist');
  // Holds the new guest's favourites for both answers below, so a fetch after the heart was sent
  // finds it and one before it doesn't.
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
  // The heart is sent once here. The first list refuses it with 401 and the old guest's token
  // request gets 400, so a count of 1 means that it was repeated for guest 8.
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
      // Tells the test that the login has come as far as the account, and then leaves it hanging.
      // The app ends at exactly this point.
      account.resolve();
      return new Promise(() => undefined);
    },
  });
  await run('doPostGuestUser');
  // Not awaited, since its request for the account never gets an answer.
  void run('doLogin', FORM);
  await account.promise;

  const next = await restart();
  await next.run('doPostGuestUser');
  await next.run('doFetchBagDetails');
  // The exact list shows that the saved guest is used again: it gets a token and its own bag, and
  // no new guest is created.
  expect(next.paths()).toEqual(['POST /authentication/v1/guesttokens', 'GET /commerce/v1/bags/guest-bag']);
  expect(next.getState().auth).toMatchObject({ email: '', password: '' });
});

test.each<Answer>(['no answer', { status: 500 }, { status: 400, body: DENIED }])(
  'a guest’s bag and favourites that could not be merged (%j) come with a later start',
  async answer => {
    // The pattern covers both the bag and the favourites, so neither merge succeeds before the
    // restart.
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
    // The first run must send the merges that are still owed. The second must not repeat them, so
    // each is expected once in all.
    await next.run('doRefetchBagAndWishlist');
    await next.run('doRefetchBagAndWishlist');
    // They are sent at the same time.
    const sent = next.paths().filter(path => path.includes('merge'));
    // Sorted because their order may vary. `bags` comes before `wishlists`, as in `merges`.
    expect(sent.sort()).toEqual(merges);
  },
);

test('a phone whose clock is two months ahead has a guest like any other', async () => {
  const now = Date.now();
  // Negative numbers give days in the past. By the `date` header the platform is 60 days behind
  // the phone, and the guest expires 30 days behind it. By the phone's clock the guest is long
  // over, by the platform's it has 30 days left.
  const inDays = (days: number) => new Date(now + days * 24 * 60 * 60 * 1000);
  const { run, getState, calls } = await start({
    'POST /authentication/v1/tokens': {
      body: { accessToken: 't', expiresIn: 3600 },
      headers: { date: inDays(-60).toUTCString() },
    },
    'POST /account/v1/guestusers': { body: { ...GUEST, expiryDate: inDays(-30).toISOString() } },
  });
  await run('doPostGuestUser');
  // Would create a second guest if the expiry were compared with the phone's own clock.
  await run('doPostGuestUser');
  expect(calls.filter(({ path }) => path === '/account/v1/guestusers')).toHaveLength(1);
  expect(require('@/session/slices/profile').getIsUserInitialized(getState().user)).toBe(true);
});
