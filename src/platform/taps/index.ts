import type { GestureResponderEvent } from 'react-native';

import { isMeant } from './doublePress';
import type { Target } from './doublePress';

/** Whether a press was meant for the target that it has met. */
export function isPressMeant({ nativeEvent, touchHistory }: GestureResponderEvent, target: Target): boolean {
  const { identifier, timestamp: end, pageX: x, pageY: y } = nativeEvent;
  // A screen reader presses at no place.
  if (!x && !y) return isMeant(target);
  const begin = touchHistory?.touchBank[identifier]?.startTimeStamp ?? end;
  return isMeant(target, { begin, end, x, y });
}

/** Runs what may move the screen once the press under way has met its target. A phone's press leaves the focus alone. */
export const afterPress = (run: () => void) => run();
