import type { BagLine, CheckoutLine, OrderLine } from '@/catalog/model/types';

/** A line of the bag, of an order that is being placed, or of one that was. */
export type ListedLine =
  BagLine | ((CheckoutLine | OrderLine) & Pick<BagLine, 'images'> & { quantity?: number });
