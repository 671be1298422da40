import type { GestureResponderEvent } from 'react-native';

import { followsClosely } from './closeTaps';

/** Whether a press follows another one at the same place so closely that both are one double tap. */
export function isRepeatedTap({ nativeEvent }: GestureResponderEvent): boolean {
  const { timestamp, pageX, pageY } = nativeEvent;
  // A screen reader presses without a finger, at no place.
  const hasPlace = Boolean(pageX || pageY);
  return hasPlace && followsClosely(timestamp, pageX, pageY);
}

/** Runs what may move the screen once the press under way has met its target. A phone's press leaves the focus alone. */
export const afterPress = (run: () => void) => run();
