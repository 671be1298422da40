import { useCallback, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** Properties with which a scrolling view begins where it was when it was last shown. */
export function useKeptScroll() {
  const offset = useRef(0);
  const ref = useCallback((view: ScrollViewInstance | null) => {
    if (offset.current > 0) view?.scrollTo({ y: offset.current, animated: false });
  }, []);
  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  }, []);
  return { ref, onScroll, scrollEventThrottle: 100 };
}
