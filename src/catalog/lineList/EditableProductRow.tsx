import { StyleSheet } from 'react-native';

import { GracefulImage } from '@/components/atoms/GracefulImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { convertWidth, WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { getImageSource } from '@/styles/records';

import { getBagItemColorway } from '../model/identity';
import { getSingleClosestImageUrlForSize } from '../model/images';
import { getProductNameAndNickname } from '../model/names';
import {
  getProductScaleAbbreviation,
  getProductSize,
  getValueOfProductListItemAttribute,
} from '../model/sizes';
import type { BagLine } from '../model/types';
import { useProduct, useProductLabel } from '../products/hooks';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '../sizes/hooks';
import { PriceSection } from '../tile/PriceSection';
import { ProductBadge } from '../tile/ProductBadge';
import { cartTexts } from '@/localization/texts/cartTexts';

const isWideEnough = getSingleClosestImageUrlForSize(WIDTH / 2);

/** One unit of a line of the bag: its picture, what it is and what it costs. */
export function EditableProductRow({ product }: { product: BagLine }) {
  const { productId, categories, images } = product;
  const { name } = getProductNameAndNickname(product);
  const label = useProductLabel(product);
  const sku = useProduct(productId).product?.result.sku;
  const { sizeScaleData } = useSizeScale(productId, categories);
  const { sizeDescriptionWithLabelToDisplay: size } = useSizeDescriptionWithLocaleContext({
    productId,
    sizeScaleAbbreviation: getProductScaleAbbreviation(product),
    sizeDescription: getProductSize(product),
    sizeId: getValueOfProductListItemAttribute(product, 'Size'),
    sizeScaleData,
  });
  return (
    <MKView style={styles.row}>
      <GracefulImage
        accessibilityLabel={name}
        resizeMode="contain"
        source={getImageSource(images.images.find(isWideEnough)?.url)}
        style={styles.picture}
      />
      <MKView style={styles.texts}>
        <MKText numberOfLines={2} size={3} text={name} />
        {label && <ProductBadge label={label.name} size="NORMAL" style={styles.badge} />}
        <MKText color="gray101s" numberOfLines={1} size={5} text={getBagItemColorway(product)} />
        <MKText color="gray101s" numberOfLines={1} size={5} text={sku} />
        <MKText color="gray101s" size={5} text={`${cartTexts.size} ${size}`} />
      </MKView>
      <PriceSection product={product} size={5} />
    </MKView>
  );
}

const PICTURE_WIDTH = convertWidth(74.4);

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', marginVertical: 2 },
  picture: { height: PICTURE_WIDTH * 0.6, width: PICTURE_WIDTH },
  row: { flexDirection: 'row', paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 10 },
  texts: { flex: 1, marginHorizontal: 12 },
});
