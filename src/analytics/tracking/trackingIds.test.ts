import { getTallivoxTrackingIdFromScreen } from './trackingIds';
import type { ScreenContext } from './trackingIds';

const CART = 'PRODUCT_ADDED_TO_CART';
const UNCART = 'PRODUCT_REMOVED_FROM_CART';
const WISH = 'PRODUCT_ADDED_TO_WISHLIST';
const UNWISH = 'PRODUCT_REMOVED_FROM_WISHLIST';

/** Ids in the order of the events above. */
test.each<[ScreenContext, (number | undefined)[]]>([
  [{ currentRoute: 'ProductDetailsScreen' }, [598, 131, 2062, 2063]],
  [{ currentRoute: 'ProductListingsScreen', productTileScreenContext: 'Cart' }, [2088, 131, 2064, 2065]],
  [{ currentRoute: 'FavoritesScreen' }, [146, 131, 35, 143]],
  [{ currentRoute: 'SearchResultsScreen' }, [undefined, 131, 35, undefined]],
  [{ editableProductListScreenContext: 'CartScreen' }, [undefined, 131, 130, undefined]],
  [
    { currentRoute: 'HomeScreen', productTileScreenContext: 'Recently Viewed' },
    [undefined, 131, 35, undefined],
  ],
  [{ currentRoute: 'HomeScreen' }, [undefined, undefined, undefined, undefined]],
  [{ currentRoute: '' }, [undefined, undefined, undefined, undefined]],
  [{}, [undefined, undefined, undefined, undefined]],
])('what is done at %j', (context, ids) => {
  const found = ([CART, UNCART, WISH, UNWISH] as const).map(type =>
    getTallivoxTrackingIdFromScreen(type, context),
  );
  expect(found).toEqual(ids);
  expect(getTallivoxTrackingIdFromScreen('LOGIN', context)).toBeUndefined();
});
