import { sortTexts } from '@/localization/texts/sortTexts';

type SortKey = 'popularity' | 'newest' | 'priceLowToHigh' | 'priceHighToLow';

/** A sort order for lists. Options are identified by their `label`. */
export type SortOption = {
  /** The caption, in the language of the run that made it. */
  label: string;
  key: SortKey;
  /** What it adds to a listing's request; the parameter "default" adds nothing. */
  params: { param: string; value: string }[];
  isSelected: boolean;
};

const makeOption = (key: SortKey, params: Record<string, string>, isSelected = false): SortOption => ({
  key,
  label: sortTexts[key],
  params: Object.entries(params).map(([param, value]) => ({ param, value })),
  isSelected,
});

export const DEFAULT_SELECTION = makeOption('popularity', { default: 'default' }, true);

export const SORTING_OPTIONS: readonly SortOption[] = [
  DEFAULT_SELECTION,
  makeOption('newest', { sort: 'newitems' }),
  makeOption('priceLowToHigh', { sort: 'price', sortdirection: 'asc' }),
  makeOption('priceHighToLow', { sort: 'price', sortdirection: 'desc' }),
];

export const findSortOption = (key: unknown): SortOption | undefined =>
  SORTING_OPTIONS.find(option => option.key === key);
