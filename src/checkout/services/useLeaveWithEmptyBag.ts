import { useEffect, useEffectEvent } from 'react';

import { useHasUnavailableItems, useIsBagEmpty } from '@/bag/hooks';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { useHasValueChanged } from '@/hooks/valueChanges';
import { cartTexts } from '@/localization/texts/cartTexts';
import { useResetToScreen } from '@/navigation/resets';

/**
 * Leads to the bag when it becomes empty, because its products were bought in another browser tab or on another device,
 * which is told, or when no order can be made of it because something has sold out, which the bag shows. Returns whether
 * it does.
 */
export function useLeaveWithEmptyBag(isBusy: boolean, hasNoOrder: boolean): boolean {
  const resetToScreen = useResetToScreen();
  const isSoldOut = useHasUnavailableItems() && hasNoOrder;
  const isEmpty = useIsBagEmpty();
  const shouldLeave = (isEmpty || isSoldOut) && !isBusy;
  const hasTurned = useHasValueChanged(shouldLeave) && shouldLeave;
  const setAlertProps = useSetAlertProps();
  const leave = useEffectEvent(() => {
    resetToScreen('CartScreen');
    if (isEmpty) setAlertProps(cartTexts.emptiedMeanwhile);
  });
  // A screen that was busy can be left only after it has rendered.
  useEffect(() => {
    if (hasTurned) leave();
  }, [hasTurned]);
  return shouldLeave;
}
