import { Switch } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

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

export const MKSwitch = ({ label, value, onChange, style }: MKSwitchProps) => (
  <Switch
    {...THUMB}
    accessibilityLabel={label}
    onValueChange={onChange}
    style={style}
    trackColor={TRACK}
    value={value}
  />
);
