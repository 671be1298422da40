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

/** A token that can't be stored is asked for again at the next start. */
const ignoreFailure = () => undefined;

async function load(kind: TokenCacheKind) {
  const text = await storage.read(makeCacheType(kind)).catch(ignoreFailure);
  if (text) tokens[kind] = JSON.parse(text);
}

let loading: Promise<unknown> | undefined;

/** Reads the stored tokens into memory, where they are then read without waiting. */
export const loadTokens = () => (loading ??= Promise.all(KINDS.map(load)));

export const getCache = (kind: TokenCacheKind): OVCToken | undefined => tokens[kind];

export function setCache(kind: TokenCacheKind, token: OVCToken): void {
  tokens[kind] = token;
  storage.write(makeCacheType(kind), JSON.stringify(token)).catch(ignoreFailure);
}

export function deleteCache(kind: TokenCacheKind): void {
  delete tokens[kind];
  storage.remove(makeCacheType(kind)).catch(ignoreFailure);
}

export const deleteAllCache = () => KINDS.forEach(deleteCache);

/** The signed-in shopper's token, whether or not it has expired. */
export const getRegisteredCache = () => getCache('REGISTERED');
