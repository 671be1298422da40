import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { makeNavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { useDisableOuterGesture } from '@/navigation/useDisableNav';
import { backButton } from '@/platform/backButton';

/**
 * Makes the header's back arrow the way back from the review, because going back may have to replace the order. A browser's
 * button presses it.
 */
export function useHeaderBack(goBack: () => void) {
  const navigation = useNavigation();
  const press = useEffectEvent(goBack);
  useLayoutEffect(() => {
    navigation.setOptions({
      gestureEnabled: false,
      headerLeft: makeNavLeftElement({ onPress: () => press() }),
    });
  }, [navigation]);
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? backButton.leaveToArrow(() => press()) : undefined), [isFocused]);
  useDisableOuterGesture();
}
