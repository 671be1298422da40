import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { useProduct } from '@/catalog/products/hooks';
import { MKText } from '@/components/atoms/MKText';
import { commonTexts } from '@/localization/texts/commonTexts';

import { useHasUnavailableItems } from '../hooks';

type Props = { line: BagLine; /** Of the unit within its line. */ index: number };

/** Marks the units that prevent the checkout. The bag itself only says that there are some. */
export function StockNote({ line, index }: Props) {
  const hasUnavailableItems = useHasUnavailableItems();
  const { product, isUnknown } = useProduct(line.productId);
  // What is sold no more has no details.
  if (!hasUnavailableItems || (!product && !isUnknown)) return null;

  const sizeId = getValueOfBagItemAttribute(line, 'Size');
  const size = product?.sizes.find(other => other.sizeId === sizeId);
  const offer = size?.variants.find(({ merchantId }) => merchantId === line.merchantId);
  if (offer && index < offer.quantity) return null;
  return <MKText color="red" size={5} text={commonTexts.outOfStock} />;
}
