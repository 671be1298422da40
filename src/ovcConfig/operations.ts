import { toFailure } from '@/api/errors/failure';
import type { Failure } from '@/api/errors/failure';
import { querifyApiCall } from '@/api/queryClient';
import type { Action, Operation } from '@/store/actions';

import { fetchCountrySettings, fetchStateSettings } from './requests';
import * as slice from './slice';
import type { ConfigKind } from './slice';

type Fetching<Data> = {
  kind: ConfigKind;
  queryKey: string;
  fetch: (countryCode: string) => Promise<Data>;
  request: (countryCode: string) => Action;
  success: (result: { countryCode: string; res: Data }) => Action;
  failure: (result: { countryCode: string; error: Failure }) => Action;
};

const createOperation =
  <Data>({ kind, queryKey, fetch, request, success, failure }: Fetching<Data>) =>
  (countryCode: string): Operation =>
  async (dispatch, getState) => {
    if (!slice.shouldUpdateOvcConfigCache(getState().ovcConfig, countryCode, kind)) return;

    dispatch(request(countryCode));
    try {
      const res = await querifyApiCall({
        queryKey: [queryKey, countryCode],
        queryFn: () => fetch(countryCode),
      });
      dispatch(success({ countryCode, res }));
    } catch (error) {
      dispatch(failure({ countryCode, error: toFailure(error) }));
      throw error;
    }
  };

/** Both ask the platform only when what is kept of the country is missing or old. */
export const doFetchCountrySettings = createOperation({
  kind: 'countries',
  queryKey: 'fetch-country-settings',
  fetch: fetchCountrySettings,
  request: slice.doFetchCountrySettingsRequest,
  success: slice.doFetchCountrySettingsSuccess,
  failure: slice.doFetchCountrySettingsFailure,
});

export const doFetchStateSettings = createOperation({
  kind: 'states',
  queryKey: 'fetch-state-settings',
  fetch: fetchStateSettings,
  request: slice.doFetchStateSettingsRequest,
  success: slice.doFetchStateSettingsSuccess,
  failure: slice.doFetchStateSettingsFailure,
});
