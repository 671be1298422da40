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

/** The client has reported the failure, and the entry in the store keeps it. */
const ignore = () => undefined;

/** Sees to it that a country's settings and states are there soon. */
export function useFetchStateAndCountryEffect(countryCode: string = getCatalogRegion()): void {
  const fetchCountrySettings = useFetchCountrySettings();
  const fetchStateSettings = useFetchStateSettings();
  useEffect(() => {
    fetchCountrySettings(countryCode).catch(ignore);
    fetchStateSettings(countryCode).catch(ignore);
  }, [countryCode, fetchCountrySettings, fetchStateSettings]);
}

/** An order can be made for this country. */
export const useHasOVCCountryAndStateCacheForCountryCode = (
  countryCode: string = getCatalogRegion(),
): boolean =>
  useStoreSelector(
    ({ ovcConfig }) =>
      getDoesCachedConfigHaveData(getCachedCountries(ovcConfig), countryCode) &&
      getDoesCachedConfigHaveData(getCachedStates(ovcConfig), countryCode),
  );
