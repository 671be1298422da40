/** Element identifiers of the programme's pages, for tests from outside. */
export const TEST_IDS = {
  LoyaltyLandingScreen: { flatList: 'loyaltyLandingFlatList' },
  WaysToEarn: { card: 'loyaltyCampaignCard' },
  Rewards: { card: 'loyaltyRewardCard' },
  RewardHistory: { row: 'rewardHistoryRow' },
};
