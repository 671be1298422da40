import { StyleSheet } from 'react-native';
import { IOS } from '@/platform/device';
import { Colors } from './colors';
import { createHitSlop } from './records';

export const BUTTON_HEIGHT = 48;
export const BUTTON_DEFAULTS = { minHeight: BUTTON_HEIGHT, paddingHorizontal: 5 } as const;

/** A button along the foot of a screen. */
export const BOTTOM_BUTTON_DEFAULTS = { ...BUTTON_DEFAULTS, width: '100%' } as const;

export const CART_BUTTON_HEIGHT = IOS ? 49 : 48;

export const LARGE_HIT_SLOP = createHitSlop(10, 10, 10, 10);
export const XL_HIT_SLOP = createHitSlop(15, 15, 15, 15);
/** Makes a text that can be pressed easier to hit, in the same place. */
export const EASY_TO_HIT = { mVpx: -12, pVpx: 12 } as const;

export const ButtonStyles = StyleSheet.create({
  full: { ...BUTTON_DEFAULTS, width: '100%' },
  fullFlex: { ...BUTTON_DEFAULTS, flex: 1 },
  cnPayment: {
    ...BOTTOM_BUTTON_DEFAULTS,
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
  },
  redBorder: { borderColor: Colors.red, borderWidth: 1 },
  redBorderVertical: { borderColor: Colors.red, borderTopWidth: 1, borderBottomWidth: 1 },
  steelBorder: { borderColor: Colors.steel, borderWidth: 1 },
});

const label = { fontWeight: 'bold', textAlign: 'center', textTransform: 'uppercase' } as const;

/** The label of a button, as properties of `MKText`. */
export const ButtonTextStyles = {
  white: { ...label, color: 'white' },
  black: { ...label, color: 'black19s' },
  red: { ...label, color: 'red' },
} as const;
