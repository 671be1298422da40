import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { PURGE } from '@/platform/build';
import { plainStorage } from '@/platform/plainStorage';

import { isGuestUnknown, isLoginRefused } from '../errors/failureKinds';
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
  /** The kind of token that this one makes obsolete. */
  replaces?: TokenCacheKind;
};

const FIRST_CALL_MARKER = 'hasCalledOVC';

/**
 * Deletes stored tokens when the app has just been installed, because a phone's secure storage can survive an
 * uninstall. In a browser that blocks its storage, this happens at every start.
 */
async function purgeOnFirstCall() {
  const hasCalled = await plainStorage.read(FIRST_CALL_MARKER).catch(() => null);
  if (!hasCalled) await plainStorage.write(FIRST_CALL_MARKER, 'true').catch(() => undefined);
  if (!hasCalled || PURGE) cache.deleteAllCache();
}

async function postLogin({ email, password, unconfirmed }: Login): Promise<OVCToken> {
  try {
    const token = await postRegisteredToken(email, password);
    getIdentity().onLoginAccepted({ email, password });
    return token;
  } catch (error) {
    if (!unconfirmed || !isLoginRefused(error)) throw error;
    return postLogin(unconfirmed);
  }
}

async function requestRegisteredToken(login: Login) {
  const { getCredentials, onLoginRefused } = getIdentity();
  try {
    return await postLogin(login);
  } catch (error) {
    Bugsnag.leaveBreadcrumb('Error on postRegisteredToken');
    const current = getCredentials();
    // Ignored if the shopper has logged in with other credentials meanwhile.
    if (current?.email === login.email && current.password === login.password) {
      cache.deleteCache('REGISTERED');
      if (isLoginRefused(error)) onLoginRefused();
    }
    throw error;
  }
}

/** For each error about an unknown guest, the promise of a new guest. */
const replacements = new WeakMap<object, Promise<void>>();

async function requestGuestToken(guestId: number) {
  try {
    return await postGuestToken(guestId);
  } catch (error) {
    const isCurrent = getIdentity().getGuestId() === guestId;
    if (isCurrent && isGuestUnknown(error)) replacements.set(error as Error, getIdentity().onGuestRefused());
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

/**
 * Returns the token of the current identity, and requests one if needed. Starts again if the identity changes
 * meanwhile.
 */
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

/**
 * The latest token request, and the number of resets before it. Callers after a reset don't wait for a token of the
 * previous identity.
 */
let line = { resets: 0, lastRun: Promise.resolve<unknown>(undefined) };

/** Simultaneous callers share one token request. */
function queueForToken(): Promise<OVCToken> {
  const remembered = getRememberedToken();
  if (remembered) return Promise.resolve(remembered);

  const resets = countResets();
  const predecessor = line.resets === resets ? line.lastRun : Promise.resolve();
  const run = predecessor.then(() => getRememberedToken() ?? provideToken());
  line = { resets, lastRun: run.catch(() => undefined) };
  return run;
}

/**
 * Returns the token of the current identity. If the platform no longer knows the guest, that is the token of a new one.
 */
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
