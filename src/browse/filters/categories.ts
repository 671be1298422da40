import { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup, FilterSegment } from '@/catalog/requests/listings';
import { filterTexts } from '@/localization/texts/filterTexts';

import { isCategoriesFacet } from './selection';
import type { FacetValue, FilterFacet, RowsFacet } from './types';

/** A category whose sub-categories are numbered product lines. */
const NUMBERED_LINES_CATEGORY = 139499;

/** Below the top ones. */
const LEVELS = 2;

const getMeta = (parentId: unknown): FacetValue['meta'] => ({
  isSelected: false,
  parentKeyVal: { key: 'categories', value: String(parentId) },
});

/** The categories of one depth as a facet; `reduceCategories` makes a tree of them. */
export function addCategoryMetadata(group: FacetGroup): RowsFacet {
  const { deep, type, values } = group;
  return {
    ...group,
    description: filterTexts.model,
    subListData: values.flat().map(value => ({
      ...value,
      deep,
      type,
      key: value.value,
      meta: getMeta(value.parentId),
      subListData: [],
      path: [],
    })),
  };
}

/** The "All" row of a category, before its sub-categories. */
const makeAllRow = ({ value, key, deep = 0, parentId }: FacetValue): FacetValue => ({
  value,
  key,
  deep: deep + 1,
  description: filterTexts.all,
  parentId,
  meta: getMeta(parentId),
});

const getLetters = (name: string) => name.replace(/[^A-Za-z]/g, '');
const getNumber = (name: string) => Number(name.replace(/\D/g, ''));

/** "Line 2" before "Line 11". */
function compareLines({ description: a }: FacetValue, { description: b }: FacetValue): number {
  const [nameA, nameB] = [a ?? '', b ?? ''];
  const [lettersA, lettersB] = [getLetters(nameA), getLetters(nameB)];
  if (lettersA !== lettersB) return lettersA < lettersB ? -1 : 1;
  return getNumber(nameA) - getNumber(nameB);
}

/**
 * Combines the category facets of all depths into one tree, and puts it first. Top categories without sub-categories
 * are left out.
 */
export function reduceCategories(filterData: FilterFacet[]): FilterFacet[] {
  const levels = filterData
    .filter((facet): facet is RowsFacet => isCategoriesFacet(facet))
    .sort((a, b) => (a.deep ?? 0) - (b.deep ?? 0));
  const [top, ...deeper] = levels;
  if (!top) return filterData;

  const rowsBelow = deeper.flatMap(({ subListData }) => subListData);
  const findChildren = ({ value }: FacetValue) => {
    const children = rowsBelow.filter(({ parentId }) => parentId === value);
    return value === NUMBERED_LINES_CATEGORY ? children.sort(compareLines) : children;
  };
  const grow = (row: FacetValue, place: number, path: number[] = []): FacetValue => {
    const children = path.length < LEVELS ? findChildren(row) : [];
    if (children.length === 0) return { ...row, path };
    // Index 0 is the "All" row.
    const subListData = children.map((child, index) => grow(child, index + 1, [...path, place]));
    return { ...row, path, subListData: [makeAllRow(row), ...subListData] };
  };
  const topRows = top.subListData.filter(row => findChildren(row).length > 0);
  const tree = { ...top, subListData: topRows.map((row, index) => grow(row, index)) };
  return [tree, ...filterData.filter(facet => !isCategoriesFacet(facet))];
}

/** By category id. */
export type ChosenCategories = Record<string, FacetValue | undefined>;

/** The categories for which the list was opened are preselected. */
export const categoriesFromFilterSegments = (segments: readonly FilterSegment[] = []): ChosenCategories =>
  Object.fromEntries(
    segments
      .filter(({ type }) => type === FilterType.Categories)
      .map(segment => [
        segment.value,
        { ...segment, meta: { ...getMeta(segment.parentId), modifiedValue: segment.value } },
      ]),
  );

/** The categories among the applied filters of a list, as what the list is for. */
export const getChosenSegments = (filters: readonly FacetValue[]): FilterSegment[] =>
  filters
    .filter(({ meta }) => meta.parentKeyVal.key === 'categories')
    .map(({ value, parentId, description }) => ({
      type: FilterType.Categories,
      value,
      parentId,
      description,
    }));

/** In the order of their ids. */
export const arraySelectedCategories = (chosen: ChosenCategories): FacetValue[] =>
  Object.values(chosen).filter(row => row !== undefined);

/** The ids of all ancestors and descendants of a category. */
function findRelatives(id: string, rows: readonly FacetValue[], above: string[] = []): string[] | undefined {
  for (const row of rows) {
    // The "All" row has the id of its category, and selects it where the category itself is only a heading.
    const below = row.subListData ?? [];
    if (String(row.value) === id)
      return [...above, ...below.flatMap(collectIds)].filter(other => other !== id);
    const found = findRelatives(id, below, [...above, String(row.value)]);
    if (found) return found;
  }
  return undefined;
}

const collectIds = (row: FacetValue): string[] => [
  String(row.value),
  ...(row.subListData ?? []).flatMap(collectIds),
];

/** Toggles a category. Selecting one deselects its ancestors and descendants. */
export function toggleCategory(
  chosen: ChosenCategories,
  row: FacetValue,
  tree: readonly FacetValue[],
): ChosenCategories {
  const id = String(row.value);
  const { [id]: current, ...others } = chosen;
  if (current) return others;
  const relatives = new Set(findRelatives(id, tree));
  return {
    ...Object.fromEntries(Object.entries(others).filter(([other]) => !relatives.has(other))),
    [id]: row,
  };
}
