import type { EventType } from './vocabulary';

/** What names an action to the tracking service, by where it was done. */
export const TallivoxEventTrackingIds = {
  PRODUCT_ADDED_TO_CART: {
    add_to_bag_from_pdp: 598,
    add_to_bag_from_plp: 2088,
    add_to_bag_from_wishlist: 146,
  },
  PRODUCT_REMOVED_FROM_CART: { remove_from_bag: 131 },
  PRODUCT_ADDED_TO_WISHLIST: {
    add_to_wishlist_from_pdp: 2062,
    add_to_wishlist_from_plp: 2064,
    add_to_wishlsit_from_bag: 130,
    click_on_add_to_wishlist: 35,
  },
  PRODUCT_REMOVED_FROM_WISHLIST: {
    remove_from_wishlist_from_pdp: 2063,
    remove_from_wishlist_from_plp: 2065,
    remove_from_wishlist_from_wishlist: 143,
  },
} as const;

/** Where something was done: the focused route, and the screens that host the tile or the list. */
export type ScreenContext = {
  currentRoute?: string;
  productTileScreenContext?: string;
  productListScreenContext?: string;
  editableProductListScreenContext?: string;
};

const {
  PRODUCT_ADDED_TO_CART,
  PRODUCT_REMOVED_FROM_CART,
  PRODUCT_ADDED_TO_WISHLIST,
  PRODUCT_REMOVED_FROM_WISHLIST,
} = TallivoxEventTrackingIds;

type IdsByScreen = { [screen: string]: number | undefined; anywhereElse?: number };

const IDS_BY_SCREEN: Partial<Record<EventType, IdsByScreen>> = {
  PRODUCT_ADDED_TO_CART: {
    ProductDetailsScreen: PRODUCT_ADDED_TO_CART.add_to_bag_from_pdp,
    ProductListingsScreen: PRODUCT_ADDED_TO_CART.add_to_bag_from_plp,
    FavoritesScreen: PRODUCT_ADDED_TO_CART.add_to_bag_from_wishlist,
  },
  PRODUCT_REMOVED_FROM_CART: { anywhereElse: PRODUCT_REMOVED_FROM_CART.remove_from_bag },
  PRODUCT_ADDED_TO_WISHLIST: {
    ProductDetailsScreen: PRODUCT_ADDED_TO_WISHLIST.add_to_wishlist_from_pdp,
    ProductListingsScreen: PRODUCT_ADDED_TO_WISHLIST.add_to_wishlist_from_plp,
    CartScreen: PRODUCT_ADDED_TO_WISHLIST.add_to_wishlsit_from_bag,
    anywhereElse: PRODUCT_ADDED_TO_WISHLIST.click_on_add_to_wishlist,
  },
  PRODUCT_REMOVED_FROM_WISHLIST: {
    ProductDetailsScreen: PRODUCT_REMOVED_FROM_WISHLIST.remove_from_wishlist_from_pdp,
    ProductListingsScreen: PRODUCT_REMOVED_FROM_WISHLIST.remove_from_wishlist_from_plp,
    FavoritesScreen: PRODUCT_REMOVED_FROM_WISHLIST.remove_from_wishlist_from_wishlist,
  },
};

/** The home tab's tiles and lists tell more of the place than its route does. */
const getScreenFromScreenContext = (context: ScreenContext): string | undefined =>
  context.currentRoute !== undefined && context.currentRoute !== 'HomeScreen'
    ? context.currentRoute
    : (context.productTileScreenContext ??
      context.productListScreenContext ??
      context.editableProductListScreenContext);

/** Nothing where the service has no name for the action. */
export function getTallivoxTrackingIdFromScreen(
  eventType: EventType,
  context: ScreenContext,
): number | undefined {
  const screen = getScreenFromScreenContext(context);
  const ids = IDS_BY_SCREEN[eventType];
  return screen && ids ? (ids[screen] ?? ids.anywhereElse) : undefined;
}
