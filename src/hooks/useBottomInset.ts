import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** The height of the system's bar at the bottom of the screen. 0 without a safe-area provider. */
export const useBottomInset = () => useContext(SafeAreaInsetsContext)?.bottom ?? 0;
