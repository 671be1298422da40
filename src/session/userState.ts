import type { UserAddressState } from './addresses/reducer';
import type { UserFlags } from './flags/reducer';
import type { OrdersState } from './orders/reducer';
import type { OvcProfileState } from './profile/reducer';
import type { UserSettings } from './settings/reducer';
import type { UserTrackingState } from './tracking/reducer';

/**
 * Everything the app knows of the current shopper. Features that keep something per shopper add their
 * part as they do with `RootState`.
 */
export interface UserState {
  ovcProfile: OvcProfileState;
  flags: UserFlags;
  settings: UserSettings;
  orders: OrdersState;
  address: UserAddressState;
  tracking: UserTrackingState;
}

declare module '@/store/rootState' {
  interface RootState {
    user: UserState;
  }
}
