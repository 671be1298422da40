import type { IconName } from '@/assets/icons';
import { homeTab } from '@/storefront/home/prepareHome';

import { lazyScreen } from '../lazyScreen';
import type { LazyScreen } from '../lazyScreen';

export type HomeTabParams = {
  HomeScreen: { scrollToTop?: boolean } | undefined;
  ShopScreen: undefined;
  FavoritesScreen: { shouldFocusWishlist?: boolean } | undefined;
  AccountScreen: { showLoginModal?: boolean; flashBannerProps?: { text: string } } | undefined;
};

type HomeTab = { screen: LazyScreen; icon: IconName; focusedIcon: IconName };

/** In the order in which they stand in the bar. */
export const homeTabRoutes: Record<keyof HomeTabParams, HomeTab> = {
  HomeScreen: {
    screen: homeTab,
    icon: 'tabNavHome',
    focusedIcon: 'tabNavHomeFilled',
  },
  ShopScreen: {
    screen: lazyScreen(async () => (await import('@/storefront/shop/ShopTabs')).ShopTabs),
    icon: 'tabNavShoe',
    focusedIcon: 'tabNavShoeFilled',
  },
  FavoritesScreen: {
    screen: lazyScreen(async () => (await import('@/bag/favorites/FavoritesScreen')).FavoritesScreen),
    icon: 'heartEmpty',
    focusedIcon: 'heartFilled',
  },
  AccountScreen: {
    screen: lazyScreen(async () => (await import('@/account/accountTab/AccountScreen')).AccountScreen),
    icon: 'tabNavAccount',
    focusedIcon: 'tabNavAccountFilled',
  },
};

/** Where the main stack and the tabs begin. */
export const INITIAL_SCREENS = { Root: 'AuthLandingScreen', HomeTabs: 'HomeScreen' } as const;
