import { useEffect, useEffectEvent } from 'react';

import { useHasUnavailableItems, useIsBagEmpty } from '@/bag/hooks';
import { useHasValueChanged } from '@/hooks/valueChanges';
import { useResetToScreen } from '@/navigation/resets';

/**
 * Leads to the bag when it becomes empty, because its products were bought in another browser tab, or when no order can be
 * made of it because something has sold out, which the bag shows. Returns whether it does.
 */
export function useLeaveWithEmptyBag(isBusy: boolean, hasNoOrder: boolean): boolean {
  const resetToScreen = useResetToScreen();
  const isSoldOut = useHasUnavailableItems() && hasNoOrder;
  const shouldLeave = (useIsBagEmpty() || isSoldOut) && !isBusy;
  const hasTurned = useHasValueChanged(shouldLeave) && shouldLeave;
  const leave = useEffectEvent(() => resetToScreen('CartScreen'));
  // A screen that was busy can be left only after it has rendered.
  useEffect(() => {
    if (hasTurned) leave();
  }, [hasTurned]);
  return shouldLeave;
}
