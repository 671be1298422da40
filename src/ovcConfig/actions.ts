import type { Action } from '@/store/actions';

import type { OVCCountrySettings, OVCState } from './types';

export const FETCH_COUNTRY_SETTINGS_REQUEST = 'OVC_CONFIG/FETCH_COUNTRY_SETTINGS_REQUEST';
export const FETCH_COUNTRY_SETTINGS_SUCCESS = 'OVC_CONFIG/FETCH_COUNTRY_SETTINGS_SUCCESS';
export const FETCH_COUNTRY_SETTINGS_FAILURE = 'OVC_CONFIG/FETCH_COUNTRY_SETTINGS_FAILURE';
export const FETCH_STATE_SETTINGS_REQUEST = 'OVC_CONFIG/FETCH_STATE_SETTINGS_REQUEST';
export const FETCH_STATE_SETTINGS_SUCCESS = 'OVC_CONFIG/FETCH_STATE_SETTINGS_SUCCESS';
export const FETCH_STATE_SETTINGS_FAILURE = 'OVC_CONFIG/FETCH_STATE_SETTINGS_FAILURE';

type Success<Data> = { countryCode: string; res: Data };
type Failure = { countryCode: string; error: unknown };

export const doFetchCountrySettingsRequest = (countryCode: string): Action => ({
  type: FETCH_COUNTRY_SETTINGS_REQUEST,
  payload: { countryCode },
});
export const doFetchCountrySettingsSuccess = (payload: Success<OVCCountrySettings>): Action => ({
  type: FETCH_COUNTRY_SETTINGS_SUCCESS,
  payload,
});
export const doFetchCountrySettingsFailure = ({ countryCode, error }: Failure): Action => ({
  type: FETCH_COUNTRY_SETTINGS_FAILURE,
  payload: { countryCode },
  error,
});

export const doFetchStateSettingsRequest = (countryCode: string): Action => ({
  type: FETCH_STATE_SETTINGS_REQUEST,
  payload: { countryCode },
});
export const doFetchStateSettingsSuccess = (payload: Success<OVCState[]>): Action => ({
  type: FETCH_STATE_SETTINGS_SUCCESS,
  payload,
});
export const doFetchStateSettingsFailure = ({ countryCode, error }: Failure): Action => ({
  type: FETCH_STATE_SETTINGS_FAILURE,
  payload: { countryCode },
  error,
});
