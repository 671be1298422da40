import { StyleSheet, View } from 'react-native';

import { useProductSet } from '@/catalog/productSets/useProductSet';
import { ProductSetSideScroller } from '@/catalog/scrollers/ProductSetSideScroller';
import { BIG_IMAGE_HEIGHT } from '@/catalog/tile/tileSizes';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import type { ProductSetModule } from './homeModules';

type Props = Omit<ProductSetModule, 'name'> & { testID: string };

/** A row of products. It keeps its room while they are on their way, so that nothing below it moves. */
export function HomeProductSet({ setId, canViewMore, title, testID }: Props) {
  const { isPending } = useProductSet({ slugOrId: setId });
  return (
    <View style={[styles.row, isPending && styles.waiting]}>
      <ProductSetSideScroller
        canViewMore={canViewMore}
        maxToRenderPerBatch={2}
        slugOrId={setId}
        testID={testID}
        title={title}
        titleType="gray"
        windowSize={3}
      />
    </View>
  );
}

/** What a row has beside its pictures: the heading, and a tile's label, name and price. */
const TEXTS_HEIGHT = 173;

const styles = StyleSheet.create({
  row: { marginBottom: DEFAULT_PAD_VERTICAL / 2 },
  waiting: { minHeight: BIG_IMAGE_HEIGHT + TEXTS_HEIGHT },
});
