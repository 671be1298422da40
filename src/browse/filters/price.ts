import { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup } from '@/catalog/requests/listings';
import { prependCurrencyCode } from '@/localization/format/prices';
import { filterTexts } from '@/localization/texts/filterTexts';

import { EMPTY_FILTER_DATA } from './types';
import type { FacetValue, FilterFacet } from './types';

/** Two prices as texts. */
export type PriceRange = { from: string; until: string };

export const isPriceFacet = ({ type }: FacetGroup): boolean => type === FilterType.Price;

/** The highest price in the list. */
export const getPriceUpperBound = (facet?: FacetGroup): number =>
  facet?.values?.[0]?.[0]?.valueUpperBound ?? 0;

export const getDefaultBoundsForPriceFilter = (facet: FacetGroup): PriceRange => ({
  from: '0',
  until: String(getPriceUpperBound(facet)),
});

export const toRangeText = ({ from, until }: PriceRange): string => `${from}-${until}`;

/** The one row of the price facet, which begins with the whole range. */
export function getPriceRangeSubListData(facet: FacetGroup): FacetValue[] {
  const { key: _key, subListData: _rows, ...fields } = facet as FacetGroup & { subListData?: unknown };
  const [firstValue] = facet.values?.[0] ?? [];
  return [
    {
      value: 0,
      ...fields,
      ...firstValue,
      meta: {
        modifiedValue: toRangeText(getDefaultBoundsForPriceFilter(facet)),
        isSelected: false,
        parentKeyVal: { key: 'price', value: filterTexts.filterTypes[FilterType.Price]! },
      },
    },
  ];
}

export function getSelectedPriceRangeFromFilterData(
  filterData: readonly FilterFacet[] = EMPTY_FILTER_DATA,
): PriceRange | undefined {
  const [row] = (filterData.find(isPriceFacet)?.subListData ?? []) as FacetValue[];
  const range = row?.meta.modifiedValue;
  if (typeof range !== 'string') return undefined;
  const [from = '', until = ''] = range.split('-');
  return { from, until };
}

export const isWholeRange = (facet: FacetGroup, range: PriceRange): boolean =>
  toRangeText(range) === toRangeText(getDefaultBoundsForPriceFilter(facet));

const getTopStep = () => Math.max(...filterTexts.priceRanges);

/** What the range picker offers: round prices, and the highest of the list. */
export function makePriceRangeItems(upperBound: number): { label: string; value: string }[] {
  const steps = filterTexts.priceRanges.filter(step => step <= upperBound);
  const lastStep = steps.at(-1) ?? 0;
  const isBetweenSteps = upperBound !== lastStep && upperBound < getTopStep();
  const lastLabel = isBetweenSteps ? String(upperBound) : `${lastStep + 1}+`;
  return [
    ...steps.map(step => ({ label: prependCurrencyCode(step), value: String(step) })),
    { label: prependCurrencyCode(lastLabel), value: String(upperBound) },
  ];
}

/** "$100-$1000+"; a text that is no plain range stays as it is. */
export function describePriceRange(range: string): string {
  const numbers = range.match(/\d+/g) ?? [];
  if (numbers.length !== 2) return range;
  const [from, until] = numbers.map(Number) as [number, number];
  const top = getTopStep();
  return `${prependCurrencyCode(from)}-${prependCurrencyCode(until > top ? `${top}+` : until)}`;
}
