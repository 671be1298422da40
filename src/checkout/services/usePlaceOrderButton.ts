import { useIsFocused } from '@react-navigation/native';

import { useIsBagLoading } from '@/bag/hooks';
import { useDelayedPressStyle, useIsSlow } from '@/hooks/timers';

/**
 * Properties of the button that places an order, which `isReady` for that. While the bag is being read it has to wait: the
 * bag may have been bought on another phone.
 */
export function usePlaceOrderButton(isReady: boolean, isLoading: boolean) {
  const isFocused = useIsFocused();
  const isBagLoading = useIsBagLoading();
  const isBagSlow = useIsSlow(isBagLoading);
  return {
    disabled: !isReady || isBagLoading,
    disableType: isLoading || isBagSlow ? 'spin' : 'default',
    overrideOpacity: isReady && !isBagSlow,
    containerStyle: useDelayedPressStyle(isFocused && isReady && !isBagLoading),
  } as const;
}
