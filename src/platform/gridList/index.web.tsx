import { useState } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';

import { fill, GridRow } from './GridRow.web';
import { createRowHeights } from './rowHeights';
import type { RowHeights } from './rowHeights';
import type { GridListProps } from './types';
import { useRenderedRows } from './useRenderedRows.web';
import { PullIndicator } from '../refreshControl/PullIndicator.web';
import { usePullToRefresh } from '../refreshControl/usePullToRefresh.web';

const ITEMS_AT_FIRST = 10;
const END_THRESHOLD = 2;

const getIndex = (_: unknown, index: number) => String(index);

interface RowsProps<Item> extends GridListProps<Item> {
  heights: RowHeights;
  first: number;
  end: number;
}

function Rows<Item>({
  heights,
  first,
  end,
  data,
  numColumns,
  keyExtractor = getIndex,
  ...props
}: RowsProps<Item>) {
  const rows: ReactNode[] = [];
  for (let place = first; place < end; place += 1) {
    const index = place * numColumns;
    rows.push(
      <GridRow
        columnWrapperStyle={props.columnWrapperStyle}
        getKey={keyExtractor}
        heights={heights}
        index={index}
        isLast={index + numColumns >= data.length}
        ItemSeparatorComponent={props.ItemSeparatorComponent}
        items={data.slice(index, index + numColumns)}
        key={place}
        place={place}
        renderItem={props.renderItem}
      />,
    );
  }
  return rows;
}

/** A list with columns that renders only the rows around the visible ones. */
export const GridList = <Item,>({ scrollEnabled = true, ...props }: GridListProps<Item>) =>
  scrollEnabled ? <ScrollingGrid {...props} /> : <StillGrid {...props} />;

function ScrollingGrid<Item>(props: GridListProps<Item>) {
  const { data, numColumns, onEndReached, initialNumToRender = ITEMS_AT_FIRST } = props;
  const { scroller, start, heightBefore, heightAfter, ...rendered } = useRenderedRows({
    rowCount: Math.ceil(data.length / numColumns),
    rowsAtFirst: Math.ceil(initialNumToRender / numColumns),
    endThreshold: props.onEndReachedThreshold ?? END_THRESHOLD,
    onEndReached: onEndReached && (() => onEndReached({ distanceFromEnd: 0 })),
  });
  const indicator = usePullToRefresh({ scroller, onRefresh: props.onRefresh });
  return (
    <ScrollView
      contentContainerStyle={props.contentContainerStyle}
      ref={scroller as never}
      showsVerticalScrollIndicator={false}
      style={[styles.scrolling, props.style]}
      testID={props.testID}>
      <PullIndicator isRefreshing={props.refreshing} ref={indicator} />
      {fill(props.ListHeaderComponent)}
      {data.length === 0 && fill(props.ListEmptyComponent)}
      <View ref={start as never} style={{ height: heightBefore }} />
      <Rows {...props} {...rendered} />
      <View style={{ height: heightAfter }} />
      {fill(props.ListFooterComponent)}
    </ScrollView>
  );
}

/** For short lists that don't scroll themselves: renders all rows. */
function StillGrid<Item>(props: GridListProps<Item>) {
  const [heights] = useState(createRowHeights);
  const { data, numColumns } = props;
  return (
    <View style={[styles.still, props.style, props.contentContainerStyle]} testID={props.testID}>
      {fill(props.ListHeaderComponent)}
      {data.length === 0 && fill(props.ListEmptyComponent)}
      <Rows {...props} end={Math.ceil(data.length / numColumns)} first={0} heights={heights} />
      {fill(props.ListFooterComponent)}
    </View>
  );
}

const styles = StyleSheet.create({
  /** CSS containment, so that a new row doesn't cause a layout of the whole page. */
  scrolling: { contain: 'strict', flexBasis: 0, overscrollBehavior: 'contain' } as ViewStyle,
  still: { flexGrow: 1, flexShrink: 1 },
});
