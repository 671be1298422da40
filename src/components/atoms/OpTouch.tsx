import { memo } from 'react';
import type { Ref } from 'react';
import { TouchableOpacity } from 'react-native';
import type { GestureResponderEvent, TouchableOpacityProps, ViewInstance } from 'react-native';
import { HitArea } from '@/platform/hitArea';
import { afterPressedLook, LASTING_LOOK } from '@/platform/taps/pressedLook';
import { getViewStyleFromProps } from '@/styles/viewStyle';
import type { ViewStyleProps } from '@/styles/viewStyle';

import { useDoesPressCount } from './useDoesPressCount';

export interface OpTouchProps extends Omit<TouchableOpacityProps, keyof ViewStyleProps>, ViewStyleProps {
  ref?: Ref<ViewInstance>;
  /** Off: every press counts, also the second one of a double press. */
  shouldDebounce?: boolean;
  /** How long it takes no other press after one, in ms; fixed for the touchable's life. */
  debounceTime?: number;
}

/**
 * The kit's touchable: it dims while pressed, and takes a double press as one. A screen reader finds it as one button. A
 * touchable around other touchables takes `accessible={false}`, else those can't be reached.
 */
export const OpTouch = memo(function OpTouch({
  children,
  onPress,
  shouldDebounce = true,
  debounceTime,
  activeOpacity = 0.7,
  accessible,
  accessibilityRole = onPress && accessible !== false ? 'button' : undefined,
  ...rest
}: OpTouchProps) {
  const doesCount = useDoesPressCount(debounceTime);

  const handleOnPress = (event: GestureResponderEvent) => {
    if (shouldDebounce && !doesCount(event)) return;
    const act = () => onPress?.(event);
    if (activeOpacity === 1) act();
    else afterPressedLook(act);
  };
  return (
    <TouchableOpacity
      {...LASTING_LOOK}
      focusable={accessible ?? Boolean(onPress)}
      {...rest}
      accessibilityRole={accessibilityRole}
      accessible={accessible}
      activeOpacity={activeOpacity}
      onPress={handleOnPress}
      style={getViewStyleFromProps(rest)}>
      {rest.hitSlop && !rest.disabled ? <HitArea slop={rest.hitSlop} /> : null}
      {children}
    </TouchableOpacity>
  );
});
