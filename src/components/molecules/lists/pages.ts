/**
 * The pages of a carousel. A looping one has a copy of its last item before the first, and a copy of the first after
 * the last. When the list stops on a copy, it jumps to the original.
 */
export interface Pages {
  isLooping: boolean;
  /** How many items there are, without the copies. */
  count: number;
}

/** Items and copies in the order in which they are shown. */
export const getShownItems = <Item>(items: readonly Item[], isLooping: boolean): readonly Item[] =>
  isLooping ? [items.at(-1) as Item, ...items, items[0] as Item] : items;

/** Every position that can be shown. */
export const getPositions = ({ isLooping, count }: Pages): number[] =>
  Array.from({ length: isLooping ? count + 2 : count }, (_, position) => position);

/** The item that stands at a position, also as a copy. */
export const getItemAt = ({ isLooping, count }: Pages, position: number): number =>
  isLooping ? (position - 1 + count) % count : position;

/** Where an item stands itself. A looping carousel counts from 1. */
export const getPositionOf = ({ isLooping }: Pages, item: number): number => (isLooping ? item + 1 : item);

export const isCopy = (pages: Pages, position: number): boolean =>
  getPositionOf(pages, getItemAt(pages, position)) !== position;
