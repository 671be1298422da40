import { combineReducers } from 'redux';
import type { Reducer } from 'redux';

import { LocaleRegions } from '@/localization/locale';
import type { Action } from '@/store/actions';

import * as types from './actions';
import type { CacheEntry, ConfigGroup, OvcConfigState } from './types';

declare module '@/store/rootState' {
  interface RootState {
    ovcConfig: OvcConfigState;
  }
}

const makeInitialGroup = () =>
  Object.fromEntries(Object.values(LocaleRegions).map(region => [region, { isLoading: false, error: '' }]));

export const INITIAL_OVC_CONFIG_STATE: OvcConfigState = {
  countries: makeInitialGroup(),
  states: makeInitialGroup(),
};

/** Both groups work the same way, each with its own actions. */
function createGroupReducer<Data>(
  initialGroup: ConfigGroup<Data>,
  [request, success, failure]: [request: string, success: string, failure: string],
): Reducer<ConfigGroup<Data>, Action> {
  return (group = initialGroup, { type, payload, error }) => {
    const { countryCode, res } = (payload ?? {}) as { countryCode: string; res: Data };
    const change = (changes: Partial<CacheEntry<Data>>) => ({
      ...group,
      [countryCode]: { ...group[countryCode], ...changes } as CacheEntry<Data>,
    });

    switch (type) {
      case request:
        return change({ isLoading: true, error: '' });
      case success:
        return change({ isLoading: false, error: '', data: res, updatedAt: new Date() });
      case failure:
        return change({ isLoading: false, error });
      default:
        return group;
    }
  };
}

export const ovcConfigReducer = combineReducers({
  countries: createGroupReducer(INITIAL_OVC_CONFIG_STATE.countries, [
    types.FETCH_COUNTRY_SETTINGS_REQUEST,
    types.FETCH_COUNTRY_SETTINGS_SUCCESS,
    types.FETCH_COUNTRY_SETTINGS_FAILURE,
  ]),
  states: createGroupReducer(INITIAL_OVC_CONFIG_STATE.states, [
    types.FETCH_STATE_SETTINGS_REQUEST,
    types.FETCH_STATE_SETTINGS_SUCCESS,
    types.FETCH_STATE_SETTINGS_FAILURE,
  ]),
});
