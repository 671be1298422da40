import { createSelector } from 'reselect';

import type { ConfigGroup, ConfigKind, OvcConfigState } from './types';

/** Countries and their states hardly ever change. */
const FRESH_FOR = 24 * 60 * 60 * 1000;

/** All below take the `ovcConfig` slice or one of its groups. */
export const getCachedCountries = ({ countries }: OvcConfigState) => countries;
export const getCachedStates = ({ states }: OvcConfigState) => states;

export const getCachedStatesAndCountries = createSelector(
  [getCachedCountries, getCachedStates],
  (cachedCountries, cachedStates) => ({ cachedCountries, cachedStates }),
);

/** An empty list of states is data too. */
export const getDoesCachedConfigHaveData = (group: ConfigGroup<unknown>, countryCode: string): boolean =>
  !!group[countryCode]?.data;

/**
 * Whether to fetch. An entry that says it is loading doesn't count as one that soon has data: the app may have
 * been closed during the request.
 */
export function shouldUpdateOvcConfigCache(
  ovcConfig: OvcConfigState,
  countryCode: string,
  kind: ConfigKind,
): boolean {
  const { data, updatedAt } = ovcConfig[kind][countryCode] ?? {};
  if (!data || !updatedAt) return true;
  const age = Date.now() - new Date(updatedAt).getTime();
  // Written this way round so that an unreadable date counts as an old one.
  return !(age <= FRESH_FOR);
}
