/*
 * Draws a bar with up to two text buttons at its right end and hands their presses to the owner's
 * callbacks. It keeps no state and closes nothing itself.
 */
import { StyleSheet, View } from 'react-native';
import { toTitleCase } from '@/localization/format/names';
import { commonTexts } from '@/localization/texts/commonTexts';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { BORDER_COLOR } from '@/styles/layout';
import { MKText } from './MKText';
import type { MKTextProps } from './MKText';

interface MKKeyboardAccessoryProps {
  onCancel?: () => void;
  onDone?: () => void;
  hideCancel?: boolean;
  hideDone?: boolean;
}

/**
 * `color` belongs to the background of the bar, which also depends on the platform: change both
 * together, or the texts may become unreadable.
 */
const LABEL: MKTextProps = {
  size: 3,
  fontFamily: 'System',
  fontWeight: 'bold',
  color: IOS ? 'hyperlink' : 'white',
  accessibilityRole: 'button',
  // The whole height of the bar takes presses.
  pHpx: 10,
  pVpx: 12,
};

/**
 * `MKText` takes presses only when it has an `onPress`, so this keeps a button working as one
 * without a callback. To leave a button out, use `hideCancel` or `hideDone`.
 */
const doNothing = () => {};

/** The bar with "Cancel" and "Done" above a picker. */
export const MKKeyboardAccessory = ({
  onCancel = doNothing,
  onDone = doNothing,
  hideCancel,
  hideDone,
}: MKKeyboardAccessoryProps) => (
  <View style={styles.bar}>
    <View style={styles.buttons}>
      {!hideCancel && <MKText {...LABEL} onPress={onCancel} text={toTitleCase(commonTexts.cancel)} />}
      {!hideDone && <MKText {...LABEL} onPress={onDone} text={commonTexts.done} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    backgroundColor: IOS ? BORDER_COLOR : Colors.black19s,
    borderTopColor: Colors.gray204s,
    borderTopWidth: 1,
    flexDirection: 'row',
    paddingHorizontal: 5,
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', width: '100%' },
});
