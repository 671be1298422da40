import { inLocale } from '@/localization/testing/inLocale';

import type { SizeGuide } from '../requests/products';
import type * as Columns from './columns';

const column = (description: string, ...positions: number[]) => ({
  description,
  maps: positions.map(position => ({ position, description: `${description} ${position}` })),
});
const makeGuide = (...descriptions: string[]): SizeGuide => ({
  brand: { name: 'Jordan' },
  maps: descriptions.map(description => column(description, 1, 2)),
});
const shoes = makeGuide('JORDAN US Men', 'US Women', 'UK', 'EU', 'CM');

function choose(region: 'US' | 'CN' | 'GB', guide?: SizeGuide) {
  const columns = inLocale({ region }, () => jest.requireActual<typeof Columns>('./columns'));
  const left = columns.getStaticCols(guide);
  return {
    left: left?.description,
    right: columns.getDynamicCols(guide)?.description,
    others: columns.getPickerItems(guide, left).map(({ key }) => key),
  };
}

test.each([
  ['US', shoes, 'JORDAN US Men', 'US Women', ['US Women', 'UK', 'EU']],
  ['CN', shoes, 'EU', 'JORDAN US Men', ['JORDAN US Men', 'US Women', 'UK']],
  ['GB', makeGuide('US Women', 'US Men', 'UK'), 'US Women', 'UK', ['US Men', 'UK']],
  ['US', makeGuide('Standard', 'US/UK', 'Italy', 'Japan'), 'Standard', 'US/UK', ['US/UK', 'Italy']],
  ['CN', makeGuide('Standard', 'US/UK', 'Europe'), 'Europe', 'US/UK', ['Standard', 'US/UK']],
  ['US', undefined, undefined, undefined, []],
] as const)('the columns in %s', (region, guide, left, right, others) => {
  expect(choose(region, guide)).toEqual({ left, right, others });
});

test('the chart has a row for every position that a column knows', () => {
  const { getChartRows, getColumnHeaderText } = jest.requireActual<typeof Columns>('./columns');
  const rows = getChartRows([column('US', 1, 2, 4), column('UK', 1, 4, 5)]);
  expect(rows.map(row => row.map(entry => entry?.position))).toEqual([
    [1, 1],
    [2, undefined],
    [4, 4],
    [undefined, 5],
  ]);
  expect(getChartRows([column('US')])).toEqual([]);
  expect(
    shoes.maps.map(({ description }) => getColumnHeaderText({ description, maps: [] }, 'Jordan')),
  ).toEqual([' US MEN', 'US WOMEN', 'UK', 'EU', 'CM']);
});
