import { fraudPrevention } from '@/platform/fraudPrevention';
import { settings } from '@/platform/settings';

import { Integration } from './Integration';
import type { LoadData, TrackedEvent } from './types';
import { eventTypes, screenTypes } from './vocabulary';

const { BASE_URL } = settings;

type RiskifiedOptions = {
  shopName: string;
  /** The address that stands for an event or a screen, by its name. */
  eventsToLog: Record<string, string>;
  screensToLog: Record<string, string>;
};

export const riskifiedOptions: RiskifiedOptions = {
  shopName: settings.RISKIFIED_SHOP_DOMAIN,
  eventsToLog: {
    [eventTypes.PRODUCT_ADDED_TO_CART]: `${BASE_URL}/commerce_add/v1/bags`,
    [eventTypes.PRODUCT_REMOVED_FROM_CART]: `${BASE_URL}/commerce_remove/v1/bags`,
    [eventTypes.PRODUCT_ADDED_TO_WISHLIST]: `${BASE_URL}/commerce_add/v1/wishlist`,
    [eventTypes.PRODUCT_REMOVED_FROM_WISHLIST]: `${BASE_URL}/commerce_remove/v1/wishlist`,
  },
  screensToLog: {
    [screenTypes.HOMEPAGE]: `${BASE_URL}/HomeScreen`,
    [screenTypes.ACCOUNT]: `${BASE_URL}/AccountScreen`,
    [screenTypes.BAG]: `${BASE_URL}/CartScreen`,
    [screenTypes.CHECKOUT]: `${BASE_URL}/DomesticCheckoutFormScreen`,
    [screenTypes.COLLECTIONS]: `${BASE_URL}/CollectionScreen`,
    [screenTypes.PRODUCT_DETAILS]: `${BASE_URL}/ProductDetailsScreen`,
    [screenTypes.PRODUCT_LISTING]: `${BASE_URL}/ProductListingsScreen-ProductSetListingsScreen`,
    [screenTypes.WISHLIST]: `${BASE_URL}/FavoritesScreen`,
  },
};

/** Lets the fraud prevention service see the way to an order. */
export class Riskified extends Integration<RiskifiedOptions> {
  static shouldLoad = () => true;

  static createInstance(options: RiskifiedOptions, loadData: LoadData) {
    fraudPrevention.start(options.shopName, loadData.user.localId);
    return new Riskified(options, loadData);
  }

  track({ type, event }: TrackedEvent) {
    const { screensToLog, eventsToLog } = this.options;
    const url = (type === 'screen' ? screensToLog : eventsToLog)[event];
    if (url) fraudPrevention.logRequest(url);
  }
}
