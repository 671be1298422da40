import { StyleSheet, View } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { Colors } from '@/styles/colors';

import type { TileSize } from '../model/images';
import { ProductBadge } from './ProductBadge';
import { styles as tileStyles } from './ProductTile';
import { productImageStyles } from './ProductThumbnail';

/** As many lines as a name, a nickname and a price take. */
const TEXTS = ' \n \n ';

/** Stands in for a tile whose product is on its way, and takes as much room. */
export function ProductTilePlaceholder({ size }: { size?: TileSize }) {
  const isBig = size === 'BIG';
  return (
    <View style={isBig ? tileStyles.big : tileStyles.normal}>
      <View style={tileStyles.topRow}>
        <ProductBadge size={size} />
      </View>
      <View style={isBig ? productImageStyles.bigImage : [productImageStyles.normalImage, styles.filled]} />
      <MKText size={isBig ? 2 : 3} text={TEXTS} />
    </View>
  );
}

const styles = StyleSheet.create({ filled: { backgroundColor: Colors.white248s } });
