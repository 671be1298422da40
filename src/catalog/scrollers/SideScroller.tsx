import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';

import { MKHeading } from '@/components/atoms/MKHeading';
import type { MKHeadingProps } from '@/components/atoms/MKHeading';
import { productSetSideScroller } from '@/elementIds';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

export const GAP = DEFAULT_PAD_VERTICAL / 2;

export interface SideScrollerProps<Item> extends Omit<FlatListProps<Item>, 'horizontal'> {
  title: string;
  titleType?: MKHeadingProps['titleType'];
  /** For the heading, which can be pressed when they have an `onPress`. */
  opTouchProps?: MKHeadingProps;
}

const Separator = () => <View style={styles.separator} />;

/** A heading above a row that scrolls sideways. */
export const SideScroller = <Item,>({
  title,
  titleType,
  opTouchProps,
  style,
  contentContainerStyle,
  ...listProps
}: SideScrollerProps<Item>) => (
  <View>
    <MKHeading
      testID={productSetSideScroller.scrollerHeader(title)}
      {...opTouchProps}
      style={[titleType !== 'gray' && styles.plainHeading, opTouchProps?.style]}
      titleType={titleType}>
      {title}
    </MKHeading>
    <FlatList
      initialNumToRender={2}
      ItemSeparatorComponent={Separator}
      ListFooterComponentStyle={styles.footer}
      showsHorizontalScrollIndicator={false}
      {...listProps}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      horizontal
      style={[styles.list, style]}
    />
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'flex-start', paddingHorizontal: GAP },
  footer: { alignSelf: 'stretch', paddingHorizontal: GAP },
  list: { flexGrow: 0 },
  // A gray heading fills the width of the screen.
  plainHeading: { marginBottom: GAP, marginHorizontal: DEFAULT_PAD_HORIZONTAL },
  separator: { width: GAP },
});
