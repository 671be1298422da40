import { useCallback, useEffect } from 'react';

import { getCatalogRegion } from '@/localization/locale';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doFetchCountrySettings, doFetchStateSettings } from './operations';
import {
  getCachedCountries,
  getCachedStates,
  getCachedStatesAndCountries,
  getDoesCachedConfigHaveData,
} from './slice';

/** Both groups, by region; every region has an entry. */
export const useOVCStatesAndCountries = () =>
  useStoreSelector(state => getCachedStatesAndCountries(state.ovcConfig));

export function useFetchCountrySettings() {
  const dispatch = useStoreDispatch();
  return useCallback((countryCode: string) => dispatch(doFetchCountrySettings(countryCode)), [dispatch]);
}

export function useFetchStateSettings() {
  const dispatch = useStoreDispatch();
  return useCallback((countryCode: string) => dispatch(doFetchStateSettings(countryCode)), [dispatch]);
}

/** The error has been reported and is in the store. */
const ignore = () => undefined;

/** Asks for a country's settings and its states, as far as they are missing or old. */
export function useFetchStateAndCountry() {
  const fetchCountrySettings = useFetchCountrySettings();
  const fetchStateSettings = useFetchStateSettings();
  return useCallback(
    (countryCode: string = getCatalogRegion()) => {
      fetchCountrySettings(countryCode).catch(ignore);
      fetchStateSettings(countryCode).catch(ignore);
    },
    [fetchCountrySettings, fetchStateSettings],
  );
}

/** Fetches them when the component is mounted. */
export function useFetchStateAndCountryEffect(countryCode?: string): void {
  const fetchStateAndCountry = useFetchStateAndCountry();
  useEffect(() => fetchStateAndCountry(countryCode), [countryCode, fetchStateAndCountry]);
}

/** Whether the data that an order for this country needs is in the store. */
export const useHasOVCCountryAndStateCacheForCountryCode = (
  countryCode: string = getCatalogRegion(),
): boolean =>
  useStoreSelector(
    ({ ovcConfig }) =>
      getDoesCachedConfigHaveData(getCachedCountries(ovcConfig), countryCode) &&
      getDoesCachedConfigHaveData(getCachedStates(ovcConfig), countryCode),
  );
