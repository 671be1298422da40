import type { GestureResponderEvent } from 'react-native';

/** A browser counts the clicks that follow each other closely at one place. */
export const isRepeatedTap = ({ nativeEvent }: GestureResponderEvent): boolean =>
  (nativeEvent as unknown as MouseEvent).detail > 1;
