import { removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import { getStoreState } from '@/store/getStore';

import { getBagData } from './selectors';
import type { BagData } from './types';

type Line = BagData['items'][number];

const isSameLine = (a: Line, b: Line) =>
  a.id === b.id && a.productId === b.productId && a.merchantId === b.merchantId;

/** A line that was there before; after one has come or gone, the first. */
function chooseLine(before: Line[], after: Line[]): Line | undefined {
  const kept =
    before.length === after.length && before.find(line => after.some(other => isSameLine(line, other)));
  return kept || after[0];
}

/**
 * Campaigns remind a shopper of something in the bag by its name. Call this with the platform's answer to a change
 * before it is stored.
 */
export function onBagChange(after?: BagData): void {
  const before = getBagData(getStoreState().bag);
  if (!before || !after || before.count === after.count) return;
  if (after.count === 0) {
    removeOneSignalTags('cartItemName');
    return;
  }
  const line = chooseLine(before.items, after.items);
  if (line) setOneSignalTags({ cartItemName: line.productName });
}
