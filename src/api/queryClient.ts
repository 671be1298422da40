import { focusManager, QueryClient } from '@tanstack/react-query';
import type { QueryKey } from '@tanstack/react-query';

import { isFinalAnswer } from './errors/failureKinds';

export const QUERY_STALE_TIME = { FIVE_MINUTES: 300000 } as const;

/** Not 0: a result would count as fresh for as long as the device's clock was set back. */
const NEVER_FRESH = -Infinity;
const CACHE_TIME = 60000;
const RETRIES = 2;

const shouldRetry = (failures: number, error: Error) => failures < RETRIES && !isFinalAnswer(error);

/** Short delays, so that a failure shows soon on a screen that is waiting for the result. */
const getRetryDelay = (attempt: number) => 500 * 2 ** attempt;

// The app itself tells when queries are to run again after its return. In hidden browser tabs they would stop at a
// failure, and wait for that.
focusManager.setEventListener(() => undefined);
focusManager.setFocused(true);

/** Requests are sent even if the device seems offline: a failure can be shown, a paused request can't. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      staleTime: NEVER_FRESH,
      retry: shouldRetry,
      retryDelay: getRetryDelay,
      refetchOnReconnect: ({ state }) => state.status === 'error',
    },
    mutations: { networkMode: 'always' },
  },
});

type Call<Result> = {
  queryKey: string | QueryKey;
  queryFn: () => Promise<Result>;
  /** How long a result counts as fresh, in ms. */
  staleTime?: number;
};

/** Runs a platform call through the query cache: callers of one key share a request, failures are retried. */
export async function querifyApiCall<Result>({
  queryKey,
  queryFn,
  staleTime = NEVER_FRESH,
}: Call<Result>): Promise<Result> {
  const key = typeof queryKey === 'string' ? [queryKey] : queryKey;
  const result = await queryClient.fetchQuery({
    queryKey: key,
    // The query cache doesn't accept undefined.
    queryFn: async () => (await queryFn()) ?? null,
    staleTime,
    gcTime: CACHE_TIME,
    retry: shouldRetry,
  });
  if (!result) throw new Error(`Error with fetching query: ${key}`);
  return result;
}
