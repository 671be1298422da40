import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';

import { makeNavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { useDisableOuterGesture } from '@/navigation/useDisableNav';

/** From a review the arrow in the header is the only way back: the order may have to be replaced on the way. */
export function useHeaderBack(goBack: () => void) {
  const navigation = useNavigation();
  const press = useEffectEvent(goBack);
  useLayoutEffect(() => {
    navigation.setOptions({
      gestureEnabled: false,
      headerLeft: makeNavLeftElement({ onPress: () => press() }),
    });
  }, [navigation]);
  useDisableOuterGesture();
}
