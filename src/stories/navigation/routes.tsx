import type { StackNavigationOptions } from '@react-navigation/stack';

import { AccountScreen } from '@/account/accountTab/AccountScreen';
import { CreateAccountScreen } from '@/account/createAccount/CreateAccountScreen';
import { EditAccountScreen } from '@/account/editAccount/EditAccountScreen';
import { LocaleSelectionScreen } from '@/account/locale/LocaleSelectionScreen';
import { MyOrdersScreen } from '@/account/orders/MyOrdersScreen';
import { OrderDetailsScreen } from '@/account/orders/OrderDetailsScreen';
import { CartScreen } from '@/bag/cartScreen/CartScreen';
import { SearchResultsScreen } from '@/browse/search/results/SearchResultsScreen';
import { ProductListingsScreen } from '@/browse/screens/ProductListingsScreen';
import { ProductDetailsScreen } from '@/catalog/productPage/ProductDetailsScreen';
import { SizeGuideScreen } from '@/catalog/sizeGuide/SizeGuideScreen';
import { CNCheckoutFormScreen } from '@/checkout/classic/addressForms/china/CNCheckoutFormScreen';
import { DomesticCheckoutFormScreen } from '@/checkout/classic/addressForms/domestic/DomesticCheckoutFormScreen';
import { CheckoutStackNavigator } from '@/checkout/classic/CheckoutStackNavigator';
import { OrderConfirmationScreen } from '@/checkout/classic/confirmation/OrderConfirmationScreen';
import { CNReviewOrderScreen } from '@/checkout/classic/review/CNReviewOrderScreen';
import { ReviewOrderScreen } from '@/checkout/classic/review/ReviewOrderScreen';
import { ShippingOptionsScreen } from '@/checkout/classic/shipping/ShippingOptionsScreen';
import { checkoutShape } from '@/checkout/services/order';
import { wordToTitleCase } from '@/localization/format/names';
import { accountScreenTexts } from '@/localization/texts/accountScreenTexts';
import { cartTexts } from '@/localization/texts/cartTexts';
import { cnCheckoutFormTexts } from '@/localization/texts/cnCheckoutFormTexts';
import { cnReviewOrderTexts } from '@/localization/texts/cnReviewOrderTexts';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { localeTexts } from '@/localization/texts/localeTexts';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { searchSortFilterTexts } from '@/localization/texts/searchSortFilterTexts';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { sizeGuideTexts } from '@/localization/texts/sizeGuideTexts';
import { LoyaltyRewardHistoryScreen } from '@/loyalty/history/LoyaltyRewardHistoryScreen';
import { makeNavRightContainer, NavRight } from '@/navigation/header/NavRight';
import { OrderLookup } from '@/navigation/header/OrderLookup';
import { WebViewScreen } from '@/navigation/webView/WebViewScreen';
import { IOS } from '@/platform/device';
import { CollectionScreen } from '@/storefront/collection/CollectionScreen';
import { HomeScreen } from '@/storefront/home/HomeScreen';

import { mockRewardHistory } from '../fixtures/loyalty';
import { initialParams } from '../fixtures/reviewRoute';
import { guestOrder } from '../fixtures/shippingOrders';
import type { StoryRouteConfig } from './makeStoryWithNavigation';

/** Products that each show a special case. */
export enum SAMPLE_PRODUCTS {
  T_SHIRT = 15005254,
  SHOES = 15401351,
  OVC_SHORTS = 12135627,
  SOCKS = 14490449,
  PRODUCT_BADGE = 16594954,
}

export const CartScreenStoryConfig: StoryRouteConfig = {
  name: 'CartScreen',
  component: CartScreen,
  options: { title: cartTexts.headerTitle },
};

export const EditAccountScreenStoryConfig: StoryRouteConfig = {
  name: 'EditAccountScreen',
  component: EditAccountScreen,
  options: { title: accountScreenTexts.navTitleEdit },
};

/** Without an id, the screen that opens it passes one. */
export const ProductDetailsScreenStoryConfig = (productId?: number): StoryRouteConfig => ({
  name: 'ProductDetailsScreen',
  component: ProductDetailsScreen,
  initialParams: { productId },
});

export const SizeGuideScreenStoryConfig = (productId: number): StoryRouteConfig => ({
  name: 'SizeGuideScreen',
  component: SizeGuideScreen,
  initialParams: { productId },
  options: { title: sizeGuideTexts.navTitle },
});

export const LocaleSelectionScreenStoryConfig: StoryRouteConfig = {
  name: 'LocaleSelectionScreen',
  component: LocaleSelectionScreen,
  options: { title: localeTexts.navTitle },
};

const listHeader: StackNavigationOptions = {
  headerRight: makeNavRightContainer({ children: <NavRight /> }),
  gestureEnabled: IOS,
};

export const ProductListingsScreenStoryConfig: StoryRouteConfig = {
  name: 'ProductListingsScreen',
  component: ProductListingsScreen,
  initialParams: { categoryId: 139624, categoryName: 'Men' },
  options: { ...listHeader, title: 'Men' },
};

export const ProductListingsScreenStoryConfigWithSubCat: StoryRouteConfig = {
  ...ProductListingsScreenStoryConfig,
  initialParams: {
    categoryName: 'Men',
    childrenCategories: [
      { id: 139497, name: 'Men' },
      { id: 139498, name: 'Shoes' },
      { id: 139499, name: 'Jordan' },
      { id: 139500, name: 'Air Jordan 1' },
      { id: 139501, name: 'Air Jordan 2' },
      { id: 139502, name: 'Air Jordan 3' },
      { id: 139503, name: 'Air Jordan 4' },
      { id: 139504, name: 'Air Jordan 5' },
      { id: 139505, name: 'Air Jordan 6' },
    ],
    startingIndex: 3,
  },
};

export const AccountScreenStoryConfig: StoryRouteConfig = {
  name: 'AccountScreen',
  component: AccountScreen,
  options: { title: '' },
};

export const WebViewScreenStoryConfig: StoryRouteConfig = {
  name: 'WebViewScreen',
  component: WebViewScreen,
  options: ({ route }) => ({ title: String(route.params?.label ?? 'No Title Provided') }),
};

export const MyOrdersScreenStoryConfig: StoryRouteConfig = {
  name: 'MyOrdersScreen',
  component: MyOrdersScreen,
  options: {
    headerTitle: myOrdersTexts.headerTitle,
    headerRight: makeNavRightContainer({ children: <OrderLookup /> }),
  },
};

export const OrderDetailsScreenStoryConfig: StoryRouteConfig = {
  name: 'OrderDetailsScreen',
  component: OrderDetailsScreen,
  options: ({ route }) => ({ title: `${wordToTitleCase(myOrdersTexts.orderNum)}${route.params?.orderId}` }),
};

export const SearchResultsScreenStoryConfig: StoryRouteConfig = {
  name: 'SearchResultsScreen',
  component: SearchResultsScreen,
  initialParams: { searchKeyword: 'shoes' },
  options: { ...listHeader, title: searchSortFilterTexts.navTitle },
};

export const CreateAccountScreenStoryConfig: StoryRouteConfig = {
  name: 'CreateAccountScreen',
  component: CreateAccountScreen,
  initialParams: {},
};

export const HomeScreenStoryConfig: StoryRouteConfig = {
  name: 'HomeScreen',
  component: HomeScreen,
  options: { headerLeft: () => null },
};

export const CollectionScreenStoryConfig: StoryRouteConfig = {
  name: 'CollectionScreen',
  component: CollectionScreen,
  initialParams: { url: 'court-season' },
  options: { title: '' },
};

export const RewardHistoryScreenConfig: StoryRouteConfig = {
  name: 'RewardHistoryScreen',
  component: LoyaltyRewardHistoryScreen,
  initialParams: { historyItems: mockRewardHistory },
  options: { title: 'Reward History' },
};

/** The steps of the classic checkout. They need a `CheckoutProvider`, from which all but the last read their order. */

export const CheckoutStackNavigatorStoryConfig: StoryRouteConfig = {
  name: 'CheckoutStackNavigator',
  component: CheckoutStackNavigator,
  options: { headerShown: false },
};

export const CNCheckoutFormScreenStoryConfig: StoryRouteConfig = {
  name: 'CNCheckoutFormScreen',
  component: CNCheckoutFormScreen,
  options: { title: cnCheckoutFormTexts.navTitle },
};

export const DomesticCheckoutFormScreenStoryConfig: StoryRouteConfig = {
  name: 'DomesticCheckoutFormScreen',
  component: DomesticCheckoutFormScreen,
  options: { title: domesticCheckoutFormTexts.navTitle },
};

export const ShippingOptionsScreenStoryConfig: StoryRouteConfig = {
  name: 'ShippingOptionsScreen',
  component: ShippingOptionsScreen,
  initialParams: { patchedCheckout: guestOrder },
  options: { title: shippingOptionsTexts.navTitle },
};

export const ReviewOrderScreenStoryNavConfig: StoryRouteConfig = {
  name: 'ReviewOrderScreen',
  component: ReviewOrderScreen,
  options: { title: reviewOrderTexts.navTitle },
};

export const ReviewOrderScreenStoryConfig: StoryRouteConfig = {
  ...ReviewOrderScreenStoryNavConfig,
  initialParams,
};

export const CNReviewOrderScreenStoryNavConfig: StoryRouteConfig = {
  name: 'CNReviewOrderScreen',
  component: CNReviewOrderScreen,
  options: { title: cnReviewOrderTexts.navTitle },
};

export const OrderConfirmationScreenStoryConfig: StoryRouteConfig = {
  name: 'OrderConfirmationScreen',
  component: OrderConfirmationScreen,
  initialParams: {
    patchedCheckout: checkoutShape(initialParams.patchedCheckout),
    email: initialParams.email,
    paymentInstrument: initialParams.selectedPaymentInstrument,
  },
  options: () => ({ title: orderConfirmationTexts.navTitle }),
};
