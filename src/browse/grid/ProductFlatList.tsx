import { useCallback } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProductTileContext, useProductListScreenContext } from '@/catalog/contexts';
import type { Product } from '@/catalog/model/types';
import { ProductTile, styles as tileStyles } from '@/catalog/tile/ProductTile';
import type { TileProduct } from '@/catalog/tile/ProductTile';
import { useRoomAtEnd } from '@/components/atoms/PageEnd';
import { productTile } from '@/elementIds';
import { GridList } from '@/platform/gridList';
import type { GridListProps } from '@/platform/gridList/types';
import { WIDTH } from '@/styles/dimensions';

import { keyExtractor } from '../listing/queryProductListings';

const NUM_COLUMNS = 2;
const TILES_AT_FIRST = 10;

/** How early the next page is fetched, in multiples of the list's height. */
const END_THRESHOLD = 1.5;

type Place<Item> = { item: Item; index: number };

interface ProductFlatListProps<Item extends Product> extends Partial<
  Omit<GridListProps<Item>, 'data' | 'numColumns'>
> {
  data: readonly Item[];
}

/** The tile that a grid renders by default. */
export const renderProductTile = ({ item, index }: Place<Product>): ReactElement => (
  <ProductTile product={item as TileProduct} testID={productTile.withIndex(index)} />
);

/** Products in two columns. */
export function ProductFlatList<Item extends Product>({
  data,
  renderItem = renderProductTile,
  scrollEnabled = true,
  contentContainerStyle,
  ...rest
}: ProductFlatListProps<Item>) {
  const listContext = useProductListScreenContext();
  const roomAtEnd = useRoomAtEnd();
  const lastAlone = data.length % NUM_COLUMNS === 1 ? data.length - 1 : -1;
  const renderPlaced = useCallback(
    ({ item, index }: Place<Item>) =>
      index === lastAlone ? (
        <View style={styles.alone}>{renderItem({ item, index })}</View>
      ) : (
        renderItem({ item, index })
      ),
    [renderItem, lastAlone],
  );

  return (
    <ProductTileContext value={listContext ?? 'Listing'}>
      <GridList
        columnWrapperStyle={styles.row}
        contentContainerStyle={[
          data.length === 0 ? styles.empty : scrollEnabled && { paddingBottom: roomAtEnd },
          contentContainerStyle,
        ]}
        initialNumToRender={TILES_AT_FIRST}
        keyExtractor={keyExtractor}
        onEndReachedThreshold={END_THRESHOLD}
        {...rest}
        data={data}
        numColumns={NUM_COLUMNS}
        renderItem={renderPlaced}
        scrollEnabled={scrollEnabled}
      />
    </ProductTileContext>
  );
}

/** What a row leaves free, beside and between its tiles. */
const GAP = (WIDTH - NUM_COLUMNS * tileStyles.normal.width) / (NUM_COLUMNS + 1);

const styles = StyleSheet.create({
  alone: { alignItems: 'flex-start', flexGrow: 1, paddingLeft: GAP },
  /** What stands in for the products fills the list. */
  empty: { flexGrow: 1 },
  row: { justifyContent: 'space-evenly', paddingVertical: 10 },
});
