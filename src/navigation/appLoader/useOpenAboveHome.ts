import { useCallback, useEffect, useRef } from 'react';

import { doToggleSearchModalVisibility } from '@/browse/search/slice';
import { useIsUserPastOnboarding } from '@/session/hooks';
import { getUserHasPassedOnboarding } from '@/session/slices/flags';
import { getStore, getStoreState } from '@/store/getStore';

import { rootNavigationRef } from '../rootNavigation';

/** At a start the home tabs replace whatever is open, so nothing may open before them. */
function isShopOpen(): boolean {
  if (!rootNavigationRef.isReady() || !getUserHasPassedOnboarding(getStoreState().user)) return false;
  const mainStack = rootNavigationRef.getRootState()?.routes[0]?.state;
  return !!mainStack?.routes.some(({ name }) => name === 'HomeTabs');
}

/** For what comes from outside the app: opens it at once, or the latest of it when the shop is open. */
export function useOpenAboveHome(): (open: () => void) => void {
  const held = useRef<() => void>(undefined);

  const openHeld = useCallback(() => {
    if (!held.current || !isShopOpen()) return;
    const open = held.current;
    held.current = undefined;
    // An open search would hide the new screen.
    getStore().dispatch(doToggleSearchModalVisibility(false));
    open();
  }, []);

  const hasPassedOnboarding = useIsUserPastOnboarding();
  useEffect(openHeld, [openHeld, hasPassedOnboarding]);
  useEffect(() => rootNavigationRef.addListener('state', openHeld), [openHeld]);

  return useCallback(
    open => {
      held.current = open;
      openHeld();
    },
    [openHeld],
  );
}
