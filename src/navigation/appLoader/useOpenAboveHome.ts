import { useCallback, useEffect, useRef } from 'react';

import { doToggleSearchModalVisibility } from '@/browse/search/slice';
import { hideAlert } from '@/components/organisms/alert/slice';
import { useIsUserPastOnboarding } from '@/session/hooks';
import { getUserHasPassedOnboarding } from '@/session/slices/flags';
import { getStore, getStoreState } from '@/store/getStore';

import { isReadingThanks, untilPaid } from '../payingShopper';
import { rootNavigationRef } from '../rootNavigation';

/** During the start the home tabs replace all open screens, so nothing can be opened earlier. */
function isShopOpen(): boolean {
  if (!rootNavigationRef.isReady() || !getUserHasPassedOnboarding(getStoreState().user)) return false;
  const mainStack = rootNavigationRef.getRootState()?.routes[0]?.state;
  return !!mainStack?.routes.some(({ name }) => name === 'HomeTabs');
}

/**
 * For links, notifications and quick actions: calls `open` at once, or as soon as the home tabs are open and nobody is
 * paying. If there are several, only the latest is opened. What comes during a payment also waits until the thanks are
 * left; what is tapped while they are open doesn't.
 */
export function useOpenAboveHome({ mayInterruptPayment = false } = {}): (open: () => void) => void {
  const held = useRef<() => void>(undefined);

  const openHeld = useCallback(
    async (isTappedAtThanks = false) => {
      if (!held.current) return;
      if (!mayInterruptPayment && !isTappedAtThanks) await untilPaid();
      if (!held.current || !isShopOpen()) return;
      const open = held.current;
      held.current = undefined;
      // An open search would hide the new screen, and so would a question above the thanks.
      getStore().dispatch(doToggleSearchModalVisibility(false));
      if (isTappedAtThanks) getStore().dispatch(hideAlert());
      open();
    },
    [mayInterruptPayment],
  );

  const hasPassedOnboarding = useIsUserPastOnboarding();
  useEffect(() => void openHeld(), [openHeld, hasPassedOnboarding]);
  useEffect(() => rootNavigationRef.addListener('state', () => void openHeld()), [openHeld]);

  return useCallback(
    open => {
      held.current = open;
      void openHeld(isReadingThanks());
    },
    [openHeld],
  );
}
