import { HomeTabLogo } from '@/navigation/header/HomeTabLogo';
import { secondaryHeaderLeft } from '@/navigation/header/NavLeft';
import { defaultHeaderRight } from '@/navigation/header/NavRight';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type StorefrontRoutes = {
  /** `url` is a curated selection's code. */
  CollectionScreen: { url: string };
  ShopSubcategoryScreen: { parentCategoryId: number };
};

export const storefrontRoutes: RootStackTable<StorefrontRoutes> = {
  CollectionScreen: {
    screen: lazyScreen(
      async () => (await import('@/storefront/collection/CollectionScreen')).CollectionScreen,
    ),
    needsParams: true,
    options: () => ({
      headerTitle: HomeTabLogo,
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
