import { FlatList } from 'react-native';

import type { GridListProps } from './types';

/** In heights of the list: how much of it stays rendered. */
const WINDOW_SIZE = 11;

/** A list in columns, of which only the part around the visible rows exists. */
export const GridList = <Item,>({ initialNumToRender, ...props }: GridListProps<Item>) => (
  <FlatList
    // The platform's list counts rows here.
    initialNumToRender={initialNumToRender && Math.ceil(initialNumToRender / props.numColumns)}
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    windowSize={WINDOW_SIZE}
    {...props}
  />
);
