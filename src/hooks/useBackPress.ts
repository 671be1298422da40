import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

import { backButton } from '@/platform/backButton';
import { onEscape } from '@/platform/escapeKey';
import { AddWindowLayer } from '@/platform/modalWindow/AddWindowLayer';

/** While active, the back button and the Escape key only call `close`. Ignored while another screen covers this one. */
export function useBackPress(isActive: boolean, close: () => void) {
  const screen = useContext(NavigationContext);
  const addHandler = useContext(AddWindowLayer) ?? backButton.addHandler;
  const handlePress = useEffectEvent(() => {
    if (screen && !screen.isFocused()) return false;
    close();
    return true;
  });

  useEffect(() => {
    if (!isActive) return undefined;
    const stopListening = [addHandler(() => handlePress()), onEscape(() => handlePress())];
    return () => stopListening.forEach(stop => stop());
  }, [isActive, addHandler]);
}
