import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';

import { doFetchCountrySettings, doFetchStateSettings } from './operations';
import { getDoesCachedConfigHaveData, INITIAL_OVC_CONFIG_STATE, shouldUpdateOvcConfigCache } from './slice';
import type { CacheEntry } from './slice';

const COUNTRY = { code: 'GB', name: 'United Kingdom', platformId: 215, continentId: 3 };
const DAY = 24 * 60 * 60 * 1000;
const ago = (time: number) => new Date(Date.now() - time);

/** A platform that answers requests for settings like this. */
function open(answer: Answers[string], ovcConfig = INITIAL_OVC_CONFIG_STATE) {
  const { store, getRequests } = openApp({ 'GET /settings/**': answer }, { state: { ovcConfig } });
  return { ...store, getPaths: () => getRequests().map(({ path }) => path) };
}

test.each<[string, Partial<CacheEntry<unknown>>, boolean]>([
  ['nothing', {}, true],
  ['nothing, as the app was closed during the request', { isLoading: true }, true],
  ['an empty list', { data: [], updatedAt: ago(0) }, false],
  [
    'data of this morning, with an interrupted refresh',
    { data: [], updatedAt: ago(DAY / 2), isLoading: true },
    false,
  ],
  ['data of this morning after a restart', { data: [], updatedAt: ago(DAY / 2).toISOString() }, false],
  ['old data, with an interrupted refresh', { data: [], updatedAt: ago(2 * DAY), isLoading: true }, true],
  ['data that was fetched while the clock was ahead', { data: [], updatedAt: ago(-2 * DAY) }, true],
  ['data of no known time', { data: [], updatedAt: 'soon' }, true],
])('with %s the platform is asked: %s', (_, entry, shouldUpdate) => {
  const states = { US: { isLoading: false, error: '', ...entry } as CacheEntry<never> };
  expect(shouldUpdateOvcConfigCache({ ...INITIAL_OVC_CONFIG_STATE, states }, 'US', 'states')).toBe(
    shouldUpdate,
  );
});

test('a country is fetched once and kept, apart from the others and from its states', async () => {
  const { dispatch, getState, getPaths } = open({ body: COUNTRY });
  await dispatch(doFetchCountrySettings('GB'));
  await dispatch(doFetchCountrySettings('GB'));

  expect(getPaths()).toEqual(['/settings/v1/countries/GB']);
  const { countries, states } = getState().ovcConfig;
  expect(countries.GB).toEqual({ isLoading: false, error: '', data: COUNTRY, updatedAt: expect.any(Date) });
  expect(countries.US).toEqual({ isLoading: false, error: '' });
  expect(states).toBe(INITIAL_OVC_CONFIG_STATE.states);
});

test('a country without states has its settings all the same', async () => {
  const { dispatch, getState, getPaths } = open({ body: [] });
  await dispatch(doFetchStateSettings('GB'));
  expect(getPaths()).toEqual(['/settings/v1/countries/GB/states']);
  expect(getDoesCachedConfigHaveData(getState().ovcConfig.states, 'GB')).toBe(true);
  expect(getDoesCachedConfigHaveData(getState().ovcConfig.states, 'US')).toBe(false);
});

test('a failure is kept and passed on, and old data stays', async () => {
  const old = { isLoading: false, error: '' as const, data: [], updatedAt: ago(2 * DAY) };
  const { dispatch, getState } = open({ status: 500 }, { ...INITIAL_OVC_CONFIG_STATE, states: { US: old } });

  await expect(dispatch(doFetchStateSettings('US'))).rejects.toThrow('500');
  expect(getState().ovcConfig.states.US).toEqual({
    ...old,
    error: expect.objectContaining({ message: expect.stringContaining('500') }),
  });
});
