import { FlatList } from 'react-native';

import type { GridListProps } from './types';

/** How much of the list stays rendered, in multiples of its visible height. */
const WINDOW_SIZE = 11;

/** A list with columns that renders only the rows around the visible ones. */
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
