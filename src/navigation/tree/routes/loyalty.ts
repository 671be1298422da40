import type { LoyaltyHistoryItem } from '@/loyalty/requests';
import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type LoyaltyRoutes = {
  LoyaltyLandingScreen: undefined;
  /** The member's points history; empty when absent. */
  LoyaltyRewardHistoryScreen: { historyItems?: LoyaltyHistoryItem[] } | undefined;
};

export const loyaltyRoutes: RootStackTable<LoyaltyRoutes> = {
  LoyaltyLandingScreen: {
    screen: lazyScreen(async () => (await import('@/loyalty/screens')).LoyaltyLandingScreen),
    options: () => ({ headerTitle: accountScreenRowTexts.loyaltyProgram }),
  },
  // The programme speaks English only.
  LoyaltyRewardHistoryScreen: {
    screen: lazyScreen(async () => (await import('@/loyalty/screens')).LoyaltyRewardHistoryScreen),
    options: () => ({ headerTitle: 'Reward History' }),
  },
};

export const loyaltyWelcomeScreen = lazyScreen(
  async () => (await import('@/loyalty/screens')).LoyaltyWelcomeScreen,
);
