import { HomeTabLogo } from '@/navigation/header/HomeTabLogo';
import { secondaryHeaderLeft } from '@/navigation/header/NavLeft';
import { defaultHeaderRight } from '@/navigation/header/NavRight';

import { lazyScreen } from '../../lazyScreen';
import type { RootStackTable } from '../../routeTable';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    /** `url` is a curated selection's code. */
    CollectionScreen: { url: string };
    ShopSubcategoryScreen: { parentCategoryId: number };
  }
  interface HomeTabRoutes {
    HomeScreen: { scrollToTop?: boolean } | undefined;
    ShopScreen: undefined;
  }
}

export const storefrontRoutes: RootStackTable<'CollectionScreen' | 'ShopSubcategoryScreen'> = {
  CollectionScreen: {
    screen: lazyScreen(
      async () => (await import('@/storefront/collection/CollectionScreen')).CollectionScreen,
    ),
    needsParams: true,
    options: () => ({
      headerTitle: () => <HomeTabLogo />,
      headerRight: defaultHeaderRight,
      headerLeft: secondaryHeaderLeft,
    }),
  },
  ShopSubcategoryScreen: {
    screen: lazyScreen(
      async () => (await import('@/storefront/shop/ShopSubcategoryScreen')).ShopSubcategoryScreen,
    ),
    needsParams: true,
  },
};

export const homeScreen = lazyScreen(async () => (await import('@/storefront/home/HomeScreen')).HomeScreen);
export const shopScreen = lazyScreen(async () => (await import('@/storefront/shop/ShopTabs')).ShopTabs);
