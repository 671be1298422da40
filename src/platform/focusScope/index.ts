import { useRef } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Keeps the focus within the view that gets the reference. Phones do that themselves for modal views. */
export const useFocusScope = (_isActive: boolean, _returnFocus?: () => void) =>
  useRef<ComponentRef<typeof View>>(null);

/** Phones restore the position of their screen reader themselves. */
export const useFocusReturn = (_isCovered: boolean) => undefined;
