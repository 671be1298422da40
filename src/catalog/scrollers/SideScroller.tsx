import { FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps } from 'react-native';

import { MKHeading } from '@/components/atoms/MKHeading';
import type { MKHeadingProps } from '@/components/atoms/MKHeading';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { productSetSideScroller } from '@/elementIds';
import { commonTexts } from '@/localization/texts/commonTexts';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import type { TileSize } from '../model/images';
import { ProductTilePlaceholder } from '../tile/ProductTile';

export const GAP = DEFAULT_PAD_VERTICAL / 2;

/** Big tiles stand on the ground of the gray heading, without white gaps. */
export const bigTiles = { backgroundColor: Colors.white248s };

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

/** The link at the end of a row that opens the whole list. */
export const SeeMoreFooter = ({ onPress }: { onPress: () => void }) => (
  <OpTouch onPress={onPress} style={styles.seeMore}>
    <MKText bold color="red" mRpx={8} size={1} text={commonTexts.viewAll} />
    <MKImage image="grayRightArrow" resizeMode="contain" size={14} tintColor="red" />
  </OpTouch>
);

/** The placeholder of a row while its products load. It has the same height, so that the content below doesn't move. */
export const ScrollerPlaceholder = ({ size }: { size?: TileSize }) => (
  <View aria-hidden>
    <MKHeading titleType="gray"> </MKHeading>
    <View style={[styles.tiles, size === 'BIG' ? bigTiles : styles.normalTiles]}>
      <ProductTilePlaceholder size={size} />
      <ProductTilePlaceholder size={size} />
      <ProductTilePlaceholder size={size} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'flex-start', paddingHorizontal: GAP },
  footer: { alignSelf: 'stretch', paddingHorizontal: GAP },
  list: { flexGrow: 0 },
  // A gray heading fills the width of the screen.
  plainHeading: { marginBottom: GAP, marginHorizontal: DEFAULT_PAD_HORIZONTAL },
  separator: { width: GAP },
  seeMore: { alignItems: 'center', flexDirection: 'row', flexGrow: 1, justifyContent: 'center', width: 140 },
  tiles: { columnGap: GAP, flexDirection: 'row', overflow: 'hidden', paddingHorizontal: GAP },
  normalTiles: { paddingVertical: GAP },
});
