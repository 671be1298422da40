import { createContext, useContext } from 'react';

/**
 * The screen that contains a product component. It determines whether there are hearts, add buttons and edit actions,
 * and names the place in analytics. Undefined outside a provider.
 */
type ProductListContextValue =
  | 'ProductListingsScreen'
  | 'SearchResultsScreen'
  | 'FavoritesScreen'
  | 'CollectionScreen'
  | 'PDP Recommendations';

export type ProductTileContextValue =
  | ProductListContextValue
  | 'HomeScreen'
  | 'Cart Recommendations'
  | 'Recently Viewed'
  /** A wishlist whose tiles offer a size and an add button. */
  | 'Wishlist'
  | 'CartWishlist'
  | 'ProductDetailsScreen'
  | 'Listing';

export type EditableProductListContextValue =
  | 'CartScreen'
  | 'ProductDetailsScreen'
  | 'ReviewOrderScreen'
  | 'CNReviewOrderScreen'
  | 'OrderConfirmationScreen'
  | 'OrderDetailsScreen';

export const ProductTileContext = createContext<ProductTileContextValue | undefined>(undefined);
export const ProductListContext = createContext<ProductListContextValue | undefined>(undefined);
export const EditableProductListContext = createContext<EditableProductListContextValue | undefined>(
  undefined,
);
/** The currency of the order whose products are shown. It may be that of another region. */
export const PaidCurrencyContext = createContext<string | undefined>(undefined);

export const useProductTileScreenContext = () => useContext(ProductTileContext);
export const useProductListScreenContext = () => useContext(ProductListContext);
export const useEditableProductListScreenContext = () => useContext(EditableProductListContext);
