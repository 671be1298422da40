import { isBagItem, isCheckoutItem } from '@/catalog/model/types';
import type { BagLine, CheckoutLine, OrderLine } from '@/catalog/model/types';

/** A line of the bag, of an order that is being placed, or of one that was. */
export type ListedLine =
  BagLine | ((CheckoutLine | OrderLine) & Pick<BagLine, 'images'> & { quantity?: number });

export type Unit = { line: ListedLine; key: string };

/** Shoppers change a bag piece by piece, so each piece has a row. Orders that were placed have one for each line. */
export const splitIntoUnits = (lines: readonly ListedLine[]): Unit[] =>
  lines.flatMap((line, place) => {
    const count = isBagItem(line) || isCheckoutItem(line) ? (line.quantity ?? 1) : 1;
    // A row keeps its key when one above it goes.
    const lineKey = isBagItem(line) ? line.id : `${line.productId}-${place}`;
    return Array.from({ length: count }, (_, unit) => ({ line, key: `${lineKey}-${unit}` }));
  });
