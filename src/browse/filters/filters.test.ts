import { GENDER } from '@/catalog/model/enumerations';
import { openApp } from '@/testing/openApp';

import { FACET_GROUPS, knowTopCategories, SHOES, SNEAKERS } from '../testing/listing';
import { categoriesFromFilterSegments, reduceCategories, toggleCategory } from './categories';
import { flattenFacetsGroup } from './flattenFacetsGroup';
import { getSizeItems } from './modal/sizeItems';
import { getSelectedPriceRangeFromFilterData, makePriceRangeItems } from './price';
import { setSelectableValue } from './rows';
import {
  getAllSelectedFacets,
  getHasAtLeastOneSelectedSizeFacet,
  getLabelForSelectedFacetsRow,
  resetFacetSelectionState,
} from './selection';
import { combineSizeByCategoryFacets, separateSizeFacets } from './sizes';
import type { FacetValue, FilterFacet, RowsFacet } from './types';

const buildModel = (facetGroups = FACET_GROUPS) => reduceCategories(flattenFacetsGroup({ facetGroups }));

beforeEach(() => void openApp().store.dispatch(knowTopCategories()));

const findFacet = (model: readonly FilterFacet[], key: string) =>
  model.find(facet => facet.key === key) as RowsFacet;

/** The model with these rows chosen, by their names. */
const choose = (model: readonly FilterFacet[], ...names: string[]) =>
  model.map(facet => ({
    ...facet,
    subListData: (facet as RowsFacet).subListData.map(row =>
      setSelectableValue(row, names.includes(row.description ?? '')),
    ),
  }));

const withPrice = (model: readonly FilterFacet[], range: string) =>
  model.map(facet => {
    const [row] = (facet as RowsFacet).subListData;
    if (facet.key !== 'price' || !row) return facet;
    return { ...facet, subListData: [{ ...row, meta: { ...row.meta, modifiedValue: range } }] };
  });

test('a page becomes what can be filtered by: categories first, sizes of known top categories, no empty names', () => {
  const model = buildModel();
  expect(model.map(({ key, description }) => [key, description])).toEqual([
    ['categories', 'Model'],
    ['price', 'Price'],
    ['sizesbycategory', 'Sneakers'],
    ['colors', 'Colors'],
    ['sizesbycategory', 'Shoes'],
  ]);
  expect(findFacet(model, 'colors').subListData.map(({ value }) => value)).toEqual([1, 7]);
  expect(buildModel([])).toEqual([]);
});

test('categories form a tree without dead ends, numbered lines in the order of their numbers', () => {
  const describe = ({ description, path, subListData }: FacetValue): unknown =>
    subListData?.length
      ? { [`${description} ${path}`]: subListData.map(describe) }
      : `${description} ${path ?? ''}`;
  expect(findFacet(buildModel(), 'categories').subListData.map(describe)).toEqual([
    { 'Sneakers ': ['All ', 'Line 2 0', 'Line 11 0'] },
    { 'Shoes ': ['All ', { 'Boots 1': ['All ', 'Winter Boots 1,1'] }] },
  ]);
});

test('the sizes of all categories are one facet for the shopper, and separate again for the list', () => {
  const model = buildModel();
  const combined = combineSizeByCategoryFacets(model);
  expect(combined.map(({ description }) => description)).toEqual(['Model', 'Price', 'Sizes', 'Colors']);
  expect(separateSizeFacets(combined).map(({ description }) => description)).toEqual([
    'Model',
    'Price',
    'Sneakers',
    'Shoes',
    'Colors',
  ]);
  // A list without sizes stays as it is.
  expect(combineSizeByCategoryFacets(model.slice(0, 2))).toEqual(model.slice(0, 2));
});

test('chosen rows are counted once; a price range counts when it is not the whole', () => {
  const model = withPrice(choose(buildModel(), 'BLACK', '41', '39'), '100-7200');
  const selected = getAllSelectedFacets(model);
  expect(selected.map(({ meta }) => meta.modifiedValue)).toEqual(['100-7200', 21, 1, 21]);
  expect(getHasAtLeastOneSelectedSizeFacet(selected)).toBe(true);
  expect(getAllSelectedFacets([...model, ...model])).toHaveLength(selected.length);

  expect(combineSizeByCategoryFacets(model).map(facet => getLabelForSelectedFacetsRow(facet))).toEqual([
    undefined,
    '($100-$1000+)',
    '(2)',
    '(1)',
  ]);
  expect(getAllSelectedFacets(combineSizeByCategoryFacets(model).map(resetFacetSelectionState))).toEqual([]);
  expect(getSelectedPriceRangeFromFilterData(buildModel())).toEqual({ from: '0', until: '7200' });
  expect(getSelectedPriceRangeFromFilterData([])).toBeUndefined();
});

test.each([
  [7200, ['$0', '$100', '$250', '$500', '$750', '$1000', '$1001+']],
  [500, ['$0', '$100', '$250', '$500', '$501+']],
  [620, ['$0', '$100', '$250', '$500', '$620']],
])('prices up to %d are offered in round steps', (upperBound, labels) => {
  const items = makePriceRangeItems(upperBound);
  expect(items.map(({ label }) => label)).toEqual(labels);
  expect(items.at(-1)!.value).toBe(String(upperBound));
});

describe('choosing categories', () => {
  const press = (...names: string[]) => {
    const { subListData: tree } = findFacet(buildModel(), 'categories');
    const all = (rows: readonly FacetValue[]): FacetValue[] =>
      rows.flatMap(row => [
        row,
        ...all((row.subListData ?? []).map(child => ({ ...child, above: row.description }))),
      ]);
    const find = (name: string) =>
      all(tree).find(row =>
        [row.description, `${(row as { above?: string }).above} ${row.description}`].includes(name),
      )!;
    const chosen = names.reduce((before, name) => toggleCategory(before, find(name), tree), {});
    return Object.keys(chosen).map(Number);
  };

  test.each([
    ['one after the other, in the order of their ids', ['Line 11', 'Line 2'], [2, 11]],
    ['twice takes it back', ['Line 2', 'Line 2'], []],
    [
      '"All" of the first top category clears what is beneath it',
      ['Line 2', 'Winter Boots', 'Sneakers All'],
      [41, SNEAKERS],
    ],
    ['"All" of a top category clears the third level too', ['Winter Boots', 'Shoes All'], [SHOES]],
    ['a deep one clears the "All" above it', ['Shoes All', 'Winter Boots'], [41]],
    ['"All" of the second level clears the top one', ['Shoes All', 'Boots All'], [40]],
  ])('%s', (_, names, expected) => expect(press(...names)).toEqual(expected));

  test('those that a list was opened for are chosen', () => {
    const segments = [
      { type: 6, value: 2, parentId: SNEAKERS, description: 'Line 2' },
      { type: 0, value: 18 },
    ];
    expect(categoriesFromFilterSegments(segments)).toMatchObject({ 2: { meta: { modifiedValue: 2 } } });
    expect(categoriesFromFilterSegments()).toEqual({});
  });
});

describe('sizes read as the shopper knows them', () => {
  const scales = [
    { gender: GENDER.WOMEN, sizes: [{ position: 21, code: '9.5' }] },
    { gender: GENDER.WOMEN, sizes: [{ position: 21, code: '41' }] },
  ];
  const getLabels = (dynamic: number, gender = GENDER.WOMEN, known: typeof scales | undefined = scales) => {
    const sizes = buildModel().find(facet => facet.dynamic === SNEAKERS) as RowsFacet;
    const letters = { ...sizes.subListData[0]!, description: 'XL', value: 90 };
    return getSizeItems(
      { ...sizes, dynamic, subListData: [...sizes.subListData, letters] },
      gender,
      known,
    ).map(({ label }) => label);
  };

  test.each([
    ['in their gender’s scales, without what these lack', getLabels.bind(null, SNEAKERS), ['9.5/41']],
    [
      'as they are, when the gender has no scale',
      getLabels.bind(null, SNEAKERS, GENDER.MEN),
      ['41', '42', 'XL'],
    ],
    ['streetwear by letters only', getLabels.bind(null, 139581), ['XL']],
    ['the own brand’s as they are', getLabels.bind(null, 139618), ['41', '42', 'XL']],
  ])('%s', (_, read, expected) => expect(read()).toEqual(expected));
});
