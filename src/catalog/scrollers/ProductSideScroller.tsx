import { useCallback } from 'react';
import type { ListRenderItem } from 'react-native';

import { productTile } from '@/elementIds';

import { getProductId, productKeyExtractor } from '../model/identity';
import { ProductTile } from '../tile/ProductTile';
import type { TileProduct } from '../tile/ProductTile';
import { bigTiles, SideScroller } from './SideScroller';
import type { SideScrollerProps } from './SideScroller';

export type ProductSideScrollerProps<Product extends TileProduct> = Omit<
  SideScrollerProps<Product>,
  'renderItem'
>;

/** A row of big product tiles. */
export function ProductSideScroller<Product extends TileProduct>({
  testID,
  style,
  ...rest
}: ProductSideScrollerProps<Product>) {
  const renderItem: ListRenderItem<Product> = useCallback(
    ({ item, index }) => (
      <ProductTile
        product={item}
        size="BIG"
        testID={
          testID
            ? productTile.withinScroller({ scrollerTestID: testID, productIndex: index })
            : productTile.PRODUCT_ID(getProductId(item))
        }
      />
    ),
    [testID],
  );
  return (
    <SideScroller
      keyExtractor={productKeyExtractor}
      renderItem={renderItem}
      style={[bigTiles, style]}
      testID={testID}
      {...rest}
    />
  );
}
