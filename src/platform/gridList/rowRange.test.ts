import { createRowHeights } from './rowHeights';
import { stepTowards } from './rowRange';
import type { RowRange } from './rowRange';

const rows = (first: number, end: number): RowRange => ({ first, end });

/** The ranges that are rendered one after the other until nothing changes any more. */
function follow(rendered: RowRange, wanted: RowRange, seen: RowRange): string[] {
  const next = stepTowards(rendered, wanted, seen);
  const text = `${next.first}-${next.end}`;
  return next.first === rendered.first && next.end === rendered.end
    ? []
    : [text, ...follow(next, wanted, seen)];
}

test.each([
  [
    'scrolling on, rows follow one by one while those left behind go',
    { rendered: rows(0, 6), seen: rows(3, 7), wanted: rows(2, 8) },
    ['2-7', '2-8'],
  ],
  [
    'scrolling back, rows come above',
    { rendered: rows(10, 16), seen: rows(8, 12), wanted: rows(7, 13) },
    ['9-13', '8-13', '7-13'],
  ],
  [
    'after a leap the rows that are seen come first, then those around',
    { rendered: rows(0, 6), seen: rows(41, 43), wanted: rows(39, 45) },
    ['41-42', '41-43', '41-44', '41-45', '40-45', '39-45'],
  ],
  [
    'a list that got short keeps what there is',
    { rendered: rows(0, 6), seen: rows(0, 2), wanted: rows(0, 2) },
    ['0-2'],
  ],
])('%s', (_, { rendered, seen, wanted }, expected) =>
  expect(follow(rendered, wanted, seen)).toEqual(expected),
);

test('rows that were never rendered count as high as the others', () => {
  const heights = createRowHeights();
  expect([heights.set(0, 100), heights.set(1, 300), heights.set(1, 300)]).toEqual([true, true, false]);
  expect(heights.sum(0, 5)).toBe(1000);
  expect([50, 150, 450, 9999].map(distance => heights.findRow(distance, 5))).toEqual([0, 1, 2, 4]);
});
