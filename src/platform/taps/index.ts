import type { GestureResponderEvent } from 'react-native';

/** Two taps this close, in milliseconds and points, are one double tap. */
const LONGEST_PAUSE = 300;
const REACH = 30;

let last = { timestamp: 0, pageX: 0, pageY: 0 };

/** Whether a press follows another one at the same place so closely that both are one double tap. */
export function isRepeatedTap({ nativeEvent }: GestureResponderEvent): boolean {
  const { timestamp, pageX, pageY } = nativeEvent;
  // A screen reader presses without a finger, at no place.
  if (!pageX && !pageY) return false;

  const isRepeated =
    timestamp - last.timestamp < LONGEST_PAUSE && Math.hypot(pageX - last.pageX, pageY - last.pageY) < REACH;
  last = { timestamp, pageX, pageY };
  return isRepeated;
}

/** Runs what may move the screen once the press under way has met its target. A phone's press leaves the focus alone. */
export const afterPress = (run: () => void) => run();
