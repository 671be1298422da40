import { useCallback, useState } from 'react';

/** Wraps an asynchronous function, and returns whether it is running. Errors are passed to the caller. */
export function useBusy<Args extends unknown[], Result>(
  call: (...args: Args) => Promise<Result>,
  isBusyAtFirst = false,
) {
  const [isBusy, setIsBusy] = useState(isBusyAtFirst);
  const run = useCallback(
    async (...args: Args) => {
      setIsBusy(true);
      try {
        return await call(...args);
      } finally {
        setIsBusy(false);
      }
    },
    [call],
  );
  return [isBusy, run] as const;
}

/**
 * Refetches data, and returns whether that is running. Errors are ignored, since the component that renders the data
 * shows them.
 */
export function useRefresh(fetchAnew: () => Promise<unknown>) {
  const [isRefreshing, run] = useBusy(fetchAnew);
  const refresh = useCallback(() => run().catch(() => undefined), [run]);
  return { isRefreshing, refresh };
}

/** The same as `useBusy`, with named results. */
export function useAsyncFuncWithPreAndPostLoading<Args extends unknown[], Result>(
  call: (...args: Args) => Promise<Result>,
  isLoadingAtFirst?: boolean,
) {
  const [loading, callAsyncFuncWhileSettingState] = useBusy(call, isLoadingAtFirst);
  return { callAsyncFuncWhileSettingState, loading };
}
