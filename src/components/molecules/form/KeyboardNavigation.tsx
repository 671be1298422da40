import { InputAccessoryView, Keyboard, StyleSheet, View } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { commonTexts } from '@/localization/texts/commonTexts';
import { BORDER_COLOR } from '@/styles/layout';

interface KeyboardNavigationProps {
  nativeID: string;
  form: { enterAt: (index: number) => void };
  count: number;
  /** The input that has or had the focus. */
  index?: number;
}

/** The bar above the keyboard of iOS that leads to the inputs before and after. */
export function KeyboardNavigation({ nativeID, form, count, index }: KeyboardNavigationProps) {
  const move = (step: number) => {
    if (index !== undefined) form.enterAt(index + step);
  };
  return (
    <InputAccessoryView nativeID={nativeID}>
      <View style={styles.bar}>
        <OpTouch
          accessibilityLabel={commonTexts.previousField}
          disabled={index === 0}
          onPress={() => move(-1)}
          shouldDebounce={false}
          style={styles.button}>
          <MKImage image="blackBackArrow" size={20} style={styles.upwards} />
        </OpTouch>
        <OpTouch
          accessibilityLabel={commonTexts.nextField}
          disabled={index === count - 1}
          onPress={() => move(1)}
          shouldDebounce={false}
          style={styles.button}>
          <MKImage image="grayRightArrow" size={20} style={styles.downwards} tintColor="black" />
        </OpTouch>
        <View style={styles.gap} />
        <MKText
          color="hyperlink"
          onPress={() => Keyboard.dismiss()}
          style={styles.button}
          text={commonTexts.done}
        />
      </View>
    </InputAccessoryView>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', backgroundColor: BORDER_COLOR, flexDirection: 'row' },
  /** As large as a finger, which has little room here. */
  button: { padding: 12 },
  downwards: { transform: [{ rotate: '90deg' }] },
  gap: { flex: 1 },
  upwards: { transform: [{ rotate: '90deg' }] },
});
