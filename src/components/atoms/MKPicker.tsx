import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';

import { PickerSheet } from './picker/PickerSheet';
import type { PickerSheetProps } from './picker/PickerSheet';
import { Wheel } from './picker/Wheel';

interface PickerItem<Value> {
  key: string;
  props: { label: string; value: Value };
}

interface MKPickerProps<Value> extends Omit<PickerSheetProps, 'children'> {
  /** What a screen reader calls the wheel. */
  'aria-label'?: string;
  pickerItems: readonly PickerItem<Value>[];
  selectedValue?: Value | null;
  onValueChange?: (value: Value, index: number) => void;
}

/** A picker wheel that slides up over the bottom of its parent. Render it as the parent's last child. */
export function MKPicker<Value>({
  isVisible = false,
  pickerItems,
  selectedValue,
  onValueChange,
  onDone,
  'aria-label': label,
  ...rest
}: MKPickerProps<Value>) {
  const [timesDone, setTimesDone] = useState(0);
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
  const handleDone = () => {
    if (shownIndexRef.current !== chosenIndex) choose(shownIndexRef.current);
    setTimesDone(timesDone + 1);
  };
  const finish = useEffectEvent(() => onDone?.());
  // In an effect, so that the parent has rendered with the last selection.
  useEffect(() => {
    if (timesDone > 0) finish();
  }, [timesDone]);

  return (
    <PickerSheet {...rest} isVisible={isVisible} onDone={handleDone}>
      <Wheel
        aria-label={label}
        items={wheelItems}
        onChange={choose}
        onEnter={handleDone}
        selectedIndex={Math.max(chosenIndex, 0)}
        shownIndexRef={shownIndexRef}
      />
    </PickerSheet>
  );
}
