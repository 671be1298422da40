import { memo } from 'react';
import type { ReactNode } from 'react';
import { TouchableHighlight } from 'react-native';
import type { GestureResponderEvent, TouchableHighlightProps } from 'react-native';
import { afterPressedLook, LASTING_LOOK } from '@/platform/taps/pressedLook';
import { Colors } from '@/styles/colors';

import { useDoesPressCount } from './useDoesPressCount';

export interface HiTouchProps extends TouchableHighlightProps {
  /** How long it takes no other press after one, in ms; fixed for the touchable's life. */
  debounceTime?: number;
}

/** The native touchable dims its single child. This wrapper ignores that. */
const Content = ({ children }: { children?: ReactNode }) => children;

/** A touchable for rows: it shows an underlay while pressed, and takes a double press as one. */
export const HiTouch = memo(function HiTouch({
  children,
  onPress,
  debounceTime,
  underlayColor = Colors.gray204s,
  delayPressIn = 100,
  accessibilityRole = onPress ? 'button' : undefined,
  'aria-expanded': expanded,
  'aria-selected': selected,
  ...rest
}: HiTouchProps) {
  const doesCount = useDoesPressCount(debounceTime);

  const handleOnPress = (event: GestureResponderEvent) => {
    if (doesCount(event)) afterPressedLook(() => onPress?.(event));
  };
  return (
    <TouchableHighlight
      {...LASTING_LOOK}
      {...rest}
      accessibilityRole={accessibilityRole}
      // The native touchable supports only `accessibilityState`, not the `aria-` props.
      accessibilityState={{ expanded, selected }}
      aria-expanded={expanded}
      aria-selected={selected}
      delayPressIn={delayPressIn}
      onPress={handleOnPress}
      underlayColor={underlayColor}>
      <Content>{children}</Content>
    </TouchableHighlight>
  );
});
