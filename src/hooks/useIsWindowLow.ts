import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

import { readFrame } from '@/platform/frame';

/** Lower than any phone that is held upright: a window on a laptop, or one whose page is enlarged. */
const LOW = 480;

function onChange(listen: () => void) {
  const listening = Dimensions.addEventListener('change', listen);
  return () => listening.remove();
}

/** Whether the window is too low for more than a button below what scrolls. An open keyboard makes no difference. */
export const useIsWindowLow = (): boolean => useSyncExternalStore(onChange, () => readFrame().height < LOW);
