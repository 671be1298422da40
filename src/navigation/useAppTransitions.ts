import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** Longer than any transition between two screens. */
const STILL_SEEN = 1000;

/**
 * True while the screen is focused and until it is out of sight, so that its content doesn't change during the
 * transition.
 */
export function useAppTransitions(): boolean {
  const navigation = useNavigation();
  const [isShown, setIsShown] = useState(true);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = [
      navigation.addListener('blur', () => {
        timer = setTimeout(() => setIsShown(false), STILL_SEEN);
      }),
      navigation.addListener('focus', () => {
        clearTimeout(timer);
        setIsShown(true);
      }),
    ];
    return () => {
      clearTimeout(timer);
      stopListening.forEach(stop => stop());
    };
  }, [navigation]);

  return isShown;
}
