import { getCatalogRegion } from '@/localization/locale';
import {
  useFetchCountrySettings,
  useFetchStateAndCountryEffect,
  useFetchStateSettings,
  useHasOVCCountryAndStateCacheForCountryCode,
  useOVCStatesAndCountries,
} from '@/ovcConfig/hooks';

/** Fetches the settings of the shopper's country, which an order needs. */
export function useCountryForCheckout() {
  useFetchStateAndCountryEffect();
  const fetchCountrySettings = useFetchCountrySettings();
  const fetchStateSettings = useFetchStateSettings();
  const isReady = useHasOVCCountryAndStateCacheForCountryCode();
  const { cachedCountries, cachedStates } = useOVCStatesAndCountries();
  const region = getCatalogRegion();
  return {
    isReady,
    hasFailed: !isReady && !!(cachedCountries[region]?.error || cachedStates[region]?.error),
    retry() {
      fetchCountrySettings(region).catch(() => undefined);
      fetchStateSettings(region).catch(() => undefined);
    },
  };
}
