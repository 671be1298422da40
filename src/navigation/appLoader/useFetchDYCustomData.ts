import { useQuery } from '@tanstack/react-query';

import { getDYCustomData } from '@/analytics/personalisation/campaigns';
import { getValidUserAndSessionId } from '@/analytics/personalisation/dyUser';
import { DY_Selectors } from '@/analytics/personalisation/types';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { getStoreState } from '@/store/getStore';

/** The cache holds null for a campaign without a value. */
const fetchValue = async (campaign: Omit<Parameters<typeof getDYCustomData>[0], 'userId' | 'sessionId'>) =>
  (await getDYCustomData({ ...campaign, ...getValidUserAndSessionId(getStoreState().user) })) ?? null;

/** Screens read these values from the query cache, each under its campaign's name. */
export function useFetchDYCustomData() {
  useQuery({
    queryKey: [DY_Selectors.Checkout_Popup],
    queryFn: () =>
      fetchValue({
        selector: DY_Selectors.Checkout_Popup,
        customKey: 'checkoutPopupCTAOption',
        type: 'PRODUCT',
      }),
  });
  useQuery({
    queryKey: [DY_Selectors.Default_Sort_Campaign],
    queryFn: () =>
      fetchValue({ selector: DY_Selectors.Default_Sort_Campaign, customKey: 'sortedBy', type: 'CATEGORY' }),
    enabled: getIsFeatureFlagEnabled('enableDYSortExperiment'),
  });
}
