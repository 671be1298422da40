import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { openSecureStorage } from '@/platform/secureStorage';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { getMaxAge } from './token';
import type { OVCToken } from './token';

export type TokenCacheKind = 'REGISTERED' | 'GUEST' | 'BASE';

/** The kinds in the order in which they are deleted, each with the ending of its key. */
export const KEY_SUFFIXES: Record<TokenCacheKind, string> = {
  REGISTERED: 'registeredCache',
  GUEST: 'guestCache',
  BASE: 'baseCache',
};
const KINDS = Object.keys(KEY_SUFFIXES) as TokenCacheKind[];

export const makeCacheType = (kind: TokenCacheKind) => `MK-${KEY_SUFFIXES[kind]}`;

const storage = openSecureStorage('token-cache-storage');
const tokens: Partial<Record<TokenCacheKind, OVCToken>> = {};

/** How long, in ms, to wait for the stored tokens. After that a new token is requested. */
const LONGEST_READ = 3000;

async function readTokens() {
  const entries = KINDS.map(async kind => {
    const text = await storage.read(makeCacheType(kind));
    return [kind, text ? JSON.parse(text) : undefined];
  });
  return Object.fromEntries(await Promise.all(entries));
}

async function load() {
  Object.assign(tokens, await withTimeLimit(readTokens(), LONGEST_READ, () => ({})).catch(() => ({})));
}

let loading: Promise<void> | undefined;

/** Loads the stored tokens into memory, so that later reads are synchronous. */
export const loadTokens = () => (loading ??= load());

let lastChange: Promise<void> = Promise.resolve();

/**
 * Writes are queued, so that a deleted token can't come back. A failed write only means that a new token is requested
 * later.
 */
function changeStore(change: () => Promise<void>): void {
  lastChange = lastChange.then(change).catch(() => undefined);
}

export const getCache = (kind: TokenCacheKind): OVCToken | undefined => tokens[kind];

export function setCache(kind: TokenCacheKind, token: OVCToken): void {
  tokens[kind] = token;
  changeStore(() => storage.write(makeCacheType(kind), JSON.stringify(token)));
}

export function deleteCache(kind: TokenCacheKind): void {
  delete tokens[kind];
  changeStore(() => storage.remove(makeCacheType(kind)));
}

export const deleteAllCache = () => KINDS.forEach(deleteCache);

/** The signed-in shopper's token, whether or not it has expired. */
export const getRegisteredCache = () => getCache('REGISTERED');

let remembered: { token: OVCToken; until: number } | undefined;
let resets = 0;

/** The token that was used last, if it is still valid. */
export const getRememberedToken = (): OVCToken | undefined =>
  remembered && remembered.until > Date.now() ? remembered.token : undefined;

export const rememberToken = (token: OVCToken): void => {
  remembered = { token, until: Date.now() + getMaxAge(token) };
};

/** The number of resets. A token that was requested before the latest one belongs to another identity. */
export const countResets = () => resets;

/** Must be called at every change of identity, so that the next request gets a token for the new one. */
export function resetTokenCache(): void {
  Bugsnag.leaveBreadcrumb('resetTokenCache');
  resets += 1;
  remembered = undefined;
  deleteAllCache();
}
