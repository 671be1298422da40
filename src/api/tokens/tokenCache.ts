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

/** A store that doesn't answer costs a new token, not the start. */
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

/** Reads the stored tokens into memory, where they are then read without waiting. */
export const loadTokens = () => (loading ??= load());

let lastChange: Promise<void> = Promise.resolve();

/** Changes are queued, so that none races another: a deleted token stays deleted. One that fails costs a new token. */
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

/** The token that was handed out last, while it lasts. */
export const getRememberedToken = (): OVCToken | undefined =>
  remembered && remembered.until > Date.now() ? remembered.token : undefined;

export const rememberToken = (token: OVCToken): void => {
  remembered = { token, until: Date.now() + getMaxAge(token) };
};

/** Rises with every reset: a token asked for before one belongs to somebody else. */
export const countResets = () => resets;

/** Every change of identity calls this, so that the next request asks for a token of the new one. */
export function resetTokenCache(): void {
  Bugsnag.leaveBreadcrumb('resetTokenCache');
  resets += 1;
  remembered = undefined;
  deleteAllCache();
}
