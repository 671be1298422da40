import { StyleSheet, View } from 'react-native';

import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';

import type { TileSize } from '../model/images';
import { styles as tileStyles } from './ProductTile';
import { productImageStyles } from './ProductThumbnail';
import { SPACING } from './tileSizes';

/** Stands in for a tile whose product is on its way. */
export const ProductTilePlaceholder = ({ size }: { size?: TileSize }) =>
  size === 'BIG' ? (
    <View style={tileStyles.big}>
      <View style={productImageStyles.bigImage} />
    </View>
  ) : (
    <View style={tileStyles.normal}>
      <View style={[productImageStyles.normalImage, styles.filled]} />
      <View style={[styles.filled, styles.bar, styles.name]} />
      <View style={[styles.filled, styles.bar, styles.price]} />
    </View>
  );

const styles = StyleSheet.create({
  filled: { backgroundColor: Colors.white248s },
  bar: { height: 16, marginBottom: SPACING },
  name: { width: 80 },
  price: { width: convertWidth(60) },
});
