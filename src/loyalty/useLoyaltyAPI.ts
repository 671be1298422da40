import { useQuery } from '@tanstack/react-query';
import type { UseQueryResult } from '@tanstack/react-query';

import { useRegisteredProfile } from '@/session/hooks';
import { pause } from '@/utils/pause';

import * as requests from './requests';
import type { LoyaltyCampaign } from './requests';

/** Every screen fetches the current points instead of showing cached ones. */
const ALWAYS_ANEW = { gcTime: 0, retry: false } as const;

const sortForDisplay = (campaigns: LoyaltyCampaign[]) =>
  [...campaigns].sort((a, b) => a.display_order - b.display_order);

/** False while a failed query is retried, so that the error stays visible instead of a loading screen. */
export const isFirstLoad = ({
  isLoading,
  errorUpdateCount,
}: Pick<UseQueryResult, 'isLoading' | 'errorUpdateCount'>) => isLoading && errorUpdateCount === 0;

/** The loyalty programme's data, for as long as a screen shows it: the member, the rewards, the ways to earn. */
export function useLoyaltyAPI(isLoggedIn: boolean, enabled = true) {
  // Part of the query keys, so that one member's points are never shown to the next.
  const memberId = useRegisteredProfile()?.id;
  const member = useQuery({
    ...ALWAYS_ANEW,
    queryKey: ['loyaltyUserDetails', memberId],
    queryFn: requests.fetchUserDetails,
    enabled: enabled && isLoggedIn,
  });
  const rewards = useQuery({
    ...ALWAYS_ANEW,
    queryKey: ['loyaltyRedemptionOptions'],
    queryFn: requests.fetchRedemptionOptions,
    enabled,
  });
  const campaigns = useQuery({
    ...ALWAYS_ANEW,
    queryKey: ['loyaltyCampaigns', isLoggedIn, memberId],
    queryFn: () => requests.fetchCampaigns(isLoggedIn),
    select: sortForDisplay,
    enabled,
  });

  return {
    isLoading: [member, rewards, campaigns].some(isFirstLoad),
    /** The member's data is missing. What an earlier request has brought stays after a failed one. */
    isError: member.isLoadingError,
    userDetails: isLoggedIn ? member.data : undefined,
    redemptionOptions: rewards.data,
    campaigns: campaigns.data,

    /** The following functions resolve when the platform has answered, and never reject. */
    recordAction: (actionName: string) => requests.recordAction(actionName).catch(() => undefined),
    async refetchUserDetails() {
      await member.refetch();
    },
    async refetchAll(delay = 0) {
      if (delay > 0) await pause(delay);
      // Rewards hardly ever change: only a failed request is repeated.
      await Promise.all([
        campaigns.refetch(),
        isLoggedIn && member.refetch(),
        rewards.isError && rewards.refetch(),
      ]);
    },
  };
}
