import { ProductTileContext } from '@/catalog/contexts';
import type { ProductDetails } from '@/catalog/model/types';
import { useRecentlyViewedProducts } from '@/catalog/viewHistory/hooks';
import { MKContainer } from '@/components/atoms/MKContainer';

import { ProductFlatList, renderProductTile } from '../grid/ProductFlatList';

const renderViewedProduct = (place: { item: ProductDetails; index: number }) => (
  <ProductTileContext value="Recently Viewed">{renderProductTile(place)}</ProductTileContext>
);

/** Everything that the shopper has looked at, the latest first. */
export const RecentlyViewedProductListScreen = () => (
  <MKContainer>
    <ProductFlatList data={useRecentlyViewedProducts()} renderItem={renderViewedProduct} />
  </MKContainer>
);
