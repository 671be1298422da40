import { querifyApiCall } from '@/api/queryClient';
import type { Action, Operation } from '@/store/actions';

import * as actions from './actions';
import { fetchCountrySettings, fetchStateSettings } from './requests';
import { shouldUpdateOvcConfigCache } from './selectors';
import type { ConfigKind } from './types';

type Fetching<Data> = {
  kind: ConfigKind;
  queryKey: string;
  fetch: (countryCode: string) => Promise<Data>;
  request: (countryCode: string) => Action;
  success: (result: { countryCode: string; res: Data }) => Action;
  failure: (result: { countryCode: string; error: unknown }) => Action;
};

const createOperation =
  <Data>({ kind, queryKey, fetch, request, success, failure }: Fetching<Data>) =>
  (countryCode: string): Operation =>
  async (dispatch, getState) => {
    if (!shouldUpdateOvcConfigCache(getState().ovcConfig, countryCode, kind)) return;

    dispatch(request(countryCode));
    try {
      const res = await querifyApiCall({
        queryKey: [queryKey, countryCode],
        queryFn: () => fetch(countryCode),
      });
      dispatch(success({ countryCode, res }));
    } catch (error) {
      dispatch(failure({ countryCode, error }));
      throw error;
    }
  };

/** Both ask the platform only when what is kept of the country is missing or old. */
export const doFetchCountrySettings = createOperation({
  kind: 'countries',
  queryKey: 'fetch-country-settings',
  fetch: fetchCountrySettings,
  request: actions.doFetchCountrySettingsRequest,
  success: actions.doFetchCountrySettingsSuccess,
  failure: actions.doFetchCountrySettingsFailure,
});

export const doFetchStateSettings = createOperation({
  kind: 'states',
  queryKey: 'fetch-state-settings',
  fetch: fetchStateSettings,
  request: actions.doFetchStateSettingsRequest,
  success: actions.doFetchStateSettingsSuccess,
  failure: actions.doFetchStateSettingsFailure,
});
