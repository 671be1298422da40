import type { GestureResponderEvent } from 'react-native';

/** A browser counts the clicks that follow each other closely at one place. */
export const isRepeatedTap = ({ nativeEvent }: GestureResponderEvent): boolean =>
  (nativeEvent as unknown as MouseEvent).detail > 1;

/** Runs what may move the page once the press under way has met its target: a field loses its focus as that begins. */
export function afterPress(run: () => void) {
  if (document.querySelector(':active')) addEventListener('mouseup', () => setTimeout(run), { once: true });
  else run();
}
