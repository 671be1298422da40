import type { ReactElement } from 'react';
import type { FlatListProps } from 'react-native';

/** The properties of the platform's own list that this one understands too. */
type SharedProps =
  | 'contentContainerStyle'
  | 'columnWrapperStyle'
  | 'initialNumToRender'
  /** Gets the items of the row above as `leadingItem`. */
  | 'ItemSeparatorComponent'
  | 'keyExtractor'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'ListHeaderComponent'
  | 'onEndReached'
  /** In heights of the list. */
  | 'onEndReachedThreshold'
  | 'onRefresh'
  | 'refreshing'
  | 'scrollEnabled'
  | 'style'
  | 'testID';

export interface GridListProps<Item> extends Pick<FlatListProps<Item>, SharedProps> {
  data: readonly Item[];
  numColumns: number;
  renderItem: (place: { item: Item; index: number }) => ReactElement | null;
}
