/*
 * Draws one delivery option as a radio button with its name and price. It keeps no selection of
 * its own: a press reports the index, and the parent answers through `isSelected`.
 */
import { StyleSheet } from 'react-native';

import type { ShippingOption } from '@/checkout/services/order';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { RadioCircle } from '@/components/molecules/rows/RadioCircle';
import { shippingOptionsScreen } from '@/elementIds';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';

type Props = {
  index: number;
  shippingOption: ShippingOption;
  isSelected: boolean;
  onPress: (index: number) => void;
};

/** One delivery option. The selected one has a frame on iOS, on Android a filled radio button. */
export function ShippingOptionsRow({ index, shippingOption, isSelected, onPress }: Props) {
  const { shippingService, formattedPrice } = shippingOption;
  // The name is trimmed so that no space lands before the colon: ' Express ' at '$20' becomes
  // 'Express: $20'.
  const text = `${shippingService.name.trim()}: ${formattedPrice}`;
  return (
    <OpTouch
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onPress(index)}
      style={IOS ? [styles.box, isSelected && styles.chosenBox] : styles.row}
      testID={shippingOptionsScreen.OPTION_ITEM(index)}>
      {!IOS && <RadioCircle isToggled={isSelected} />}
      <MKText bold={IOS} flexShrink={1} mLpx={IOS ? 0 : 16} text={text} />
    </OpTouch>
  );
}

/**
 * `chosenBox` comes after `box` in the style array and replaces only the border's colour. The
 * width stays 1, so selecting an option doesn't move the layout.
 */
const styles = StyleSheet.create({
  box: { borderColor: Colors.gray204s, borderWidth: 1, marginTop: 10, padding: 16 },
  chosenBox: { borderColor: Colors.black19s },
  /** As high as a finger needs it. */
  row: { alignItems: 'center', flexDirection: 'row', paddingBottom: 6, paddingTop: 17 },
});
