import { useRef, useState } from 'react';
import { Switch } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { isMeant, LONGEST_PAUSE } from '@/platform/taps/closeTaps';
import { Colors } from '@/styles/colors';

interface MKSwitchProps {
  /** What a screen reader calls the switch. */
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** A browser has a colour of its own for the thumb of a switch that is on. */
const THUMB: object = { thumbColor: Colors.white, activeThumbColor: Colors.white };

const TRACK = { false: Colors.gray196s, true: Colors.black19s };

/** A double press switches once. */
export function MKSwitch({ label, value, onChange, style }: MKSwitchProps) {
  const [target] = useState({ wait: LONGEST_PAUSE });
  /** When the finger came down. A change doesn't tell that, nor the place. */
  const touchedAt = useRef<number>(undefined);

  const change = (newValue: boolean) => {
    const end = performance.now();
    const begin = touchedAt.current ?? end;
    touchedAt.current = undefined;
    if (isMeant(target, { begin, end, x: NaN, y: NaN })) onChange(newValue);
  };
  return (
    <Switch
      {...THUMB}
      accessibilityLabel={label}
      onTouchStart={() => (touchedAt.current = performance.now())}
      onValueChange={change}
      style={style}
      trackColor={TRACK}
      value={value}
    />
  );
}
