/** All pages of the programme, as one part of the script. */
export { LoyaltyRewardHistoryScreen } from './history/LoyaltyRewardHistoryScreen';
export { LoyaltyLandingScreen } from './landing/LoyaltyLandingScreen';
export { LoyaltyWelcomeScreen } from './welcome/LoyaltyWelcomeScreen';
