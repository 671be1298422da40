import { StyleSheet } from 'react-native';
import { Colors } from './colors';
import { DEFAULT_FONT_FAMILY } from './fonts';
import { DEFAULT_PARAGRAPH_SIZES } from './typeScales';

/** How far the phone's font-size setting may enlarge a text. */
export const MAX_FONT_SIZE_MULTIPLIER = 1.65;

/** What every text field of the app starts from. */
export const COMMON_TEXT_INPUT_PROPS = {
  placeholderTextColor: Colors.steel,
  selectionColor: Colors.steel50,
  maxFontSizeMultiplier: MAX_FONT_SIZE_MULTIPLIER,
  style: { fontFamily: DEFAULT_FONT_FAMILY, fontSize: DEFAULT_PARAGRAPH_SIZES.p3, color: Colors.black19s },
} as const;

export const InputStyles = StyleSheet.create({
  searchInput: { flex: 5, marginRight: 5 },
});
