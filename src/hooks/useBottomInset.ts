import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** The height of the strip at the foot of the screen that belongs to the phone. The kit also works without one. */
export const useBottomInset = () => useContext(SafeAreaInsetsContext)?.bottom ?? 0;
