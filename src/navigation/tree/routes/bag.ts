import { HomeTabLogo } from '@/navigation/header/HomeTabLogo';
import { defaultHeaderRight } from '@/navigation/header/NavRight';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type BagRoutes = {
  CartScreen: undefined;
};

export const bagRoutes: RootStackTable<BagRoutes> = {
  CartScreen: {
    screen: lazyScreen(async () => (await import('@/bag/cartScreen/CartScreen')).CartScreen),
    options: () => ({
      headerTitle: HomeTabLogo,
      headerRight: defaultHeaderRight,
    }),
  },
};
