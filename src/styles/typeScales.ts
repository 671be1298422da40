import { Colors } from './colors';
import { DEFAULT_FONT_FAMILY } from './fonts';
import { TextsAndColorsFactory } from './TextsAndColorsFactory';

export const DEFAULT_PARAGRAPH_SIZES = {
  p1: 18,
  p2: 16,
  p3: 14,
  p4: 13,
  p5: 12,
  p6: 10,
  p7: 9,
  p8: 8,
} as const;
export const DEFAULT_HEADER_SIZES = {
  h1: 40,
  h2: 36,
  h3: 32,
  h4: 28,
  h5: 24,
  h6: 22,
  h7: 20,
  h8: 18,
} as const;

export const DEFAULT_H_FONT_WEIGHT = '400';
export const DEFAULT_P_FONT_WEIGHT = '400';

/** Resolves the texts of the app. */
export const MKTextsAndColors = new TextsAndColorsFactory({
  Colors,
  textStylesConfig: {
    fontFamilies: { h: DEFAULT_FONT_FAMILY, p: DEFAULT_FONT_FAMILY },
    fontSizes: { h: DEFAULT_HEADER_SIZES, p: DEFAULT_PARAGRAPH_SIZES },
    fontWeights: { h: DEFAULT_H_FONT_WEIGHT, p: DEFAULT_P_FONT_WEIGHT },
  },
});

export const TextStyles = MKTextsAndColors.textStyles;

/** The message of a flash banner, as properties of `MKText`. */
export const FLASH_BANNER_PTEXT = {
  fontFamily: DEFAULT_FONT_FAMILY,
  size: 1,
  color: 'white',
  textAlign: 'center',
} as const;

/** A smaller message, for banners that must not cover the field that they are about. */
export const LOW_BANNER_PTEXT = { ...FLASH_BANNER_PTEXT, size: 3 } as const;
