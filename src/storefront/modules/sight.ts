import { useIsFocused } from '@react-navigation/native';
import { createContext, useCallback, useContext, useSyncExternalStore } from 'react';

import { useStoreSelector } from '@/store/hooks';

/** Follows which modules of a page are on the screen, without drawing the page again. */
export function createSight() {
  let seenKeys: ReadonlySet<string> | undefined;
  const listeners = new Set<() => void>();
  return {
    setSeen(keys: Iterable<string>) {
      seenKeys = new Set(keys);
      listeners.forEach(listener => listener());
    },
    /** Until the page knows better, everything that is drawn is seen. */
    isSeen: (key: string) => seenKeys?.has(key) ?? true,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export type Place = { sight: ReturnType<typeof createSight>; moduleKey: string };

/** The module that a component stands in. */
export const PlaceContext = createContext<Place>({ sight: createSight(), moduleKey: '' });

/** False while nobody can see the module: what moves or ticks rests then. */
export function useIsInSight(): boolean {
  const { sight, moduleKey } = useContext(PlaceContext);
  const isOnPage = useSyncExternalStore(
    sight.subscribe,
    useCallback(() => sight.isSeen(moduleKey), [sight, moduleKey]),
  );
  const isScreenFocused = useIsFocused();
  const isAppInFront = useStoreSelector(state => state.appState !== 'background');
  return isOnPage && isScreenFocused && isAppInFront;
}
