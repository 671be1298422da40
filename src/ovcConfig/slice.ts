import { combineReducers } from 'redux';
import { createSelector } from 'reselect';

import type { Failure } from '@/api/errors/failure';
import { list, maybe, orElse, record, recordOf, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { LocaleRegions } from '@/localization/locale';
import { createAction, createReducer, on } from '@/store/slice';
import type { ActionCreator } from '@/store/slice';
import { stored, transient } from '@/store/stored';
import type { Moment } from '@/types/moment';

import { countrySettingsShape, stateShape } from './requests';
import type { OVCCountrySettings, OVCState } from './requests';

/** The data of one region. It is kept during later requests and after failures. */
export type CacheEntry<Data> = {
  isLoading: boolean;
  /** "" unless the last fetch has failed. */
  error: Failure | '';
  data?: Data;
  updatedAt?: Moment;
};

/** By catalogue region. */
export type ConfigGroup<Data> = Record<string, CacheEntry<Data>>;
type OvcConfigState = { countries: ConfigGroup<OVCCountrySettings>; states: ConfigGroup<OVCState[]> };
export type ConfigKind = keyof OvcConfigState;

declare module '@/store/rootState' {
  interface RootState {
    ovcConfig: OvcConfigState;
  }
}

type Success<Data> = { countryCode: string; res: Data };
type FailurePayload = { countryCode: string; error: Failure };

export const doFetchCountrySettingsRequest = createAction<string>(
  'OVC_CONFIG/FETCH_COUNTRY_SETTINGS_REQUEST',
);
export const doFetchCountrySettingsSuccess = createAction<Success<OVCCountrySettings>>(
  'OVC_CONFIG/FETCH_COUNTRY_SETTINGS_SUCCESS',
);
export const doFetchCountrySettingsFailure = createAction<FailurePayload>(
  'OVC_CONFIG/FETCH_COUNTRY_SETTINGS_FAILURE',
);
export const doFetchStateSettingsRequest = createAction<string>('OVC_CONFIG/FETCH_STATE_SETTINGS_REQUEST');
export const doFetchStateSettingsSuccess = createAction<Success<OVCState[]>>(
  'OVC_CONFIG/FETCH_STATE_SETTINGS_SUCCESS',
);
export const doFetchStateSettingsFailure = createAction<FailurePayload>(
  'OVC_CONFIG/FETCH_STATE_SETTINGS_FAILURE',
);

const makeInitialGroup = () =>
  Object.fromEntries(
    Object.values(LocaleRegions).map(region => [region, { isLoading: false, error: '' as const }]),
  );

export const INITIAL_OVC_CONFIG_STATE: OvcConfigState = {
  countries: makeInitialGroup(),
  states: makeInitialGroup(),
};

/** Both groups work the same way, each with its own actions. */
function createGroupReducer<Data>(
  initial: ConfigGroup<Data>,
  doRequest: ActionCreator<string>,
  doSucceed: ActionCreator<Success<Data>>,
  doFail: ActionCreator<FailurePayload>,
) {
  const change = (group: ConfigGroup<Data>, countryCode: string, changes: CacheEntry<Data>) => ({
    ...group,
    [countryCode]: { ...group[countryCode], ...changes },
  });
  return createReducer(initial, [
    on(doRequest, (group, countryCode) => change(group, countryCode, { isLoading: true, error: '' })),
    on(doSucceed, (group, { countryCode, res }) =>
      change(group, countryCode, { isLoading: false, error: '', data: res, updatedAt: new Date() }),
    ),
    on(doFail, (group, { countryCode, error }) => change(group, countryCode, { isLoading: false, error })),
  ]);
}

export const ovcConfigReducer = combineReducers({
  countries: createGroupReducer(
    INITIAL_OVC_CONFIG_STATE.countries,
    doFetchCountrySettingsRequest,
    doFetchCountrySettingsSuccess,
    doFetchCountrySettingsFailure,
  ),
  states: createGroupReducer(
    INITIAL_OVC_CONFIG_STATE.states,
    doFetchStateSettingsRequest,
    doFetchStateSettingsSuccess,
    doFetchStateSettingsFailure,
  ),
});

/** Adds entries for regions that are missing in the stored state, because readers expect one for every region. */
function storedGroup<Data>(data: Shape<Data>): Shape<ConfigGroup<Data>> {
  const entry = {
    isLoading: orElse(transient, false),
    error: orElse(transient, ''),
    data: maybe(data),
    updatedAt: maybe(text),
  };
  const entries = recordOf(record(entry) as Shape<CacheEntry<Data>>);
  return value => ({ ...makeInitialGroup(), ...entries(value) });
}

export const ovcConfigTransform = stored(INITIAL_OVC_CONFIG_STATE, {
  countries: storedGroup(countrySettingsShape),
  states: storedGroup(list(stateShape)),
});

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
 * Whether the data has to be fetched. An entry that is marked as loading is fetched too, because the app may have been
 * closed during that request.
 */
export function shouldUpdateOvcConfigCache(
  ovcConfig: OvcConfigState,
  countryCode: string,
  kind: ConfigKind,
): boolean {
  const { data, updatedAt } = ovcConfig[kind][countryCode] ?? {};
  if (!data || !updatedAt) return true;
  // The phone's clock may have been ahead.
  const age = Math.abs(Date.now() - new Date(updatedAt).getTime());
  // Negated, so that an invalid date (NaN) counts as old.
  return !(age <= FRESH_FOR);
}
