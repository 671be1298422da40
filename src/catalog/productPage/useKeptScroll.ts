import { useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** Properties with which a scrolling view that was put away begins where it was when it was last shown. */
export function useKeptScroll(isAway: boolean) {
  const offset = useRef(0);
  const height = useRef(0);
  // What fills the view again may come later than the view.
  const [minHeight, setMinHeight] = useState(0);
  useEffect(() => {
    if (isAway) setMinHeight(height.current);
  }, [isAway]);

  const ref = useCallback((view: ScrollViewInstance | null) => {
    if (offset.current > 0) view?.scrollTo({ y: offset.current, animated: false });
  }, []);
  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  }, []);
  const onContentSizeChange = useCallback((_width: number, contentHeight: number) => {
    height.current = contentHeight;
  }, []);
  return { scrollProps: { ref, onScroll, onContentSizeChange, scrollEventThrottle: 100 }, minHeight };
}
