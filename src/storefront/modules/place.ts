import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';
import type { RefObject } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { ViewInstance } from 'react-native';

import { readFrame } from '@/platform/frame';
import { useStoreSelector } from '@/store/hooks';

/** Notifies elements on a scrolling page that their position may have changed. */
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

/** Calls `onMeasured` with the view's top and bottom on the screen, whenever they may have changed. */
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

/** Calls `onNear` whenever the view is on the screen, or less than one screen height away from it. */
export const useOnNear = (view: View, onNear: () => void) =>
  useEdges(view, (top, bottom) => {
    const { height } = readFrame();
    if (top < 2 * height && bottom > -height) onNear();
  });

/** Whether the view is visible. Animations and countdowns pause while it isn't. */
export function useIsInSight(view: View): boolean {
  const [isOnScreen, setIsOnScreen] = useState(false);
  useEdges(view, (top, bottom) => setIsOnScreen(top < readFrame().height && bottom > 0));
  const isFocused = useIsFocused();
  const isAppInFront = useStoreSelector(state => state.appState !== 'background');
  return isOnScreen && isFocused && isAppInFront;
}
