import { useQuery } from '@tanstack/react-query';
import { createContext, useContext } from 'react';

import { QUERY_STALE_TIME } from '@/api/queryClient';
import { IS_INTERNAL_NON_PROD_BUILD } from '@/platform/build';

import { fetchSiteFeatures } from './requests';

/** Switches of the shop. A missing one counts as off. */
export type CMSSiteFeatures = { hasSilentSale?: boolean; hasRemovePromoBox?: boolean };

const SILENT_SALE = IS_INTERNAL_NON_PROD_BUILD ? 'silentSalesPreview' : 'silentSales';
const REMOVE_PROMO_BOX = IS_INTERNAL_NON_PROD_BUILD ? 'removePromoBoxDev' : 'removePromoBox';

/** Fixes one or both switches for the screens below, whatever the platform says. */
export const OVCConfigOverrideContext = createContext<CMSSiteFeatures>({});

export function useCMSSiteFeatures(): CMSSiteFeatures {
  const { hasSilentSale, hasRemovePromoBox } = useContext(OVCConfigOverrideContext);
  const { data: features } = useQuery({
    queryKey: ['fetch-site-features'],
    queryFn: fetchSiteFeatures,
    staleTime: QUERY_STALE_TIME.FIVE_MINUTES,
    enabled: hasSilentSale === undefined || hasRemovePromoBox === undefined,
  });
  const getStatus = (name: string) => features?.findLast(feature => feature.name === name)?.status;
  return {
    hasSilentSale: hasSilentSale ?? getStatus(SILENT_SALE),
    hasRemovePromoBox: hasRemovePromoBox ?? getStatus(REMOVE_PROMO_BOX),
  };
}
