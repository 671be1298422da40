import { badRequest } from '../../errors.ts';
import type { RequestLocale, SandboxRequest } from '../../router.ts';
import { categoryById, categoryName } from '../data/categories.ts';
import type { CatalogueProduct } from '../data/products.ts';
import { listingEntry } from './entry.ts';
import { facetGroups } from './facets.ts';
import { filterProducts, valuesOf } from './filter.ts';
import { lowestPriceIn } from './prices.ts';

const LARGEST_PAGE = 100;

export interface ListingRequest extends Pick<SandboxRequest, 'query' | 'locale' | 'origin'> {
  products: readonly CatalogueProduct[];
  /** Names the categories that the list was opened with; its filter starts with them chosen. */
  openedWith: URLSearchParams;
  pageSize: number;
  /** Where the links of the filters begin. */
  baseUrl: string;
}

/** One page of products with everything that they can be narrowed and sorted by. */
export const listingPage = (request: ListingRequest) => {
  const { products, query, locale } = request;
  const found = sorted(filterProducts(products, query, locale.region), query, locale);
  const pageSize = Math.min(wholeNumber(query, 'pageSize', request.pageSize), LARGEST_PAGE);
  const pageIndex = wholeNumber(query, 'pageIndex', 1);
  const start = (pageIndex - 1) * pageSize;
  const opened = valuesOf(request.openedWith, 'categories').flatMap(id => categoryById(Number(id)) ?? []);
  return {
    products: {
      entries: found.slice(start, start + pageSize).map(product => listingEntry(product, request)),
      number: pageIndex,
      totalItems: found.length,
      totalPages: Math.ceil(found.length / pageSize),
    },
    facetGroups: facetGroups(found, locale, opened[0]),
    filterSegments: opened.map(category => ({
      type: 6,
      value: category.id,
      parentId: category.parentId,
      description: categoryName(category, locale.language),
    })),
    config: pageConfig(pageIndex, pageSize, query),
    breadCrumbs: [],
    searchTerm: query.get('query'),
    facetsBaseUrl: request.baseUrl,
    _sorts: null,
    _clearUrl: null,
    _isClearHidden: false,
    gender: null,
    genderName: null,
  };
};

const sorted = (
  products: CatalogueProduct[],
  query: URLSearchParams,
  { region }: RequestLocale,
): CatalogueProduct[] => {
  const direction = query.get('sortdirection')?.toLowerCase() === 'desc' ? -1 : 1;
  switch (query.get('sort')?.toLowerCase()) {
    case 'newitems':
      return products.toSorted((a, b) => b.releasedAt.getTime() - a.releasedAt.getTime());
    case 'price':
      return products.toSorted((a, b) => direction * (lowestPriceIn(region, a) - lowestPriceIn(region, b)));
    default:
      return products;
  }
};

const wholeNumber = (query: URLSearchParams, name: string, otherwise: number): number => {
  const text = query.get(name);
  if (text === null || text === '') return otherwise;
  const number = Number(text);
  if (!Number.isSafeInteger(number) || number < 1)
    throw badRequest(`"${name}" must be a whole number from 1.`);
  return number;
};

const FILTER_TYPES = [
  { id: 0, deep: -1, order: 0 },
  { id: 10, deep: -1, order: 1 },
  { id: 24, deep: 0, order: 2 },
  { id: 11, deep: -1, order: 3 },
  { id: 9, deep: -1, order: 4 },
  { id: 6, deep: 1, order: 5 },
  { id: 6, deep: 2, order: 6 },
  { id: 6, deep: 3, order: 7 },
];

const pageConfig = (pageIndex: number, pageSize: number, query: URLSearchParams) => ({
  pageIndex,
  pageSize,
  mobilePageSize: null,
  filtersStartHidden: false,
  filterTypes: FILTER_TYPES,
  noResultsImageUrl: null,
  discount: null,
  availableSorts: [],
  sort: (query.get('sort') || 'ranking').toUpperCase(),
  sortDirection: (query.get('sortdirection') || 'asc').toUpperCase(),
  query: null,
  encodedQuery: null,
  showChildrenCategories: false,
  removeSingleValueFacets: false,
  mixedMode: { startDate: '/Date(1585821060000)/', endDate: '/Date(1585821060000)/', forceFullPrice: false },
  imageSizes: [],
  contextFilters: null,
  scenarios: null,
});
