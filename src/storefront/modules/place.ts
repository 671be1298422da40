import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';
import type { RefObject } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { ViewInstance } from 'react-native';

import { useStoreSelector } from '@/store/hooks';
import { HEIGHT } from '@/styles/dimensions';

/** Tells the parts of a scrolling page that they may have moved. */
export function createPage() {
  const listeners = new Set<() => void>();
  return {
    move: () => listeners.forEach(listener => listener()),
    follow(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const PageContext = createContext(createPage());

type View = RefObject<ViewInstance | null>;

/** Hands on the view's upper and lower edge on the screen, whenever they may have changed. */
function useEdges(view: View, onMeasured: (top: number, bottom: number) => void) {
  const page = useContext(PageContext);
  const measure = useEffectEvent(() =>
    view.current?.measureInWindow((_, top, width, height) => {
      // On a covered screen it has no size.
      if (view.current && width > 0) onMeasured(top, top + height);
    }),
  );
  useEffect(() => page.follow(() => measure()), [page]);
  useEffect(() => void measure());
}

/** Calls whenever the view is found on the screen or less than a screen away from it. */
export const useOnNear = (view: View, onNear: () => void) =>
  useEdges(view, (top, bottom) => {
    if (top < 2 * HEIGHT && bottom > -HEIGHT) onNear();
  });

/** False while nobody can see the view: what moves or ticks rests then. */
export function useIsInSight(view: View): boolean {
  const [isOnScreen, setIsOnScreen] = useState(false);
  useEdges(view, (top, bottom) => setIsOnScreen(top < HEIGHT && bottom > 0));
  const isFocused = useIsFocused();
  const isAppInFront = useStoreSelector(state => state.appState !== 'background');
  return isOnScreen && isFocused && isAppInFront;
}
