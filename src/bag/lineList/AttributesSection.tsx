import { StyleSheet } from 'react-native';

import { getBagItemColorway, getProductNameAndNickname } from '@/catalog/model/identity';
import {
  getProductScaleAbbreviation,
  getProductSize,
  getValueOfProductListItemAttribute,
} from '@/catalog/model/sizes';
import { useProduct, useProductLabel } from '@/catalog/products/hooks';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '@/catalog/sizes/hooks';
import { PriceSection } from '@/catalog/tile/PriceSection';
import { ProductBadge } from '@/catalog/tile/ProductBadge';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { cartTexts } from '@/localization/texts/cartTexts';

import type { ListedLine } from './lines';

const DETAIL = { color: 'gray101s', numberOfLines: 1, size: 5 } as const;

/** The product of a line, and the price of one unit. */
export function AttributesSection({ product }: { product: ListedLine }) {
  const { productId, categories } = product;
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
    <MKView flexDirection="row">
      <MKView style={styles.texts}>
        <MKText numberOfLines={2} size={3} text={getProductNameAndNickname(product).name} />
        {label && <ProductBadge label={label.name} size="NORMAL" style={styles.badge} />}
        <MKText {...DETAIL} text={getBagItemColorway(product)} />
        <MKText {...DETAIL} text={sku} />
        <MKText {...DETAIL} text={`${cartTexts.size} ${size}`} />
      </MKView>
      <PriceSection product={product} size={5} />
    </MKView>
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', marginVertical: 2 },
  texts: { flex: 1, marginRight: 12 },
});
