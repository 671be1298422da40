import { constants } from '@/api/constants';
import { pathSegments } from '@/api/pathSegment';
import type { Query } from '@/api/query';

import type { ListingEntry } from '../model/types';
import { cleanSlug } from './cleanSlug';
import { getFromPlatform } from './getFromPlatform';

type ListingParams = Query & { pageSize?: number | null };

export type ListingRequest = {
  /** Where a search term leads, as the platform has resolved it. */
  segment?: string;
  /** Of a category or a collection; it takes the place of category ids. */
  slug?: string;
  params?: ListingParams;
};

/** What a page of products tells of itself. */
export type ProductPage = { entries: ListingEntry[]; number: number; totalItems: number; totalPages: number };

const DEFAULT_PAGE_SIZE = 20;

/** One page of a listing. The caller knows what else the answer holds. */
export async function fetchListing<Listing = { products: ProductPage }>({
  segment,
  slug,
  params = {},
}: ListingRequest) {
  const { categories, ...others } = params;
  const place = segment || slug;
  return getFromPlatform<Listing>(
    'fetchListing',
    place ? `${constants.url_paths.listing}/${pathSegments(cleanSlug(place))}` : constants.url_paths.listing,
    {
      params: {
        ...others,
        ...(!slug && categories !== undefined && { categories }),
        pageSize: params.pageSize ?? DEFAULT_PAGE_SIZE,
      },
    },
  );
}
