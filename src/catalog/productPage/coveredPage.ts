import { useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback, useDeferredValue, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/**
 * A page with so many screens above it is never visible. The one directly below the top can be seen during a swipe
 * back.
 */
const NEVER_SEEN = 2;

/**
 * Whether this page is so deep in the stack that it can render nothing. Shoppers who go from product to product can
 * leave hundreds of pages behind.
 */
export function useIsDeepInStack(): boolean {
  const { key } = useRoute();
  const isDeepInStack = useNavigationState(({ routes, index }) => {
    const position = routes.findIndex(route => route.key === key);
    return index - position >= NEVER_SEEN;
  });
  // Deferred, so that the rendering of hidden pages doesn't delay the visible one.
  return useDeferredValue(isDeepInStack);
}

/** Props for a scroll view that restore its position after its content was unmounted. */
export function useScrollRestoration(isAway: boolean) {
  const offset = useRef(0);
  const height = useRef(0);
  // Keeps the height until the content has been rendered again.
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
