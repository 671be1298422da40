import { HomeTabLogo } from '@/navigation/header/HomeTabLogo';
import { defaultHeaderRight } from '@/navigation/header/NavRight';

import { lazyScreen } from '../../lazyScreen';
import type { RootStackTable } from '../../routeTable';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    CartScreen: undefined;
  }
  interface HomeTabRoutes {
    FavoritesScreen: { shouldFocusWishlist?: boolean } | undefined;
  }
}

export const bagRoutes: RootStackTable<'CartScreen'> = {
  CartScreen: {
    screen: lazyScreen(async () => (await import('@/bag/cartScreen/CartScreen')).CartScreen),
    options: () => ({
      headerTitle: () => <HomeTabLogo />,
      headerRight: defaultHeaderRight,
    }),
  },
};

export const favoritesScreen = lazyScreen(
  async () => (await import('@/bag/favorites/FavoritesScreen')).FavoritesScreen,
);
