import { StyleSheet, View } from 'react-native';

import { GracefulImage } from '@/components/atoms/GracefulImage';
import { convertHeight, convertWidth } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import type { GalleryImage } from './collectionModules';
import { CollectionStyles, CURATED_COMPONENT_HORIZONTAL_PADDING } from './layout';

/** Editors ask for the lower of the two heights by the picture's text. */
const isSmall = (alt: string) => alt === 'small';

const Column = ({ images }: { images: GalleryImage[] }) => (
  <View>
    {images.map(({ image: { source, alt } }, index) => (
      <GracefulImage
        accessibilityLabel={isSmall(alt) ? undefined : alt}
        key={index}
        source={getImageSource(source)}
        style={[styles.picture, isSmall(alt) && styles.small, index === 0 && styles.first]}
        useLoadingPlaceholder={false}
      />
    ))}
  </View>
);

/** Pictures in two columns. */
export const CuratedSelectionsGalleryList = ({ images }: { images: GalleryImage[] }) => (
  <View style={[CollectionStyles.module, styles.gallery]}>
    <Column images={images.filter(({ isLeftColumn }) => isLeftColumn)} />
    <Column images={images.filter(({ isLeftColumn }) => !isLeftColumn)} />
  </View>
);

const styles = StyleSheet.create({
  first: { marginBottom: 10 },
  gallery: {
    columnGap: convertWidth(10),
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: CURATED_COMPONENT_HORIZONTAL_PADDING,
  },
  picture: { height: convertHeight(238), width: convertWidth(174) },
  small: { height: convertHeight(103) },
});
