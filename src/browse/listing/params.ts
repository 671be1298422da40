import type { FacetValue } from '../filters/types';
import { stringifyQueryParams } from '../search/intent';
import type { SortOption } from '../sort/options';

export const getSortParams = ({ params }: SortOption): Record<string, string> =>
  Object.fromEntries(
    params.filter(({ param }) => param !== 'default').map(({ param, value }) => [param, value]),
  );

/** What chosen filters add to a request. A product set also needs to know in which categories sizes were chosen. */
export function getFilterParams(
  rows: readonly FacetValue[],
  withSizeCategories = false,
): Record<string, string> {
  const valuesByParam = new Map<string, Set<string | number>>();
  const add = (param: string, value: string | number) =>
    valuesByParam.set(param, (valuesByParam.get(param) ?? new Set()).add(value));

  for (const { value, groupsOn, meta } of rows) {
    const param = meta.parentKeyVal.key;
    for (const sent of [meta.modifiedValue ?? value].flat()) add(param, sent);
    if (withSizeCategories && param === 'sizes' && groupsOn) add('categories', groupsOn);
  }
  return stringifyQueryParams(
    Object.fromEntries([...valuesByParam].map(([param, values]) => [param, [...values]])),
  );
}
