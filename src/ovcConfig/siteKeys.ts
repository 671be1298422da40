import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { QUERY_STALE_TIME } from '@/api/queryClient';
import { IS_INTERNAL_NON_PROD_BUILD } from '@/platform/build';

import { fetchPlatformInstances } from './requests';
import type { SiteKey } from './requests';

/** The id of this shop on the platform. */
const PLATFORM_INSTANCE = 70;

const CART_ITEM_LIMIT = IS_INTERNAL_NON_PROD_BUILD
  ? 'maxLimitProductDisclaimerPreview'
  : 'maxLimitProductDisclaimer';
const BLOCKED_SCALES = 'blockedScalesCategoriesProduct';

export type CMSSiteKeys = {
  /** The most items that a bag may hold, as a text; "0" means any number. */
  cartItemLimit: string;
  /** Top-level categories whose products show no size scale. */
  blockedScalesByCategories: number[];
};

function readSiteKeys(siteKeys: SiteKey[] = []): CMSSiteKeys {
  const settings: CMSSiteKeys = { cartItemLimit: '0', blockedScalesByCategories: [] };
  for (const { name, integrationKey } of siteKeys) {
    if (name === CART_ITEM_LIMIT) settings.cartItemLimit = integrationKey || '0';
    if (name === BLOCKED_SCALES)
      settings.blockedScalesByCategories = integrationKey?.split(',').map(Number) ?? [];
  }
  return settings;
}

const useCMSPlatformInstances = () =>
  useQuery({
    queryKey: ['platformInstances'],
    queryFn: () => fetchPlatformInstances(PLATFORM_INSTANCE),
    staleTime: QUERY_STALE_TIME.FIVE_MINUTES,
  });

/** Settings of the shop that are numbers and lists. Until they are known, nothing is limited. */
export function useCMSSiteKeys(): CMSSiteKeys {
  const siteKeys = useCMSPlatformInstances().data?.siteKeys;
  return useMemo(() => readSiteKeys(siteKeys), [siteKeys]);
}
