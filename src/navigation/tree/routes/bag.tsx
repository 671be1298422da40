import { HomeTabLogo } from '@/components/molecules/header/HomeTabLogo';
import { defaultHeaderRight } from '@/components/molecules/header/NavRight';
import { cartTexts } from '@/localization/texts/cartTexts';

import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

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
    screen: standIn,
    options: () => ({
      title: cartTexts.headerTitle,
      headerTitle: () => <HomeTabLogo />,
      headerRight: defaultHeaderRight,
    }),
  },
};
