import { transformDYUser } from '@/analytics/personalisation/dyUser';
import type { Shape } from '@/api/shapes';
import { bagTransform } from '@/bag/slice';
import { transformUserWishlist } from '@/bag/wishlist/slice';
import { savedSearchesTransform } from '@/browse/savedSearches/slice';
import { categoriesTransform } from '@/catalog/categories/slice';
import { productsTransform } from '@/catalog/products/slice';
import { formCacheTransform } from '@/checkout/services/formCache';
import { keptPaymentsTransform } from '@/checkout/services/payments/keptPayments';
import { transformOpenRedemptions } from '@/loyalty/redeemReward';
import { transformUnusedRewards } from '@/loyalty/unusedRewards';
import { ovcConfigTransform } from '@/ovcConfig/slice';
import { transformUserAddress } from '@/session/slices/addresses';
import { authTransform } from '@/session/slices/auth';
import { transformUserFlags } from '@/session/slices/flags';
import { transformUserOrders } from '@/session/slices/orders';
import { transformUserProfile } from '@/session/slices/profile';
import { transformUserSettings } from '@/session/slices/settings';
import { transformUserTracking } from '@/session/slices/viewHistory';
import type { RootState } from '@/store/rootState';
import { stored } from '@/store/stored';

import { userReducer } from './reducers';

const userTransform = stored(userReducer(undefined, { type: '' }), {
  ovcProfile: transformUserProfile,
  flags: transformUserFlags,
  settings: transformUserSettings,
  orders: transformUserOrders,
  address: transformUserAddress,
  tracking: transformUserTracking,
  wishlist: transformUserWishlist,
  dyUser: transformDYUser,
  openRedemptions: transformOpenRedemptions,
  unusedRewards: transformUnusedRewards,
});

/** Slices that are not stored. */
type Blacklist = 'appState' | 'error' | 'alert' | 'search';

/** How every other slice is read when the app starts. */
export const transforms: { [Slice in Exclude<keyof RootState, Blacklist>]: Shape<RootState[Slice]> } = {
  user: userTransform,
  auth: authTransform,
  formCache: formCacheTransform,
  keptPayments: keptPaymentsTransform,
  categories: categoriesTransform,
  products: productsTransform,
  bag: bagTransform,
  savedSearches: savedSearchesTransform,
  ovcConfig: ovcConfigTransform,
};
