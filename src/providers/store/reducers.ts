import { combineReducers } from 'redux';
import type { Reducer } from 'redux';

import { dyUserReducer } from '@/analytics/personalisation/dyUser';
import { bagReducer } from '@/bag/slice';
import { wishlistReducer } from '@/bag/wishlist/slice';
import { savedSearchReducer } from '@/browse/savedSearches/slice';
import { searchReducer } from '@/browse/search/slice';
import { categoriesReducer } from '@/catalog/categories/slice';
import { productsReducer } from '@/catalog/products/slice';
import { formCacheReducer } from '@/checkout/services/formCache';
import { keptPaymentsReducer } from '@/checkout/services/payments/keptPayments';
import { alertReducer } from '@/components/organisms/alert/slice';
import { openRedemptionsReducer } from '@/loyalty/redeemReward';
import { unusedRewardsReducer } from '@/loyalty/unusedRewards';
import { ovcConfigReducer } from '@/ovcConfig/slice';
import { addressReducer } from '@/session/slices/addresses';
import { authReducer } from '@/session/slices/auth';
import { userFlagsReducer } from '@/session/slices/flags';
import { ordersReducer } from '@/session/slices/orders';
import { ovcProfileReducer } from '@/session/slices/profile';
import { userSettingsReducer } from '@/session/slices/settings';
import { userTrackingReducer } from '@/session/slices/viewHistory';
import type { UserState } from '@/session/userState';
import type { Action } from '@/store/actions';
import { appStateReducer } from '@/store/appState';
import { errorReducer } from '@/store/error';
import type { RootState } from '@/store/rootState';

/** The state of the current shopper. Every part receives every action. */
export const userReducer = combineReducers({
  ovcProfile: ovcProfileReducer,
  flags: userFlagsReducer,
  settings: userSettingsReducer,
  orders: ordersReducer,
  address: addressReducer,
  tracking: userTrackingReducer,
  wishlist: wishlistReducer,
  dyUser: dyUserReducer,
  openRedemptions: openRedemptionsReducer,
  unusedRewards: unusedRewardsReducer,
}) as Reducer<UserState, Action>;

/** Every slice of the store under its key. */
export const rootReducer = combineReducers({
  appState: appStateReducer,
  user: userReducer,
  auth: authReducer,
  error: errorReducer,
  formCache: formCacheReducer,
  keptPayments: keptPaymentsReducer,
  categories: categoriesReducer,
  products: productsReducer,
  bag: bagReducer,
  search: searchReducer,
  savedSearches: savedSearchReducer,
  alert: alertReducer,
  ovcConfig: ovcConfigReducer,
}) as unknown as Reducer<RootState, Action>;
