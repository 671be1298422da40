import { withoutSecrets } from '@/utils/secrets';

import type { AnalyticsBase, AnalyticsService } from './types';

/** Adds the standard events, under the names by which the service knows them. */
export function withStandardEvents(base: AnalyticsBase): AnalyticsService {
  const service: AnalyticsBase = {
    ...base,
    logEvent: async (name, params) => base.logEvent(name, params && withoutSecrets(params)),
  };
  return {
    ...service,
    logAppOpen: () => service.logEvent('app_open'),
    logTutorialBegin: () => service.logEvent('tutorial_begin'),
    logTutorialComplete: () => service.logEvent('tutorial_complete'),
    logScreenView: params => service.logEvent('screen_view', params),
    logLogin: params => service.logEvent('login', params),
    logSignUp: params => service.logEvent('sign_up', params),
    logShare: params => service.logEvent('share', params),
    logSearch: params => service.logEvent('search', params),
    logViewSearchResults: params => service.logEvent('view_search_results', params),
    logViewItemList: params => service.logEvent('view_item_list', params),
    logViewItem: params => service.logEvent('view_item', params),
    logAddToWishlist: params => service.logEvent('add_to_wishlist', params),
    logAddToCart: params => service.logEvent('add_to_cart', params),
    logRemoveFromCart: params => service.logEvent('remove_from_cart', params),
    logBeginCheckout: params => service.logEvent('begin_checkout', params),
    logSetCheckoutOption: params => service.logEvent('set_checkout_option', params),
    logAddPaymentInfo: params => service.logEvent('add_payment_info', params),
    logPurchase: params => service.logEvent('purchase', params),
  };
}
