import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { PURGE } from '@/platform/build';
import { getStatus } from '@/platform/http';
import { plainStorage } from '@/platform/plainStorage';

import { isLoginRefused } from '../errors/failureKinds';
import { getIdentity } from './identity';
import type { Login } from './identity';
import { postClientCredentialsToken, postGuestToken, postRegisteredToken } from './requests';
import { getExpiryText, isCacheExpired } from './token';
import type { OVCToken } from './token';
import * as cache from './tokenCache';
import { countResets, getRememberedToken, KEY_SUFFIXES } from './tokenCache';
import type { TokenCacheKind } from './tokenCache';

type Choice = {
  kind: TokenCacheKind;
  request: () => Promise<OVCToken>;
  /** A new token of this kind makes that one useless. */
  replaces?: TokenCacheKind;
};

const FIRST_CALL_MARKER = 'hasCalledOVC';

/**
 * Tokens may outlive the app on the phone; a fresh installation starts without them. A browser that forbids its
 * storage makes every start one.
 */
async function purgeOnFirstCall() {
  const hasCalled = await plainStorage.read(FIRST_CALL_MARKER).catch(() => null);
  if (!hasCalled) await plainStorage.write(FIRST_CALL_MARKER, 'true').catch(() => undefined);
  if (!hasCalled || PURGE) cache.deleteAllCache();
}

/** The platform no longer knows the guest. A 401 or 403 speaks of the app, and the guest's bag is still there. */
const isUnknown = (error: unknown) => [400, 404, 410].includes(getStatus(error));

async function postLogin({ email, password, unconfirmed }: Login) {
  try {
    return await postRegisteredToken(email, password);
  } catch (error) {
    if (!unconfirmed || !isLoginRefused(error)) throw error;
    const token = await postRegisteredToken(unconfirmed.email, unconfirmed.password);
    getIdentity().onLoginChanged();
    return token;
  }
}

async function requestRegisteredToken(login: Login) {
  const { getCredentials, getIsRegistered, onLoginRefused } = getIdentity();
  const wasRegistered = getIsRegistered();
  try {
    return await postLogin(login);
  } catch (error) {
    Bugsnag.leaveBreadcrumb('Error on postRegisteredToken');
    const current = getCredentials();
    // What is said of a login that has been replaced meanwhile doesn't matter.
    if (current?.email === login.email && current.password === login.password) {
      cache.deleteCache('REGISTERED');
      if (wasRegistered && isLoginRefused(error)) onLoginRefused();
    }
    throw error;
  }
}

/** For the failures that tell of a forgotten guest: the arrival of the next one. */
const replacements = new WeakMap<object, Promise<void>>();

async function requestGuestToken(guestId: number) {
  try {
    return await postGuestToken(guestId);
  } catch (error) {
    const isCurrent = getIdentity().getGuestId() === guestId;
    if (isCurrent && isUnknown(error)) replacements.set(error as Error, getIdentity().onGuestRefused());
    throw error;
  }
}

function choose(): Choice {
  const credentials = getIdentity().getCredentials();
  if (credentials) {
    return { kind: 'REGISTERED', request: () => requestRegisteredToken(credentials), replaces: 'GUEST' };
  }
  const guestId = getIdentity().getGuestId();
  if (guestId !== undefined) {
    return { kind: 'GUEST', request: () => requestGuestToken(guestId), replaces: 'REGISTERED' };
  }
  cache.deleteCache('REGISTERED');
  cache.deleteCache('GUEST');
  return { kind: 'BASE', request: postClientCredentialsToken };
}

function tellUse(isNew: boolean, kind: TokenCacheKind, token: OVCToken) {
  const name = kind.toLowerCase();
  Bugsnag.leaveBreadcrumb(isNew ? `Using new ${name} token` : `Using ${name} token cache`, {
    tokenKind: KEY_SUFFIXES[kind],
    expiresAt: getExpiryText(token),
  });
}

/** Finds or requests the token of the current identity; starts over when the identity changes meanwhile. */
async function provideToken(): Promise<OVCToken> {
  await cache.loadTokens();
  await purgeOnFirstCall();
  const resets = countResets();
  const { kind, request, replaces } = choose();

  const stored = cache.getCache(kind);
  const isNew = isCacheExpired(stored);
  const token = isNew ? await request() : stored!;
  if (resets !== countResets()) return queueForToken();

  if (isNew) {
    cache.setCache(kind, token);
    if (replaces) cache.deleteCache(replaces);
  }
  tellUse(isNew, kind, token);
  cache.rememberToken(token);
  return token;
}

/** The newest run, and the resets before it. Those who come after a reset don't wait for a token of somebody else. */
let line = { resets: 0, lastRun: Promise.resolve<unknown>(undefined) };

/** However many requests ask at once, one of them fetches the token. */
function queueForToken(): Promise<OVCToken> {
  const remembered = getRememberedToken();
  if (remembered) return Promise.resolve(remembered);

  const resets = countResets();
  const predecessor = line.resets === resets ? line.lastRun : Promise.resolve();
  const run = predecessor.then(() => getRememberedToken() ?? provideToken());
  line = { resets, lastRun: run.catch(() => undefined) };
  return run;
}

/** The token of the current identity. Whoever finds out that the guest is forgotten gets that of the next one. */
export async function getToken(): Promise<OVCToken> {
  try {
    return await queueForToken();
  } catch (error) {
    const replacement = replacements.get(error as Error);
    await replacement;
    if (!replacement || getIdentity().getGuestId() === undefined) throw error;
    return queueForToken();
  }
}
