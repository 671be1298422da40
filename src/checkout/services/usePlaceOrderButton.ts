import { useIsFocused } from '@react-navigation/native';

import { useIsSafeToPress } from '@/hooks/timers';

/**
 * Properties of the button that places an order, which `isReady` for that. It is pale as long as it takes no press, as in
 * its first second in view.
 */
export function usePlaceOrderButton(isReady: boolean, isLoading: boolean) {
  const isFocused = useIsFocused();
  return {
    disabled: !useIsSafeToPress(isFocused && isReady),
    disableType: isLoading ? 'spin' : 'default',
  } as const;
}
