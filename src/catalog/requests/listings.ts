import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { id, list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { Shape, ValueOf } from '@/api/shapes';
import { pathSegments } from '@/api/urlParts';
import type { Query } from '@/api/urlParts';
import { getLocalizationHeaders } from '@/localization/locale';

import type { FilterType } from '../model/enumerations';
import { listingEntryShape } from '../model/shapes';

const filterType: Shape<FilterType> = number;

/** A value that a listing can be narrowed to. */
const facetValueShape = record({
  /** An id or the position of a size. Of the price facet: its lowest price, which is never sent back. */
  value: number,
  /** Of the price facet: the highest price in the list. */
  valueUpperBound: maybe(number),
  description: maybe(text),
  slug: maybe(text),
  /** Of a category; 0 at the top. */
  parentId: maybe(number),
  /** Of a size: the category in whose scale it is counted. */
  groupsOn: maybe(number),
});
export type FacetValueRecord = ValueOf<typeof facetValueShape>;

/** Values that belong together. */
const facetGroupShape = record({
  type: filterType,
  /** Its name, for most groups also that of their query parameter. */
  key: text,
  description: orElse(text, ''),
  values: list(list(facetValueShape)),
  /** Of the sizes of a top category: its id. */
  dynamic: maybe(number),
  /** Of categories: how far below the top they are, from 1. */
  deep: maybe(number),
});
export type FacetGroup = ValueOf<typeof facetGroupShape>;

/** The filters with which a list was opened. They can't be removed. */
const filterSegmentShape = record({
  type: filterType,
  value: id,
  parentId: maybe(number),
  description: maybe(text),
});
export type FilterSegment = ValueOf<typeof filterSegmentShape>;

const productsShape = record({
  entries: list(listingEntryShape),
  /** Of this page, from 1. */
  number: orElse(number, 1),
  totalItems: orElse(number, 0),
  totalPages: orElse(number, 1),
});

/** A page of products. */
export const listingPageShape = record({
  /** May be left out where nothing is found. */
  products: orElse(productsShape, productsShape({})),
  /** Those of the first page make the list's filter. */
  facetGroups: maybe(list(facetGroupShape)),
  filterSegments: maybe(list(filterSegmentShape)),
  /** Only a product set has one. */
  name: maybe(text),
});
export type ListingPage = ValueOf<typeof listingPageShape>;

export const getNextPage = ({ products: { number: page, totalPages } }: ListingPage): number | undefined =>
  page < totalPages ? page + 1 : undefined;

/** Removes outer slashes, the query and the hash from a slug, which may come from a link. */
function cleanSlug(slug: string | number): string {
  const [address = ''] = String(slug).split(/[?#]/);
  return address.replace(/^\/+|\/+$/g, '');
}

const DEFAULT_PAGE_SIZE = 20;

type ListingRequest = {
  /** Where a search term leads, as the platform has resolved it. */
  segment?: string;
  /** Of a category or a collection; it takes the place of category ids. */
  slug?: string;
  params?: Query & { pageSize?: number | null };
};

export async function fetchListing({ segment, slug, params = {} }: ListingRequest): Promise<ListingPage> {
  const { categories, ...others } = params;
  const { listing } = constants.url_paths;
  const place = segment || slug;
  return request({
    name: 'fetchListing',
    path: place ? `${listing}/${pathSegments(cleanSlug(place))}` : listing,
    query: {
      ...others,
      ...(!slug && { categories }),
      pageSize: params.pageSize ?? DEFAULT_PAGE_SIZE,
    },
    answer: listingPageShape,
  });
}

export type SetParams = Query & { pageIndex?: number; pageSize?: number | string; sort?: string };

/** A slug from a link may contain filters in its query. */
const getLinkedParams = (slug: string | number) =>
  Object.fromEntries(new URLSearchParams(/\?([^#]*)/.exec(String(slug))?.[1]));

/** A page of the products that the shop has put together. */
export async function fetchSet(slugOrId: string | number, params: SetParams = {}): Promise<ListingPage> {
  const linked = getLinkedParams(slugOrId);
  return request({
    name: 'fetchSet',
    path: constants.url_paths.sets(cleanSlug(slugOrId)),
    query: {
      ...linked,
      ...params,
      pageSize: params.pageSize ?? 10,
      sort: params.sort ?? linked.sort ?? 'ranking',
    },
    headers: { ...constants.headers.host, ...getLocalizationHeaders() },
    answer: listingPageShape,
  });
}
