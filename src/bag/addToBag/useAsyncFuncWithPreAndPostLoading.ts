import { useCallback, useState } from 'react';

/** Tells while an asynchronous call runs. Its failure goes on to the caller. */
export function useAsyncFuncWithPreAndPostLoading<Args extends unknown[], Result>(
  call: (...args: Args) => Promise<Result>,
  isLoadingAtFirst = false,
) {
  const [loading, setLoading] = useState(isLoadingAtFirst);
  const callAsyncFuncWhileSettingState = useCallback(
    async (...args: Args) => {
      setLoading(true);
      try {
        return await call(...args);
      } finally {
        setLoading(false);
      }
    },
    [call],
  );
  return { callAsyncFuncWhileSettingState, loading };
}
