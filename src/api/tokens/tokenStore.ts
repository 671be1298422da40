import { openSecureStorage } from '@/platform/secureStorage';

import type { OVCToken, TokenCacheKind } from './types';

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
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeLimit = new Promise<object>(resolve => {
    timer = setTimeout(() => resolve({}), LONGEST_READ);
  });
  Object.assign(tokens, await Promise.race([readTokens().catch(() => ({})), timeLimit]));
  clearTimeout(timer);
}

let loading: Promise<void> | undefined;

/** Reads the stored tokens into memory, where they are then read without waiting. */
export const loadTokens = () => (loading ??= load());

let lastChange: Promise<void> = Promise.resolve();

/** One change follows the other, so that a deleted token stays deleted. One that fails costs a new token. */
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
