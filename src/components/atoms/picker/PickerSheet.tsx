import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewProps, ViewStyle } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { useBackPress } from '@/hooks/useBackPress';
import { useBottomInset } from '@/hooks/useBottomInset';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { IOS } from '@/platform/device';
import { useFocusScope } from '@/platform/focusScope';
import { Colors } from '@/styles/colors';

import { Divider } from '../Divider';
import { MKKeyboardAccessory } from '../MKKeyboardAccessory';

export interface PickerSheetProps extends Omit<ViewProps, 'style'> {
  isVisible?: boolean;
  onCancel?: () => void;
  onDone?: () => void;
  /** In browsers, gives the focus to another element than the one that had it before. */
  returnFocus?: () => void;
  style?: StyleProp<ViewStyle>;
}

const TRANSITION = ['translateY'] as const;

/** Hides the sheet before its height has been measured. */
const HIDDEN_BEFORE_LAYOUT = 500;

/** For browsers, where the Tab key would reach hidden elements. */
const keepFocusOut = (isHidden: boolean): object => ({ inert: isHidden });

/** A sheet for picker wheels that slides up over the bottom of its parent. Render it as the parent's last child. */
export function PickerSheet({
  isVisible = false,
  onCancel,
  onDone,
  onLayout,
  returnFocus,
  style,
  children,
  ...rest
}: PickerSheetProps) {
  const [height, setHeight] = useState(0);
  const paddingBottom = useBottomInset();
  const scope = useFocusScope(isVisible, returnFocus);
  useFnAfterValueBecomesTruthy(isVisible, Keyboard.dismiss);
  useBackPress(isVisible && !!onCancel, () => onCancel?.());

  const handleLayout = (event: LayoutChangeEvent) => {
    const measured = event.nativeEvent.layout.height;
    setHeight(current => current || measured + 5);
    onLayout?.(event);
  };
  const hiddenOffset = height ? 3 * height : HIDDEN_BEFORE_LAYOUT;

  return (
    <View aria-hidden={!isVisible} {...keepFocusOut(!isVisible)} ref={scope} style={styles.clip}>
      <AnimatableView
        duration={400}
        easing="ease"
        onLayout={handleLayout}
        style={[
          styles.sheet,
          { paddingBottom, transform: [{ translateY: isVisible ? 0 : hiddenOffset }] },
          style,
        ]}
        transition={TRANSITION}
        {...rest}>
        <MKKeyboardAccessory onCancel={onCancel} onDone={onDone} />
        {!IOS && <Divider backgroundColor="black50s" />}
        {children}
      </AnimatableView>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Clips the hidden sheet, which would make the page longer otherwise. */
  clip: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none', zIndex: 1 },
  sheet: {
    backgroundColor: IOS ? Colors.white : Colors.black,
    bottom: 0,
    position: 'absolute',
    width: '100%',
    zIndex: 1,
  },
});
