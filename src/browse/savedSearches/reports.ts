import { logEventWithParams } from '@/analytics/events';
import { getTimeStamp, removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

import type { FacetValue } from '../filters/types';
import type { SaveSearchPayload } from './slice';
import type { SavedSearch } from './types';

/** Tells analytics and campaigns what becomes of saved searches. */

const describeFilters = (rows: readonly FacetValue[]) =>
  rows.map(({ description, parentId, value, meta }) =>
    JSON.stringify({ description, parentId, value, parentKey: meta.parentKeyVal.key }),
  );

const describe = ({ hasSeenTooltip, categoryId, name, slug, selectedFilters, sort }: SaveSearchPayload) =>
  stringifyObjectValues({
    fromTooltip: hasSeenTooltip,
    searchTerm: categoryId ?? name ?? slug,
    filterArray: describeFilters(selectedFilters),
    sortOptions: sort.label,
  });

const markLastSave = () => setOneSignalTags({ lastSavedSearchAt: getTimeStamp() });

export function reportSave(payload: SaveSearchPayload): void {
  logEventWithParams('saveSearchAdd', describe(payload));
  markLastSave();
}

export function reportForget(payload: SaveSearchPayload, wasLast: boolean): void {
  logEventWithParams('saveSearchDelete', describe(payload));
  if (wasLast) removeOneSignalTags('lastSavedSearchAt');
}

export const reportBulkDelete = (deleted: readonly SavedSearch[]): void =>
  logEventWithParams(
    'saveSearchBulkDelete',
    stringifyObjectValues({
      searchTerms: deleted.map(({ categoryId, name }) =>
        categoryId === undefined ? name : String(categoryId),
      ),
    }),
  );

export function reportEdit({ name, selectedFilters, sort }: SavedSearch): void {
  const filterArray = describeFilters(selectedFilters);
  logEventWithParams(
    'saveSearchEdit',
    stringifyObjectValues({ searchTerm: name, filterArray, sortOptions: sort.label }),
  );
  markLastSave();
}
