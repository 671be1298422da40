import { productById } from './catalogue/data/products.ts';

/** How far the numbers of a scale's sizes have moved since makers and letters had numberings of their own. */
const MOVED: Partial<Record<string, number>> = { '4305': 3, '114': 28, '176': 29 };

const moved = (size: string, scale = ''): string => size && String(Number(size) + (MOVED[scale] ?? 0));

interface Attribute {
  type: number;
  value: string;
}

/** A stored record of that time with today's numbers of sizes. */
export const renumber = (record: string): string =>
  JSON.stringify(
    JSON.parse(record, function (this: { scale?: string; productId?: number }, key, value) {
      if (key === 'sizeId') return moved(value, this.scale ?? productById(this.productId ?? 0)?.scale.id);
      if (key !== 'attributes') return value;
      const scale = value.find(({ type }: Attribute) => type === 2)?.value;
      return value.map((one: Attribute) =>
        one.type === 0 ? { ...one, value: moved(one.value, scale) } : one,
      );
    }),
  );
