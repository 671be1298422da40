import { useEffect, useEffectEvent } from 'react';

import { useIsBagEmpty } from '@/bag/hooks';
import { useHasValueChanged } from '@/hooks/valueChanges';
import { useResetToScreen } from '@/navigation/resets';

/** Leads to the bag when it becomes empty, because its products were bought in another browser tab. */
export function useLeaveWithEmptyBag(isBusy: boolean): void {
  const resetToScreen = useResetToScreen();
  const shouldLeave = useIsBagEmpty() && !isBusy;
  const hasTurned = useHasValueChanged(shouldLeave) && shouldLeave;
  const leave = useEffectEvent(() => resetToScreen('CartScreen'));
  // A screen that was busy can be left only after it has rendered.
  useEffect(() => {
    if (hasTurned) leave();
  }, [hasTurned]);
}
