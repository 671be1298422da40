import { accountScreenRowTexts } from '@/localization/texts/accountScreenRowTexts';

import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    LoyaltyLandingScreen: undefined;
    /** The member's points history; empty when absent. */
    LoyaltyRewardHistoryScreen: { historyItems?: unknown[] } | undefined;
  }
  interface MainRoutes {
    LoyaltyWelcomeScreen: undefined;
  }
}

export const loyaltyRoutes: RootStackTable<'LoyaltyLandingScreen' | 'LoyaltyRewardHistoryScreen'> = {
  LoyaltyLandingScreen: {
    screen: standIn,
    options: () => ({ headerTitle: accountScreenRowTexts.loyaltyProgram }),
  },
  // The programme speaks English only.
  LoyaltyRewardHistoryScreen: { screen: standIn, options: () => ({ headerTitle: 'Reward History' }) },
};

export const loyaltyWelcomeScreen = standIn;
