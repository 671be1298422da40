import type { AppStore } from '@/store/getStore';
import type { Persistor } from '@/store/persistence/persistor';
import type { RootState } from '@/store/rootState';
import type { stubPlatform as StubPlatform } from '@/testing/stubPlatform';

// Compiles the code here, because the time of a test is limited.
require('../connectServices');

export const FORM = {
  firstName: 'Robin',
  lastName: 'Lee',
  name: 'Robin Lee',
  email: 'robin@b.c',
  password: 'hunter2',
};
export const GUEST = {
  id: 7,
  expiryDate: '2099-01-01T00:00:00Z',
  bagId: 'guest-bag',
  wishlistId: 'guest-wishlist',
};
export const ACCOUNT = {
  id: 1,
  email: FORM.email,
  name: FORM.name,
  bagId: 'my-bag',
  wishlistId: 'my-wishlist',
};

export type Answer = { status?: number; body?: unknown; headers?: Record<string, string> } | 'no answer';
export type Answers = Record<string, Answer | ((body: Record<string, unknown>) => Answer | Promise<Answer>)>;

/** What a healthy platform answers; `*` stands for any id. */
export const HEALTHY: Answers = {
  'GET /services/ip': { body: '1.2.3.4' },
  'POST /authentication/v1/tokens': { body: { accessToken: 't', expiresIn: 3600 } },
  'POST /authentication/v1/guesttokens': { body: { accessToken: 'g', expiresIn: 3600 } },
  'POST /account/v1/guestusers': { body: GUEST },
  'POST /account/v1/users': { body: ACCOUNT },
  'GET /commerce/v1/bags/*': { body: { id: 'b', count: 0 } },
  'GET /commerce/v1/wishlists/*': { body: { count: 0, items: [] } },
  'POST /commerce/v1/bags/*/merge/*': { body: {} },
  'POST /commerce/v1/wishlists/*/merge/*': { body: {} },
  'PATCH /api/legacy/v1/users/*': { status: 204 },
  'POST /api/legacy/v1/account/password/change': { body: {} },
};

/** The platform doesn't accept the token. */
export const DENIED = { errors: [{ code: 401, message: 'Authorization has been denied for this request.' }] };

const matches = (pattern: string, call: string) =>
  new RegExp(`^${pattern.replace(/\*/g, '[^/]+')}$`).test(call);

/** The app's store on a new phone, or on one that has kept this, against a platform that answers like this. */
export async function start(answers: Answers = {}, kept = new Map<string, string>()) {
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
  const { store, persistor } = require('../store') as { store: AppStore; persistor: Persistor };
  await persistor.restored;
  require('../connectServices').connectServices();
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
