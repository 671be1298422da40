import { isBagItem, isCheckoutItem } from '@/catalog/model/types';
import type { BagLine, CheckoutLine, OrderLine } from '@/catalog/model/types';

/** A line of the bag, of an order that is being placed, or of one that was. */
export type ListedLine =
  BagLine | ((CheckoutLine | OrderLine) & Pick<BagLine, 'images'> & { quantity?: number });

export type Unit = { line: ListedLine; /** Within the line. */ index: number; key: string };

/**
 * In the bag each unit has its own row, because units are changed one by one. Placed orders have one row for each line.
 */
export const splitIntoUnits = (lines: readonly ListedLine[]): Unit[] =>
  lines.flatMap((line, place) => {
    const count = isBagItem(line) || isCheckoutItem(line) ? (line.quantity ?? 1) : 1;
    // Keys don't depend on other lines, so that rows keep theirs when one above is removed.
    const lineKey = isBagItem(line) ? line.id : `${line.productId}-${place}`;
    return Array.from({ length: count }, (_, index) => ({ line, index, key: `${lineKey}-${index}` }));
  });
