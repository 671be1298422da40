import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewProps, ViewStyle } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { useBackPress } from '@/hooks/useBackPress';
import { useBottomInset } from '@/hooks/useBottomInset';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { IOS } from '@/platform/device';
import { useFocusScope } from '@/platform/focusScope';
import { Colors } from '@/styles/colors';

import { Divider } from './Divider';
import { MKKeyboardAccessory } from './MKKeyboardAccessory';
import { Wheel } from './picker/Wheel';

export interface PickerItem<Value> {
  key: string;
  props: { label: string; value: Value };
}

export interface MKPickerProps<Value> extends Omit<ViewProps, 'style'> {
  isVisible?: boolean;
  pickerItems: readonly PickerItem<Value>[];
  selectedValue?: Value | null;
  onValueChange?: (value: Value, index: number) => void;
  onCancel?: () => void;
  onDone?: () => void;
  style?: StyleProp<ViewStyle>;
}

const TRANSITION = ['translateY'] as const;

/** Far enough below its place for any sheet that hasn't been measured. */
const HIDDEN_BEFORE_LAYOUT = 500;

/** For browsers, where the tab key finds what is out of sight. */
const keepFocusOut = (isHidden: boolean): object => ({ inert: isHidden });

/** A wheel that slides up over the foot of its parent; it stands last among the parent's content. */
export function MKPicker<Value>({
  isVisible = false,
  pickerItems,
  selectedValue,
  onValueChange,
  onCancel,
  onDone,
  onLayout,
  style,
  ...rest
}: MKPickerProps<Value>) {
  const [height, setHeight] = useState(0);
  const [timesDone, setTimesDone] = useState(0);
  const shownIndexRef = useRef(0);
  const paddingBottom = useBottomInset();

  const wheelItems = useMemo(
    () => pickerItems.map(({ key, props }) => ({ key, label: props.label })),
    [pickerItems],
  );
  const chosenIndex = pickerItems.findIndex(({ props }) => props.value === selectedValue);

  const scope = useFocusScope(isVisible);
  useFnAfterValueBecomesTruthy(isVisible, Keyboard.dismiss);
  useBackPress(isVisible && !!onCancel, () => onCancel?.());

  /** A wheel that still turns when the sheet is cancelled chooses nothing. */
  const choose = (index: number) => {
    const item = isVisible && pickerItems[index];
    if (item) onValueChange?.(item.props.value, index);
  };
  /** What stands in the middle counts, also when the wheel was never turned or is still turning. */
  const handleDone = () => {
    if (shownIndexRef.current !== chosenIndex) choose(shownIndexRef.current);
    setTimesDone(timesDone + 1);
  };
  const finish = useEffectEvent(() => onDone?.());
  // By now the owner has rendered with the last choice.
  useEffect(() => {
    if (timesDone > 0) finish();
  }, [timesDone]);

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
        <MKKeyboardAccessory onCancel={onCancel} onDone={handleDone} />
        {!IOS && <Divider backgroundColor="black50s" />}
        <Wheel
          items={wheelItems}
          onChange={choose}
          onEnter={handleDone}
          selectedIndex={Math.max(chosenIndex, 0)}
          shownIndexRef={shownIndexRef}
        />
      </AnimatableView>
    </View>
  );
}

const styles = StyleSheet.create({
  /** A hidden sheet must not make the page longer. */
  clip: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none', zIndex: 1 },
  sheet: {
    backgroundColor: IOS ? Colors.white : Colors.black,
    bottom: 0,
    position: 'absolute',
    width: '100%',
    zIndex: 1,
  },
});
