import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** True while the keyboard is visible or sliding in. Only iOS reports that: elsewhere it is always false. */
export function useKeyboardVisibility(): boolean {
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardWillShow', () => setIsVisible(true)),
      Keyboard.addListener('keyboardWillHide', () => setIsVisible(false)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, []);

  return isVisible;
}
