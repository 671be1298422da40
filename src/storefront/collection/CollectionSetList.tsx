import { StyleSheet, View } from 'react-native';

import { ProductFlatList } from '@/browse/grid/ProductFlatList';
import { useProductSet } from '@/catalog/requests/useProductSet';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKText } from '@/components/atoms/MKText';
import { Colors } from '@/styles/colors';
import { convertHeight, convertWidth, WIDTH } from '@/styles/dimensions';
import { getImageSource } from '@/styles/records';

import { WhenNear } from '../modules/WhenNear';
import type { CollectionSetData } from './collectionModules';
import {
  CollectionStyles,
  CURATED_COMPONENT_HORIZONTAL_PADDING,
  CURATED_COMPONENTS_INTER_SPACING,
} from './layout';

const CollectionSetHeader = ({
  headerGraphic,
  setText,
}: Pick<CollectionSetData, 'headerGraphic' | 'setText'>) => (
  <View style={styles.header}>
    {headerGraphic && (
      <GracefulImage
        accessibilityLabel={headerGraphic.alt}
        resizeMode="contain"
        source={getImageSource(headerGraphic.source)}
        style={styles.graphic}
        useLoadingPlaceholder={false}
      />
    )}
    <MKText flex={1} mLpx={16} text={setText} />
  </View>
);

/** The picture and the first products of a set. Nothing of it is shown without products. */
function CollectionSet({ collectionImage, headerGraphic, setText, set }: CollectionSetData) {
  const { data, isPending } = useProductSet({ slugOrId: set.setId, pageSize: set.pageSize || undefined });
  const products = data?.[0]?.products?.entries ?? [];
  const pictureHeight = { height: Math.min(PICTURE_HEIGHT, PICTURE_WIDTH * collectionImage.aspectRatio) };

  if (isPending) {
    return (
      <View style={styles.waiting}>
        <View style={[styles.picture, styles.futurePicture, pictureHeight]} />
      </View>
    );
  }
  if (products.length === 0) return null;
  return (
    <View>
      <CollectionSetHeader headerGraphic={headerGraphic} setText={setText} />
      <GracefulImage
        accessibilityLabel={collectionImage.alt}
        resizeMode="contain"
        source={getImageSource(collectionImage.source)}
        style={[styles.picture, pictureHeight]}
      />
      <ProductFlatList data={products} scrollEnabled={false} />
    </View>
  );
}

/** Sets of products under their pictures. Each is loaded when the shopper comes near. */
export const CollectionSetList = ({ collectionSets }: { collectionSets: CollectionSetData[] }) => (
  <View style={[CollectionStyles.module, CollectionStyles.parts]}>
    {collectionSets.map((collectionSet, index) => (
      <WhenNear height={LIKELY_HEIGHT} key={`${collectionSet.set.setId}-${index}`}>
        <CollectionSet {...collectionSet} />
      </WhenNear>
    ))}
  </View>
);

const PICTURE_WIDTH = WIDTH - 2 * CURATED_COMPONENT_HORIZONTAL_PADDING;
/** The most that a picture gets. */
const PICTURE_HEIGHT = convertHeight(475);

/** With the header and two rows of products. */
const LIKELY_HEIGHT = PICTURE_HEIGHT + 500;

const styles = StyleSheet.create({
  graphic: { height: convertWidth(35), width: convertWidth(75) },
  header: {
    alignItems: 'center',
    backgroundColor: Colors.white250s,
    flexDirection: 'row',
    paddingHorizontal: CURATED_COMPONENT_HORIZONTAL_PADDING,
    paddingVertical: CURATED_COMPONENTS_INTER_SPACING,
  },
  picture: { alignSelf: 'center', width: PICTURE_WIDTH },
  futurePicture: { backgroundColor: Colors.white248s, marginTop: 100 },
  waiting: { height: LIKELY_HEIGHT },
});
