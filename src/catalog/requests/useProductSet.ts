import { useInfiniteQuery } from '@tanstack/react-query';

import { fetchSet, getNextPage } from './listings';
import type { SetParams } from './listings';

/** The pages of a product set that have been fetched so far. Components with the same parameters share them. */
export function useProductSet({ slugOrId, ...params }: SetParams & { slugOrId: string | number }) {
  const { data, ...query } = useInfiniteQuery({
    queryKey: ['product-set', { slugOrId, ...params }],
    queryFn: ({ pageParam }) => fetchSet(slugOrId, { pageIndex: pageParam, ...params }),
    initialPageParam: 1,
    getNextPageParam: getNextPage,
    refetchOnMount: false,
  });
  return { ...query, data: data?.pages };
}
