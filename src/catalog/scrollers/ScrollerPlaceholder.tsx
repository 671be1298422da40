import { StyleSheet, View } from 'react-native';

import { MKHeading } from '@/components/atoms/MKHeading';

import type { TileSize } from '../model/images';
import { ProductTilePlaceholder } from '../tile/ProductTilePlaceholder';
import { GAP } from './SideScroller';

/** Stands in for a row whose products are on their way. What is below it stays in its place when they come. */
export const ScrollerPlaceholder = ({ size }: { size?: TileSize }) => (
  <View aria-hidden>
    <MKHeading titleType="gray"> </MKHeading>
    <View style={[styles.tiles, size !== 'BIG' && styles.normalTiles]}>
      <ProductTilePlaceholder size={size} />
      <ProductTilePlaceholder size={size} />
      <ProductTilePlaceholder size={size} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  tiles: { columnGap: GAP, flexDirection: 'row', overflow: 'hidden', paddingHorizontal: GAP },
  normalTiles: { paddingVertical: GAP },
});
