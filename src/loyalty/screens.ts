/** All pages of the programme, loaded as one chunk. */
export { LoyaltyRewardHistoryScreen } from './history/LoyaltyRewardHistoryScreen';
export { LoyaltyLandingScreen } from './landing/LoyaltyLandingScreen';
export { LoyaltyWelcomeScreen } from './welcome/LoyaltyWelcomeScreen';
