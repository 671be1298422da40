import { useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { KeyDownEvent } from 'react-native';

import { PickerSheet } from './picker/PickerSheet';
import type { PickerSheetProps } from './picker/PickerSheet';
import { Wheel } from './picker/Wheel';

interface PickerItem<Value> {
  /** Typing it finds the item, as its label does. */
  key: string;
  props: { label: string; value: Value };
}

interface MKPickerProps<Value> extends Omit<PickerSheetProps, 'children' | 'returnFocus'> {
  /** What a screen reader calls the wheel. */
  'aria-label'?: string;
  pickerItems: readonly PickerItem<Value>[];
  selectedValue?: Value | null;
  onValueChange?: (value: Value, index: number) => void;
  /** Called in browsers after a choice. The focus would return to the field that led here. */
  focusNextField?: () => void;
}

/** A picker wheel that slides up over the bottom of its parent. Render it as the parent's last child. */
export function MKPicker<Value>({
  isVisible = false,
  pickerItems,
  selectedValue,
  onValueChange,
  onCancel,
  onDone,
  focusNextField,
  'aria-label': label,
  ...rest
}: MKPickerProps<Value>) {
  const [timesDone, setTimesDone] = useState(0);
  const [goesOn, setGoesOn] = useState(false);
  const shownIndexRef = useRef(0);

  const wheelItems = useMemo(
    () => pickerItems.map(({ key, props }) => ({ key, label: props.label })),
    [pickerItems],
  );
  const chosenIndex = pickerItems.findIndex(({ props }) => props.value === selectedValue);

  /** Ignores a wheel that is still turning after the sheet was cancelled. */
  const choose = (index: number) => {
    const item = isVisible && pickerItems[index];
    if (item) onValueChange?.(item.props.value, index);
  };
  /** Selects the item in the middle, even if the wheel was not turned, or is still turning. */
  const handleDone = (shouldGoOn = true) => {
    if (shownIndexRef.current !== chosenIndex) choose(shownIndexRef.current);
    setTimesDone(timesDone + 1);
    setGoesOn(shouldGoOn);
  };
  const cancel = (shouldGoOn = false) => {
    setGoesOn(shouldGoOn);
    onCancel?.();
  };
  const leave = (isUnknown: boolean, shouldGoOn = true) => (isUnknown ? cancel : handleDone)(shouldGoOn);
  const leaveByTab = (isUnknown: boolean, event: KeyDownEvent) => {
    const shouldGoOn = !!focusNextField && !event.nativeEvent.shiftKey;
    if (shouldGoOn) event.preventDefault();
    leave(isUnknown, shouldGoOn);
  };
  const finish = useEffectEvent(() => onDone?.());
  // In an effect, so that the parent has rendered with the last selection, and before the next key turns the wheel again.
  useLayoutEffect(() => {
    if (timesDone > 0) finish();
  }, [timesDone]);

  return (
    <PickerSheet
      {...rest}
      isVisible={isVisible}
      onCancel={onCancel && (() => cancel())}
      onDone={() => handleDone()}
      returnFocus={goesOn ? focusNextField : undefined}>
      <Wheel
        aria-label={label}
        items={wheelItems}
        onChange={choose}
        onEnter={leave}
        onTab={leaveByTab}
        selectedIndex={Math.max(chosenIndex, 0)}
        shownIndexRef={shownIndexRef}
      />
    </PickerSheet>
  );
}
