import type { GestureResponderEvent } from 'react-native';

import { isStray } from './closeTaps';

/** Whether a press was meant for what the last one has met at the same place, and not for this target. */
export function isStrayPress({ nativeEvent }: GestureResponderEvent, target: unknown): boolean {
  const { timestamp: time, pageX: x, pageY: y } = nativeEvent;
  // A screen reader presses without a finger, at no place.
  const hasPlace = Boolean(x || y);
  return hasPlace && isStray({ target, time, x, y });
}

/** Runs what may move the screen once the press under way has met its target. A phone's press leaves the focus alone. */
export const afterPress = (run: () => void) => run();
