import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** The keyboard is on its way in or shown. Only iOS says so; elsewhere it is always false. */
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
