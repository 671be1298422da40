import { useCallback, useState } from 'react';

/** Wraps an asynchronous call, and tells while it runs. A failure goes on to the caller. */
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

/** Refetches something and tells while it runs. Failures are shown by whoever renders the data. */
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
