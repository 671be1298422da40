import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { onFieldLeft } from '@/platform/leftField';
import { useStoreSelector } from '@/store/hooks';

/**
 * Stores the form when the screen loses focus or the app goes to the background, where the system may end it. In a browser
 * also with each field.
 */
export function useKeepWhenLeft(keep: () => void) {
  const isFocused = useIsFocused();
  const isInUse = useStoreSelector(({ appState }) => appState !== 'background') && isFocused;
  const handleLeaving = useEffectEvent(keep);
  useEffect(() => {
    if (!isInUse) return;
    const stopListening = onFieldLeft(() => handleLeaving());
    return () => {
      stopListening();
      handleLeaving();
    };
  }, [isInUse]);
}
