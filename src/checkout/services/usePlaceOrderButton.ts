import { useIsFocused } from '@react-navigation/native';

import { useIsAnyBagItemLoading, useIsBagLoading } from '@/bag/hooks';
import { useIsSafeToPress, useIsSlow } from '@/hooks/timers';

/**
 * Properties of the button that places an order, which `isReady` for that. It is pale as long as it takes no press: in its
 * first second in view, and while the bag is being changed, or read, as it may have been bought on another phone.
 */
export function usePlaceOrderButton(isReady: boolean, isLoading: boolean) {
  const isFocused = useIsFocused();
  const isBagLoading = useIsBagLoading();
  const isBagChanging = useIsAnyBagItemLoading();
  const isBagBusy = isBagLoading || isBagChanging;
  const isBagSlow = useIsSlow(isBagBusy);
  return {
    disabled: !useIsSafeToPress(isFocused && isReady && !isBagBusy),
    disableType: isLoading || isBagSlow ? 'spin' : 'default',
  } as const;
}
