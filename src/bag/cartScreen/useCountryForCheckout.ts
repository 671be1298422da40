import { useRetryOnline } from '@/hooks/useRetryOnline';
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
  const hasFailed = !isReady && !!(cachedCountries[region]?.error || cachedStates[region]?.error);
  const retry = () => {
    fetchCountrySettings(region).catch(() => undefined);
    fetchStateSettings(region).catch(() => undefined);
  };
  useRetryOnline(hasFailed, retry);
  return { isReady, hasFailed, retry };
}
