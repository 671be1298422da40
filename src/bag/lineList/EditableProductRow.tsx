import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useEditableProductListScreenContext } from '@/catalog/contexts';
import { getProductNameAndNickname } from '@/catalog/model/identity';
import { getClosestImageUrlForSize } from '@/catalog/model/images';
import { isBagItem } from '@/catalog/model/types';
import { useProductTap } from '@/catalog/tile/useProductTap';
import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { convertWidth, WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { getImageSource } from '@/styles/records';

import { ActionRow } from './ActionRow';
import { AttributesSection } from './AttributesSection';
import type { ListedLine } from './lines';
import { StockNote } from './StockNote';

type EditableProductRowProps = {
  product: ListedLine;
  /** Of the piece within its line. */
  index?: number;
  setItemIdBeingEdited?: (itemId: string) => void;
  closeAllSwipeRows?: () => void;
  customVerticalPadding?: number;
};

const findPicture = getClosestImageUrlForSize(WIDTH / 2);

/** One piece of a bag or an order. In the bag it can be changed, and its picture leads to the product. */
export const EditableProductRow = memo(function EditableProductRow({
  product,
  index = 0,
  setItemIdBeingEdited,
  closeAllSwipeRows,
  customVerticalPadding: paddingVertical = 12,
}: EditableProductRowProps) {
  const host = useEditableProductListScreenContext();
  const pictureUrl = findPicture(product.images.images);
  const openProduct = useProductTap(product, undefined, host, pictureUrl);
  const leadsToProduct = host === 'CartScreen' || host === 'OrderDetailsScreen';
  const { name } = getProductNameAndNickname(product);

  return (
    <MKView backgroundColor="white" style={[styles.row, { paddingVertical }]}>
      <OpTouch
        accessibilityLabel={leadsToProduct ? name : undefined}
        accessible={leadsToProduct}
        disabled={!leadsToProduct}
        onPress={leadsToProduct ? openProduct : undefined}
        overrideOpacity>
        <GracefulImage resizeMode="contain" source={getImageSource(pictureUrl)} style={styles.picture} />
      </OpTouch>
      <MKView style={styles.column}>
        <AttributesSection product={product} />
        {host === 'CartScreen' && isBagItem(product) && (
          <>
            <StockNote index={index} line={product} />
            <ActionRow
              closeAllSwipeRows={closeAllSwipeRows}
              product={product}
              setItemIdBeingEdited={setItemIdBeingEdited}
            />
          </>
        )}
      </MKView>
    </MKView>
  );
});

const PICTURE_WIDTH = convertWidth(74.4);

const styles = StyleSheet.create({
  column: { flex: 1, marginLeft: 12 },
  picture: { height: PICTURE_WIDTH * 0.6, width: PICTURE_WIDTH },
  row: { flexDirection: 'row', paddingHorizontal: DEFAULT_PAD_HORIZONTAL },
});
