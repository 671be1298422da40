import { useEffect } from 'react';
import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';

import { IOS } from '../device/isIOS';

/** In milliseconds. Android opens no keyboard for a field that takes the focus before its window has it. */
const UNTIL_WINDOW_HAS_FOCUS = 200;

/** Focuses a field that has appeared, where the system's own "autoFocus" doesn't do. Answers whether it does. */
export function useAutoFocus(isWanted: boolean, field: RefObject<TextInputInstance | null>): boolean {
  useEffect(() => {
    if (IOS || !isWanted) return undefined;
    const timer = setTimeout(() => field.current?.focus(), UNTIL_WINDOW_HAS_FOCUS);
    return () => clearTimeout(timer);
  }, [field, isWanted]);
  return IOS && isWanted;
}
