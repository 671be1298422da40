import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { isPressMeant } from '@/platform/taps';
import { LONGEST_PAUSE } from '@/platform/taps/doublePress';

/** Tells which presses of a touchable count. A double press does no more than a single one. */
export function useDoesPressCount(wait = LONGEST_PAUSE) {
  const [target] = useState({ wait });
  return (event: GestureResponderEvent) => isPressMeant(event, target);
}
