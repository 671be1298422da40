import { setCrashReportContext } from '@/analytics/crashReports/context';
import type { CrashReportContext } from '@/analytics/crashReports/context';
import { plainStorage } from '@/platform/plainStorage';
import { stubPlatform } from '@/testing/stubPlatform';

import { request } from '../request';
import { setIdentity } from './identity';
import type { Identity } from './identity';
import { getToken } from './provider';
import { getCache, resetTokenCache, setCache } from './tokenCache';

const LOGIN = { email: 'robin@mirelka.example', password: 'Sneakers-2024' };
const TOKENS = /(guest)?tokens$/;

let shopper: { login?: typeof LOGIN; guestId?: number };
const onLoginRefused = jest.fn();
const onGuestRefused = jest.fn(async () => undefined as void);
const identity: Partial<Identity> = {
  getCredentials: () => shopper.login,
  getGuestId: () => shopper.guestId,
  onLoginRefused,
  onGuestRefused,
};

const issue = (accessToken: string) => ({ body: { accessToken, expiresIn: 3600 } });
const grantOf = (body: unknown) => {
  const { grantType, guestUserId } = body as { grantType?: string; guestUserId?: number };
  return grantType ?? `guest ${guestUserId}`;
};

/** A platform that issues tokens named after their grant. */
const stubTokens = () =>
  stubPlatform(({ path, body }) => (TOKENS.test(path) ? issue(grantOf(body)) : { body: 'answer' }));

beforeEach(async () => {
  shopper = {};
  setIdentity(identity);
  resetTokenCache();
  onLoginRefused.mockClear();
  onGuestRefused.mockReset();
  await plainStorage.write('hasCalledOVC', 'true');
});

test('many requests at once share one token request and all carry its token', async () => {
  const requests = stubTokens();
  await Promise.all(
    Array.from({ length: 10 }, () => request({ name: 'x', path: '/commerce/v1/categories' })),
  );

  const [tokenRequest, ...others] = requests;
  expect(tokenRequest).toMatchObject({ method: 'POST', path: '/authentication/v1/tokens' });
  expect(tokenRequest!.headers).toHaveProperty('x-api-key');
  expect(others.map(({ headers }) => headers.Authorization)).toEqual(
    Array(10).fill('Bearer client_credentials'),
  );
});

test.each([
  { who: 'nobody yet', given: {}, grant: 'client_credentials' },
  { who: 'a guest', given: { guestId: 7 }, grant: 'guest 7' },
  { who: 'a member, whatever guest there was', given: { login: LOGIN, guestId: 7 }, grant: 'password' },
])('the token of $who', async ({ given, grant }) => {
  shopper = given;
  stubTokens();
  expect(await getToken()).toMatchObject({ accessToken: grant });
});

test('a reset during a token request gives its callers the token of the new identity', async () => {
  shopper = { guestId: 7 };
  let answerGuest = (_answer: ReturnType<typeof issue>) => {};
  stubPlatform(({ body }) =>
    grantOf(body) === 'guest 7' ? new Promise(resolve => (answerGuest = resolve)) : issue(grantOf(body)),
  );
  const asked = getToken();
  await new Promise(resolve => setTimeout(resolve));

  shopper = { login: LOGIN };
  resetTokenCache();
  // Whoever signs in doesn't wait for the guest.
  expect(await getToken()).toMatchObject({ accessToken: 'password' });
  answerGuest(issue('guest 7'));

  expect(await asked).toMatchObject({ accessToken: 'password' });
  expect(getCache('GUEST')).toBeUndefined();
});

test.each([
  { answer: { status: 400, body: {} }, isRefused: true },
  { answer: { status: 401, body: { errors: [{ code: 1, message: 'Invalid username' }] } }, isRefused: true },
  { answer: { status: 401, body: {} }, isRefused: false },
  { answer: { status: 404 }, isRefused: false },
  { answer: { status: 408 }, isRefused: false },
  { answer: { status: 429 }, isRefused: false },
  { answer: { status: 503 }, isRefused: false },
  { answer: 'no answer' as const, isRefused: false },
])('a password grant answered with $answer ends the login: $isRefused', async ({ answer, isRefused }) => {
  shopper = { login: LOGIN };
  stubPlatform(() => answer);
  await expect(getToken()).rejects.toThrow();
  expect(onLoginRefused).toHaveBeenCalledTimes(isRefused ? 1 : 0);
});

test('a refused login ends, also when the refusal itself resets the tokens', async () => {
  shopper = { login: LOGIN };
  setCrashReportContext({ onAuthorizationDenied: resetTokenCache } as CrashReportContext);
  const message = 'Authorization has been denied for this request.';
  stubPlatform(() => ({ status: 400, body: { errors: [{ code: 1, message }] } }));
  await expect(getToken()).rejects.toThrow();
  expect(onLoginRefused).toHaveBeenCalledTimes(1);
});

test.each([
  { answer: { status: 404 }, isRefused: true },
  { answer: { status: 403 }, isRefused: false },
  { answer: { status: 500 }, isRefused: false },
])('a guest token answered with $answer asks for a new guest: $isRefused', async ({ answer, isRefused }) => {
  shopper = { guestId: 7 };
  onGuestRefused.mockImplementationOnce(async () => void (shopper = {}));
  stubPlatform(() => answer);
  await expect(getToken()).rejects.toThrow();
  expect(onGuestRefused).toHaveBeenCalledTimes(isRefused ? 1 : 0);
});

test('a request that finds the guest forgotten goes out for the next one, but not for ever', async () => {
  const refuse = () => ({ status: 404 });
  const callNextGuest = async () => void (shopper.guestId! += 1);
  shopper = { guestId: 7 };
  onGuestRefused.mockImplementationOnce(callNextGuest);
  stubPlatform(({ body }) => (grantOf(body) === 'guest 7' ? refuse() : issue(grantOf(body))));
  expect(await getToken()).toMatchObject({ accessToken: 'guest 8' });

  resetTokenCache();
  stubPlatform(refuse);
  onGuestRefused.mockImplementation(callNextGuest);
  await expect(getToken()).rejects.toThrow();
});

test('what is said of a guest who has been replaced meanwhile does not matter', async () => {
  shopper = { guestId: 7 };
  stubPlatform(() => {
    shopper = { guestId: 8 };
    return { status: 404 };
  });
  await expect(getToken()).rejects.toThrow();
  expect(onGuestRefused).not.toHaveBeenCalled();
});

test('a token without a lifetime serves one request', async () => {
  const requests = stubPlatform(() => ({ body: { accessToken: 'short' } }));
  expect(await getToken()).toMatchObject({ accessToken: 'short' });
  expect(await getToken()).toMatchObject({ accessToken: 'short' });
  expect(requests).toHaveLength(2);
});

test('a browser that forbids its storage gets tokens all the same', async () => {
  const forbid = () => Promise.reject(new Error('Forbidden'));
  jest.spyOn(plainStorage, 'read').mockImplementationOnce(forbid);
  jest.spyOn(plainStorage, 'write').mockImplementationOnce(forbid);
  stubTokens();
  expect(await getToken()).toMatchObject({ accessToken: 'client_credentials' });
});

test('a stored token serves until it expires, and a fresh installation starts without', async () => {
  shopper = { guestId: 7 };
  const token = { accessToken: 'stored', expiresIn: 60, timestamp: new Date() };
  const requests = stubTokens();
  setCache('GUEST', token);
  expect(await getToken()).toMatchObject({ accessToken: 'stored' });
  expect(requests).toHaveLength(0);

  resetTokenCache();
  setCache('GUEST', { ...token, timestamp: new Date(Date.now() - 61000) });
  expect(await getToken()).toMatchObject({ accessToken: 'guest 7' });

  resetTokenCache();
  setCache('GUEST', token);
  await plainStorage.remove('hasCalledOVC');
  expect(await getToken()).toMatchObject({ accessToken: 'guest 7' });
});
