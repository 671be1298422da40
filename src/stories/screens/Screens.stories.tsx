import { FavoritesScreen as Favorites } from '@/bag/favorites/FavoritesScreen';
import { ForceUpdateScreen as ForceUpdate } from '@/providers/updates/ForceUpdateScreen';
import { createImageUrlFromSource } from '@/storefront/content/readers';
import type { ShopSection } from '@/storefront/shop/shopLayouts';
import { ShopSubcategoryScreen as ShopSubcategory } from '@/storefront/shop/ShopSubcategoryScreen';
import { ShopTabColumnListScreen as ShopTabColumnList } from '@/storefront/shop/ShopTabColumnListScreen';

import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import * as routes from '../navigation/routes';

export default { title: 'Screens' };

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

export const CartScreen = makeStoryWithNavigation(
  [
    routes.CartScreenStoryConfig,
    routes.ProductDetailsScreenStoryConfig(routes.SAMPLE_PRODUCTS.OVC_SHORTS),
    routes.CheckoutStackNavigatorStoryConfig,
  ],
  true,
);

export const CollectionScreen = makeStoryWithNavigation([routes.CollectionScreenStoryConfig], true);

export const CreateAccountScreen = makeStoryWithNavigation([routes.CreateAccountScreenStoryConfig], true);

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

export const SearchResultsScreen = makeStoryWithNavigation([routes.SearchResultsScreenStoryConfig], true);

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
