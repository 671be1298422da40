import { useRef } from 'react';
import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** The focus stays within the view that gets the reference. A phone does that for views marked as modal. */
export const useFocusScope = (_isActive: boolean) => useRef<ComponentRef<typeof View>>(null);

/** A phone keeps the place of its screen reader by itself. */
export const useFocusReturn = (_isCovered: boolean) => undefined;
