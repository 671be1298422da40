import { useRef } from 'react';
import type { ReactNode, Ref } from 'react';
import { FlatList } from 'react-native';
import type { FlatListProps, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useIsAtRest } from '@/hooks/timers';
import { SharedStyles } from '@/styles/layout';

import { PAGE_LIST_PROPS } from '../lists/MKScrollView';
import { SwipeRow } from './SwipeRow';
import type { SwipeRowHandle } from './SwipeRow';

interface SwipeListProps<Item> extends Omit<FlatListProps<Item>, 'renderItem' | 'data'> {
  ref?: Ref<FlatList<Item>>;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** What lies behind each row. */
  renderHiddenItem: (item: Item, index: number) => ReactNode;
  isSwipeable?: boolean;
}

/** A list of rows that slide aside. One is open at most, until another is touched or the list is scrolled. */
export function SwipeList<Item>({
  renderItem,
  renderHiddenItem,
  isSwipeable,
  onScroll,
  ...rest
}: SwipeListProps<Item>) {
  const rows = useRef(new Map<number, SwipeRowHandle>());
  const isAtRest = useIsAtRest(rest.data.length);

  const closeRows = (except?: number) => {
    for (const [index, row] of rows.current) if (index !== except) row.close();
  };
  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    closeRows();
    onScroll?.(event);
  };
  const keepRow = (index: number) => (row: SwipeRowHandle | null) => {
    if (row) rows.current.set(index, row);
    else rows.current.delete(index);
  };

  return (
    <FlatList
      {...PAGE_LIST_PROPS}
      {...rest}
      contentContainerStyle={!isAtRest && SharedStyles.untouchable}
      onScroll={handleScroll}
      renderItem={({ item, index }) => (
        <SwipeRow
          hidden={renderHiddenItem(item, index)}
          isSwipeable={isSwipeable}
          onTouch={() => closeRows(index)}
          ref={keepRow(index)}>
          {renderItem(item, index)}
        </SwipeRow>
      )}
    />
  );
}
