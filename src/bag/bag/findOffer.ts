import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';

type Offer = { productId: number; merchantId: number; size: number | string };

/** The line that holds a merchant's offer of a size. Lines tell their size as a text. */
export const findOffer = (lines: readonly BagLine[], { productId, merchantId, size }: Offer) =>
  lines.find(
    line =>
      line.productId === productId &&
      line.merchantId === merchantId &&
      getValueOfBagItemAttribute(line, 'Size') === String(size),
  );
