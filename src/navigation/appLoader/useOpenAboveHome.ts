import { useCallback, useEffect, useRef } from 'react';

import { doToggleSearchModalVisibility } from '@/browse/search/slice';
import { useIsUserPastOnboarding } from '@/session/hooks';
import { getUserHasPassedOnboarding } from '@/session/slices/flags';
import { getStore, getStoreState } from '@/store/getStore';

import { untilPaid } from '../payingShopper';
import { rootNavigationRef } from '../rootNavigation';

/** During the start the home tabs replace all open screens, so nothing can be opened earlier. */
function isShopOpen(): boolean {
  if (!rootNavigationRef.isReady() || !getUserHasPassedOnboarding(getStoreState().user)) return false;
  const mainStack = rootNavigationRef.getRootState()?.routes[0]?.state;
  return !!mainStack?.routes.some(({ name }) => name === 'HomeTabs');
}

/**
 * For links, notifications and quick actions: calls `open` at once, or as soon as the home tabs are open and nobody is
 * paying. If there are several, only the latest is opened.
 */
export function useOpenAboveHome({ mayInterruptPayment = false } = {}): (open: () => void) => void {
  const held = useRef<() => void>(undefined);

  const openHeld = useCallback(async () => {
    if (!held.current) return;
    if (!mayInterruptPayment) await untilPaid();
    if (!held.current || !isShopOpen()) return;
    const open = held.current;
    held.current = undefined;
    // An open search would hide the new screen.
    getStore().dispatch(doToggleSearchModalVisibility(false));
    open();
  }, [mayInterruptPayment]);

  const hasPassedOnboarding = useIsUserPastOnboarding();
  useEffect(() => void openHeld(), [openHeld, hasPassedOnboarding]);
  useEffect(() => rootNavigationRef.addListener('state', openHeld), [openHeld]);

  return useCallback(
    open => {
      held.current = open;
      void openHeld();
    },
    [openHeld],
  );
}
