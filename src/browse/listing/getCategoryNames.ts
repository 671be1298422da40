import type { CategoryList } from '@/catalog/categories/slice';
import { FilterType } from '@/catalog/model/enumerations';
import type { ListingPage } from '@/catalog/requests/listings';

/** The top categories whose sizes a list offers; "" for one that isn't known. */
export const getCategoryNames = ({ facetGroups }: Pick<ListingPage, 'facetGroups'>, { byId }: CategoryList) =>
  (facetGroups ?? [])
    .filter(({ type }) => type === FilterType['Sizes By Category'])
    .map(({ dynamic }) => byId[dynamic!]?.name ?? '');
