import { screenTypes } from './tracking/vocabulary';

/** Routes for which the platform's tracking has a screen type of its own. */
export const ovcAnalyticsRegisteredScreenTypes: Partial<Record<string, keyof typeof screenTypes>> = {
  ProductDetailsScreen: 'PRODUCT_DETAILS',
  HomeScreen: 'HOMEPAGE',
  FavoritesScreen: 'WISHLIST',
  AccountScreen: 'ACCOUNT',
  CartScreen: 'BAG',
  DomesticCheckoutFormScreen: 'CHECKOUT',
  ShippingOptionsScreen: 'CHECKOUT_SHIPPING',
  ReviewOrderScreen: 'CHECKOUT_REVIEW',
  OrderConfirmationScreen: 'ORDER_CONFIRMATION',
  CreateAccountScreen: 'REGISTER',
  SearchResultsScreen: 'SEARCH',
  ProductListingsScreen: 'PRODUCT_LISTING',
};

/** Routes that are reported under a name of this app. */
export const ovcAnalyticsNonRegisteredScreenTypes: Partial<Record<string, string>> = {
  ShopScreen: 'shop',
  AuthLandingScreen: 'auth-landing',
  AuthLocationScreen: 'auth-location',
  AuthPushNotifScreen: 'auth-push-notif',
  AuthTrackingScreen: 'auth-tracking',
  AuthAccountOptionsScreen: 'auth-account-options',
  CNCheckoutFormScreen: 'cn-checkout',
  CNReviewOrderScreen: 'cn-checkout-review',
  OrderDetailsScreen: 'order-details',
  WebViewScreen: 'webview',
  EditAccountScreen: 'edit-account',
  LocaleSelectionScreen: 'locale-selection',
  SizeGuideScreen: 'size-guide',
  MyOrdersScreen: 'my-orders',
  ShopSubcategoryScreen: 'shop-sub-category',
  ProductSetListingsScreen: 'product-set-listing',
  EditSavedSearchScreen: 'edit-saved-search',
};

export function getScreenType(route: string): string {
  const registered = ovcAnalyticsRegisteredScreenTypes[route];
  return registered
    ? screenTypes[registered]
    : (ovcAnalyticsNonRegisteredScreenTypes[route] ?? 'generic-screen');
}
