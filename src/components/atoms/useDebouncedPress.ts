import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { isRepeatedTap } from '@/platform/taps';
import { createDebounce } from '@/utils/createDebounce';

/** The debounce of the touchable that took the last press. */
let lastPressed: unknown;

/**
 * Debounces the presses of a touchable, also the second tap of two whose first has brought this touchable under the
 * finger.
 */
export function useDebouncedPress(wait: number) {
  const [isFree] = useState(() => createDebounce(wait));

  return (event: GestureResponderEvent) => {
    const isStray = isRepeatedTap(event) && lastPressed !== isFree;
    if (!isStray) lastPressed = isFree;
    return !isStray && isFree();
  };
}
