import type { ComponentType } from 'react';

import { FavoritesScreen as Favorites } from '@/bag/favorites/FavoritesScreen';
import { CheckoutProvider } from '@/checkout/classic/state/CheckoutProvider';
import { ApplyPromoCodeScreen as ApplyPromoCode } from '@/checkout/classic/totals/ApplyPromoCodeScreen';
import { checkoutShape } from '@/checkout/services/order';
import { LoyaltyNewsletterSignup as Newsletter } from '@/loyalty/modals/LoyaltyNewsletterSignup';
import { LoyaltyWelcomeScreen as Welcome } from '@/loyalty/welcome/LoyaltyWelcomeScreen';
import { ForceUpdateScreen as ForceUpdate } from '@/providers/updates/ForceUpdateScreen';
import { createImageUrlFromSource } from '@/storefront/content/readers';
import type { ShopSection } from '@/storefront/shop/shopLayouts';
import { ShopSubcategoryScreen as ShopSubcategory } from '@/storefront/shop/ShopSubcategoryScreen';
import { ShopTabColumnListScreen as ShopTabColumnList } from '@/storefront/shop/ShopTabColumnListScreen';

import { defaultCheckoutState, mockReviewOrderData } from '../fixtures/reviewedOrder';
import { mockShippingCheckoutData } from '../fixtures/shippingOrders';
import { OpenWindow } from '../modals/OpenWindow';
import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import type { StoryRouteConfig } from '../navigation/makeStoryWithNavigation';
import * as routes from '../navigation/routes';
import { WithFilledBag } from './WithFilledBag';

export default { title: 'Screens' };

/** Provides the checkout that the steps of the classic checkout read, optionally with an order. */
function inCheckout(Steps: ComponentType, order?: unknown) {
  const state = order ? { ...defaultCheckoutState, checkoutData: checkoutShape(order) } : undefined;
  return () => (
    <CheckoutProvider storybookInitialState={state}>
      <Steps />
    </CheckoutProvider>
  );
}

/** The first step creates an order from the bag. */
function inCheckoutOfBag(Steps: ComponentType) {
  const Checkout = inCheckout(Steps);
  return () => (
    <WithFilledBag>
      <Checkout />
    </WithFilledBag>
  );
}

export const AccountScreen = makeStoryWithNavigation(
  [
    routes.AccountScreenStoryConfig,
    routes.EditAccountScreenStoryConfig,
    routes.WebViewScreenStoryConfig,
    routes.MyOrdersScreenStoryConfig,
    routes.OrderDetailsScreenStoryConfig,
  ],
  true,
);

export const ApplyPromoCodeScreen = inCheckout(
  makeStoryWithNavigation([
    {
      name: 'ApplyPromoCodeScreen',
      component: ApplyPromoCode,
      options: { title: 'Promo Code & Orbisk Points' },
    },
  ]),
);

export const CartScreen = makeStoryWithNavigation(
  [
    routes.CartScreenStoryConfig,
    routes.ProductDetailsScreenStoryConfig(routes.SAMPLE_PRODUCTS.OVC_SHORTS),
    routes.CheckoutStackNavigatorStoryConfig,
  ],
  true,
);

export const CNCheckoutFormScreen = inCheckoutOfBag(
  makeStoryWithNavigation(
    [
      routes.CNCheckoutFormScreenStoryConfig,
      routes.ShippingOptionsScreenStoryConfig,
      routes.LocaleSelectionScreenStoryConfig,
    ],
    true,
  ),
);

export const CollectionScreen = makeStoryWithNavigation([routes.CollectionScreenStoryConfig], true);

export const CreateAccountScreen = makeStoryWithNavigation([routes.CreateAccountScreenStoryConfig], true);

export const DomesticCheckoutFormScreen = inCheckoutOfBag(
  makeStoryWithNavigation(
    [
      routes.DomesticCheckoutFormScreenStoryConfig,
      routes.ShippingOptionsScreenStoryConfig,
      routes.ReviewOrderScreenStoryConfig,
    ],
    true,
  ),
);

export const EditAccountScreen = makeStoryWithNavigation(
  [routes.AccountScreenStoryConfig, routes.WebViewScreenStoryConfig, routes.EditAccountScreenStoryConfig],
  true,
);

export const FavoritesScreen = makeStoryWithNavigation([
  { name: 'FavoritesScreen', component: Favorites },
  routes.SearchResultsScreenStoryConfig,
  routes.ProductListingsScreenStoryConfig,
]);

export const ForceUpdateScreen = () => <ForceUpdate />;

export const HomeScreen = makeStoryWithNavigation(
  [routes.HomeScreenStoryConfig, routes.WebViewScreenStoryConfig],
  true,
);

export const LocaleSelectionScreen = makeStoryWithNavigation([routes.LocaleSelectionScreenStoryConfig], true);

const NewsletterSignup = () => (
  <OpenWindow>
    {(isVisible, close) => (
      <Newsletter onRequestClose={close} recordActionAndRefetch={() => {}} visible={isVisible} />
    )}
  </OpenWindow>
);

export const LoyaltyNewsletterSignup = makeStoryWithNavigation(
  [
    {
      name: 'LoyaltyNewsletterSignup',
      component: NewsletterSignup,
      options: { title: 'Newsletter Signup' },
    },
  ],
  false,
  true,
);

export const LoyaltyRewardHistoryScreen = makeStoryWithNavigation([routes.RewardHistoryScreenConfig], true);

const LoyaltyWelcomeScreenConfig: StoryRouteConfig = {
  name: 'LoyaltyWelcomeScreen',
  component: Welcome,
  options: { title: 'Welcome to Orbisk' },
};

export const LoyaltyWelcomeScreen = makeStoryWithNavigation([LoyaltyWelcomeScreenConfig], true);

export const MyOrdersScreen = makeStoryWithNavigation(
  [routes.MyOrdersScreenStoryConfig, routes.WebViewScreenStoryConfig, routes.OrderDetailsScreenStoryConfig],
  true,
);

export const OrderConfirmationScreen = inCheckout(
  makeStoryWithNavigation(
    [
      routes.OrderConfirmationScreenStoryConfig,
      routes.AccountScreenStoryConfig,
      routes.MyOrdersScreenStoryConfig,
      routes.WebViewScreenStoryConfig,
      routes.OrderDetailsScreenStoryConfig,
      routes.CreateAccountScreenStoryConfig,
      routes.HomeScreenStoryConfig,
    ],
    true,
  ),
);

export const ReviewOrderScreen = inCheckout(
  makeStoryWithNavigation([routes.ReviewOrderScreenStoryConfig], true),
  mockReviewOrderData,
);

export const SearchResultsScreen = makeStoryWithNavigation([routes.SearchResultsScreenStoryConfig], true);

export const ShippingOptionsScreen = inCheckout(
  makeStoryWithNavigation([routes.ShippingOptionsScreenStoryConfig], true),
  mockShippingCheckoutData,
);

export const ShopSubcategoryScreen = makeStoryWithNavigation(
  [
    {
      name: 'ShopSubcategoryScreen',
      component: ShopSubcategory,
      initialParams: { parentCategoryId: 139497 },
    },
  ],
  true,
);

const TILE: ShopSection['data'][number] = {
  label: 'Adidas',
  image: {
    source: createImageUrlFromSource('/media/content/tile-court_800.webp'),
    aspectRatio: 0.75,
    alt: '',
  },
  listingType: 'category',
  listingId: 1,
  slug: '',
  curatedSelectionUrl: '',
};

export const ShopTabColumnListScreen = makeStoryWithNavigation([
  {
    name: 'ShopTabColumnListScreen',
    component: ShopTabColumnList,
    initialParams: { sections: [{ title: 'Categories', data: [TILE, TILE, TILE, TILE] }] },
  },
  routes.SearchResultsScreenStoryConfig,
  routes.ProductListingsScreenStoryConfig,
]);

export const SizeGuideScreen = makeStoryWithNavigation([
  routes.SizeGuideScreenStoryConfig(routes.SAMPLE_PRODUCTS.SHOES),
]);
