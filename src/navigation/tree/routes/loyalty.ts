import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';

import type { RootStackTable } from '../../createRouteStack';
import { standIn } from './standIns';

export type LoyaltyRoutes = {
  LoyaltyLandingScreen: undefined;
  /** The member's points history; empty when absent. */
  LoyaltyRewardHistoryScreen: { historyItems?: unknown[] } | undefined;
};

export const loyaltyRoutes: RootStackTable<LoyaltyRoutes> = {
  LoyaltyLandingScreen: {
    screen: standIn,
    options: () => ({ headerTitle: accountScreenRowTexts.loyaltyProgram }),
  },
  // The programme speaks English only.
  LoyaltyRewardHistoryScreen: { screen: standIn, options: () => ({ headerTitle: 'Reward History' }) },
};

export const loyaltyWelcomeScreen = standIn;
