import { createElement, Fragment, isValidElement, memo, useEffect, useRef } from 'react';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HostInstance } from 'react-native';

import type { RowHeights } from './rowHeights';
import type { GridListProps } from './types';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- as the platform's lists take them
type Slot = ComponentType<any> | ReactElement | null | undefined;

/** Lists take a component or an element for each of their places. */
export const fill = (slot: Slot, props?: object): ReactNode =>
  !slot || isValidElement(slot) ? slot : createElement(slot as ComponentType, props);

interface GridRowProps<Item> extends Pick<
  GridListProps<Item>,
  'renderItem' | 'columnWrapperStyle' | 'ItemSeparatorComponent'
> {
  items: readonly Item[];
  /** Of the first item. */
  index: number;
  isLast: boolean;
  getKey: (item: Item, index: number) => string;
  place: number;
  heights: RowHeights;
}

function Row<Item>({
  items,
  index,
  isLast,
  getKey,
  place,
  heights,
  renderItem,
  ...props
}: GridRowProps<Item>) {
  const element = useRef<HostInstance>(null);

  useEffect(() => {
    const sizes = new ResizeObserver(([entry]) => {
      const height = entry?.borderBoxSize[0]?.blockSize;
      // On a covered screen it has none.
      if (height) heights.set(place, height);
    });
    sizes.observe(element.current as unknown as Element);
    return () => sizes.disconnect();
  }, [heights, place]);

  return (
    <View ref={element}>
      <View style={[styles.row, props.columnWrapperStyle]}>
        {items.map((item, column) => (
          <Fragment key={getKey(item, index + column)}>
            {renderItem({ item, index: index + column })}
          </Fragment>
        ))}
      </View>
      {!isLast && fill(props.ItemSeparatorComponent, { leadingItem: items, highlighted: false })}
    </View>
  );
}

const CHANGEABLE = ['isLast', 'renderItem', 'ItemSeparatorComponent', 'columnWrapperStyle'] as const;

/** Loading another page creates new arrays with the same items. Rows with the same items don't render again. */
const isSame = (last: GridRowProps<unknown>, next: GridRowProps<unknown>) =>
  last.items.length === next.items.length &&
  last.items.every((item, column) => item === next.items[column]) &&
  CHANGEABLE.every(name => last[name] === next[name]);

export const GridRow = memo(Row, isSame) as typeof Row;

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
