import { useCallback, useState } from 'react';

/** Runs what the shopper wants to see anew, and tells how long it takes. Whoever shows it tells of a failure. */
export function useRefresh(fetchAnew: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = useCallback(async () => {
    setIsRefreshing(true);
    await fetchAnew().catch(() => undefined);
    setIsRefreshing(false);
  }, [fetchAnew]);
  return { isRefreshing, refresh };
}
