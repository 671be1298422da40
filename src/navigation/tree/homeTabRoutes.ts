import type { IconName } from '@/assets/icons';

import type { HomeTabParams } from '../routeParams';
import { accountScreen } from './routes/account';
import { favoritesScreen } from './routes/bag';
import { homeScreen, shopScreen } from './routes/storefront';
import type { LazyScreen } from '../lazyScreen';

type HomeTab = { screen: LazyScreen; icon: IconName; focusedIcon: IconName };

/** In the order in which they stand in the bar. */
export const homeTabRoutes: Record<keyof HomeTabParams, HomeTab> = {
  HomeScreen: { screen: homeScreen, icon: 'tabNavHome', focusedIcon: 'tabNavHomeFilled' },
  ShopScreen: { screen: shopScreen, icon: 'tabNavShoe', focusedIcon: 'tabNavShoeFilled' },
  FavoritesScreen: { screen: favoritesScreen, icon: 'heartEmpty', focusedIcon: 'heartFilled' },
  AccountScreen: { screen: accountScreen, icon: 'tabNavAccount', focusedIcon: 'tabNavAccountFilled' },
};
