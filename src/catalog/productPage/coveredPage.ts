import { useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback, useDeferredValue, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

/** The page below the one on top can be seen while that is swiped away. */
const NEVER_SEEN = 2;

/**
 * Whether so many screens lie above this one that it can't come into view at once. Whoever goes from product to
 * product leaves pages by the hundred behind.
 */
export function useIsDeepInStack(): boolean {
  const { key } = useRoute();
  const isDeepInStack = useNavigationState(({ routes, index }) => {
    const position = routes.findIndex(route => route.key === key);
    return index - position >= NEVER_SEEN;
  });
  // Neither putting a page away nor getting it out again may hold up the page that is looked at.
  return useDeferredValue(isDeepInStack);
}

/** Properties with which a scrolling view that was put away begins where it was when it was last shown. */
export function useScrollRestoration(isAway: boolean) {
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
