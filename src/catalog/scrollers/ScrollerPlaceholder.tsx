import { StyleSheet, View } from 'react-native';

import { Colors } from '@/styles/colors';

import type { TileSize } from '../model/images';
import { ProductTilePlaceholder } from '../tile/ProductTilePlaceholder';
import { GAP } from './SideScroller';

/** Stands in for a row whose products are on their way. */
export const ScrollerPlaceholder = ({ size }: { size?: TileSize }) => (
  <View style={styles.row}>
    <View style={styles.title} />
    <View style={styles.tiles}>
      <ProductTilePlaceholder size={size} />
      <ProductTilePlaceholder size={size} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { overflow: 'hidden', padding: GAP },
  tiles: { columnGap: GAP, flexDirection: 'row' },
  title: { backgroundColor: Colors.white248s, height: 20, marginBottom: GAP, width: 120 },
});
