import { DEV, ENABLE_ROLLOUT } from '@/platform/build';

import type { FlagConfig } from './createFlagReader';

/** The default of features that were developed behind a flag: on in development builds without remote flags. */
const onForDevelopers = !ENABLE_ROLLOUT && DEV;

// prettier-ignore
export const featureFlagConfig = {
  enableDynamicYield: { endTime: '01-01-2032', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
  showReferAFriendBanners: { endTime: '01-01-2022', defaultValueBeforeEnd: true, defaultValueAfterEnd: true },
  enableWishlist: { endTime: '06-01-2021', defaultValueBeforeEnd: onForDevelopers, defaultValueAfterEnd: true },
  showShopScreenRedesign: { endTime: '08-01-2021', defaultValueBeforeEnd: onForDevelopers, defaultValueAfterEnd: true },
  enableRiskified: { endTime: '12-31-2022', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
  enableLoyaltyProgram: { endTime: '12-31-2032', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
  enableHomeRecommendations: { endTime: '12-31-2032', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
  shouldForceUpdate: { endTime: '12-31-2032', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
  enableDeleteAccount: { endTime: '06-30-2022', defaultValueBeforeEnd: false, defaultValueAfterEnd: true },
  enableNewCheckout: { endTime: '08-01-2022', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
  enableDYSortExperiment: { endTime: '08-01-2022', defaultValueBeforeEnd: false, defaultValueAfterEnd: false },
} satisfies Record<string, FlagConfig<boolean>>;

// prettier-ignore
export const stringFlagConfig = {
  referAFriendBannersEarningAmount: { endTime: '01-01-2022', defaultValueBeforeEnd: '10', defaultValueAfterEnd: '10' },
  /** "top" or "bottom" of the bag. */
  cartInfoAccordionPlacement: { endTime: '01-01-2022', defaultValueBeforeEnd: 'top', defaultValueAfterEnd: 'top' },
  /** Applied to orders that are paid with Apple Pay. */
  applePayAutoPromoCode: { endTime: '01-01-2030', defaultValueBeforeEnd: '', defaultValueAfterEnd: '' },
  /** Selectors of the personalisation service; without one there is no carousel. */
  cartRecommendations: { endTime: '01-01-2030', defaultValueBeforeEnd: '', defaultValueAfterEnd: '' },
  PDPRecommendations: { endTime: '01-01-2030', defaultValueBeforeEnd: '', defaultValueAfterEnd: '' },
} satisfies Record<string, FlagConfig<string>>;

export type FeatureFlagName = keyof typeof featureFlagConfig;
export type StringFlagName = keyof typeof stringFlagConfig;
