import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useEditableProductListScreenContext } from '@/catalog/contexts';
import { getBagItemColorway, getProductNameAndNickname } from '@/catalog/model/identity';
import {
  getProductScaleAbbreviation,
  getProductSize,
  getValueOfProductListItemAttribute,
} from '@/catalog/model/sizes';
import { useFetchProduct, useProduct, useProductLabel } from '@/catalog/products/hooks';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '@/catalog/sizes/hooks';
import { PriceSection } from '@/catalog/tile/PriceSection';
import { ProductBadge } from '@/catalog/tile/ProductBadge';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { useTrueAfter } from '@/hooks/timers';
import { cartTexts } from '@/localization/texts/cartTexts';

import type { ListedLine } from './lines';

const DETAIL = { color: 'gray101s', numberOfLines: 1, size: 5 } as const;

/** Keeps the place of a line whose text is being fetched. */
const NO_BREAK_SPACE = '\u00A0';

/** How long, in ms, a size waits to be written in the shop's scale. Then it is shown as the line has it. */
const LONGEST_WAIT = 5000;

/** The product of a line, and the price of one unit. */
export function AttributesSection({ product }: { product: ListedLine }) {
  const { productId, categories } = product;
  const label = useProductLabel(product);
  const { product: details, errorMessage } = useProduct(productId);
  const { sizeScaleData } = useSizeScale(productId, categories);
  const { sizeDescriptionWithLabelToDisplay: size, isLoading } = useSizeDescriptionWithLocaleContext({
    productId,
    sizeScaleAbbreviation: getProductScaleAbbreviation(product),
    sizeDescription: getProductSize(product),
    sizeId: getValueOfProductListItemAttribute(product, 'Size'),
    sizeScaleData,
  });
  // The bag fetches the details of its products itself.
  const isInBag = useEditableProductListScreenContext() === 'CartScreen';
  const fetchMissingProduct = useFetchProduct({ productId, forceFetch: false });
  useEffect(() => {
    if (!isInBag) fetchMissingProduct();
  }, [isInBag, fetchMissingProduct]);
  const isWaiting = isLoading || (!details && errorMessage === undefined);
  const isLate = useTrueAfter(LONGEST_WAIT, isWaiting);
  return (
    <MKView flexDirection="row">
      <MKView style={styles.texts}>
        <MKText numberOfLines={2} size={3} text={getProductNameAndNickname(product).name} />
        {label && <ProductBadge label={label.name} size="NORMAL" style={styles.badge} />}
        <MKText {...DETAIL} text={getBagItemColorway(product)} />
        <MKText {...DETAIL} text={details ? details.result.sku : isWaiting && NO_BREAK_SPACE} />
        <MKText
          {...DETAIL}
          adjustsFontSizeToFit
          text={isWaiting && !isLate ? NO_BREAK_SPACE : `${cartTexts.size} ${size}`}
        />
      </MKView>
      <PriceSection product={product} size={5} />
    </MKView>
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', marginVertical: 2 },
  texts: { flex: 1, marginRight: 12 },
});
