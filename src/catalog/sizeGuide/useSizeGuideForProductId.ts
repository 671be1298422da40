import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { QUERY_STALE_TIME } from '@/api/queryClient';

import { fetchProductSizeGuides } from '../requests/products';

type Context = { queryKey: readonly [string, number] };

/** The cache takes null for nothing. */
export const queryProductSizeGuidesById = async ({ queryKey: [, productId] }: Context) =>
  (await fetchProductSizeGuides(productId)) ?? null;

type Options = { enabled?: boolean; staleTime?: number };

export function useSizeGuideForProductId(productId: number, options?: Options) {
  const { data, status, error, fetchStatus } = useQuery({
    queryKey: ['sizeguides', productId] as const,
    queryFn: queryProductSizeGuidesById,
    staleTime: QUERY_STALE_TIME.FIVE_MINUTES,
    ...options,
  });
  const isIdle = status === 'pending' && fetchStatus === 'idle';
  return useMemo(
    () => ({
      data: data ?? undefined,
      status: status === 'pending' ? (isIdle ? 'idle' : 'loading') : status,
      error,
    }),
    [data, status, isIdle, error],
  );
}
