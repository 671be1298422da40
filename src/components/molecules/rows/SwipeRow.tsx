import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { COMMON_SWIPE_LIST_PROPS, RIGHT_SWIPE_OPEN_VALUE } from '@/styles/lists';

import { inertProps } from '../overlays/layers';
import { createSwipe } from './createSwipe';
import type { SwipeOptions } from './createSwipe';

export interface SwipeRowHandle {
  close: () => void;
}

interface SwipeRowProps extends Partial<SwipeOptions> {
  ref?: Ref<SwipeRowHandle>;
  /** Lies behind the row and shows when that is swiped to the left. */
  hidden: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row that can be swiped aside. It also opens when the keyboard focus reaches the button behind it. */
export function SwipeRow({
  ref,
  hidden,
  isSwipeable = true,
  openValue = -RIGHT_SWIPE_OPEN_VALUE,
  friction = COMMON_SWIPE_LIST_PROPS.friction,
  onValueChange,
  onTouch,
  style,
  children,
}: SwipeRowProps) {
  const hasFocusBehind = useRef(false);
  const options = { isSwipeable, openValue, friction, onValueChange, onTouch };
  const [swipe] = useState(() => createSwipe(options));
  useEffect(() => swipe.setOptions(options));

  const close = () => {
    if (!hasFocusBehind.current) swipe.close();
  };
  const setHasFocusBehind = (hasFocus: boolean) => {
    hasFocusBehind.current = hasFocus;
    if (hasFocus) swipe.open();
    else swipe.close();
  };
  useImperativeHandle(ref, () => ({ close }));
  useFnAfterValueBecomesTruthy(!isSwipeable, swipe.close);

  return (
    <View style={style}>
      <Animated.View
        {...swipe.panHandlers}
        style={[styles.front, { transform: [{ translateX: swipe.offset }] }]}>
        {children}
      </Animated.View>
      <View
        {...(!isSwipeable && inertProps(true))}
        onBlur={() => setHasFocusBehind(false)}
        onFocus={() => setHasFocusBehind(true)}
        style={StyleSheet.absoluteFill}>
        {hidden}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** The browser keeps scrolling up and down, and leaves the rest to the row. */
  front: { touchAction: 'pan-y', userSelect: 'none', zIndex: 1 } as ViewStyle,
});
