import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { isStrayPress } from '@/platform/taps';
import { createDebounce } from '@/utils/createDebounce';

/**
 * Debounces the presses of a touchable. Also ignores the second tap of a double tap whose first tap hit another
 * touchable, after which this one moved under the finger.
 */
export function useDebouncedPress(wait: number) {
  const [isFree] = useState(() => createDebounce(wait));
  return (event: GestureResponderEvent) => !isStrayPress(event, isFree) && isFree();
}
