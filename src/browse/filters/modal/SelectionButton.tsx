import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';

type Props = { label: string; selectedValue: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Shows what is chosen, and opens a picker to change it. */
export const SelectionButton = ({ label, selectedValue, onPress, style }: Props) => (
  <OpTouch onPress={onPress} style={[styles.button, style]}>
    <MKView flexShrink={1}>
      <MKText color="gray101s" size={5} text={label} />
      <MKText numberOfLines={1} text={selectedValue} />
    </MKView>
    <MKImage dimensions={ARROW} image="arrowDropdown" />
  </OpTouch>
);

const ARROW = { height: convertWidth(4), width: convertWidth(8) };

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: Colors.gray204s,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
});
