import { DimensionUtility } from './DimensionUtility';
import type { DimensionConfiguration } from './DimensionUtility';
import { getTypefaces } from './typefaces';
import type { TypefaceTable } from './typefaces';

const DEFAULT_COLORS = {
  secondary: '#8F959E',
  tertiary: '#FFFFFF',
  link: '#4D86FF',
  red: '#FF0000',
  error: '#FF0000',
  accent: '#00DBDE',
  accent2: '#FC00FF',
  black: '#131313',
  white: '#FFFFFF',
  darkGrey: '#8F959E',
  lightGrey: '#EFEFEF',
  midGrey: '#D9D9D9',
  blue: '#4D86FF',
  hyperlink: '#4D86FF',
  green: '#76BD55',
  yellow: '#FFCC00',
  turquoise: '#00A5A8',
  background: '#FFFFFF',
  card: '#FFFFFF',
  text: '#131313',
  border: '#00DBDE',
  notification: '#FF0000',
  primary: '#131313',
};

/** Colours by the part that they play. */
export type StyleGuideColors = Readonly<Record<keyof typeof DEFAULT_COLORS, string>>;

export const defaultSpacing = {
  xxs: 2,
  xs: 4,
  small: 8,
  'small-plus': 12,
  medium: 16,
  'medium-plus': 24,
  large: 32,
  xl: 48,
};

export type SpacingStep = keyof typeof defaultSpacing;
export type SpacingScale = Readonly<Partial<Record<SpacingStep, number>>>;

/** The theme of the components in this folder. */
export interface Theme {
  colors: StyleGuideColors;
  spacing: SpacingScale;
  typefaces: TypefaceTable;
}

export interface StyleGuideOptions {
  dimensionConfiguration?: DimensionConfiguration | null;
  colorConfiguration?: Partial<StyleGuideColors>;
  /** Replaces the default scale as a whole. */
  spacing?: SpacingScale | null;
  theme?: Partial<Theme>;
}

export interface StyleGuideConfigRecord {
  MKColors: StyleGuideColors;
  MKTypeface: TypefaceTable;
  DimensionUtility: DimensionUtility;
  MKTheme: Theme;
}

export const getColors = (colorConfiguration?: Partial<StyleGuideColors>): StyleGuideColors => ({
  ...DEFAULT_COLORS,
  ...colorConfiguration,
});

export function StyleGuideConfiguration(options: StyleGuideOptions): StyleGuideConfigRecord {
  const colors = getColors(options.colorConfiguration);
  const typefaces = getTypefaces(options.dimensionConfiguration);
  return {
    MKColors: colors,
    MKTypeface: typefaces,
    DimensionUtility: new DimensionUtility(options.dimensionConfiguration),
    MKTheme: { colors, spacing: options.spacing ?? defaultSpacing, typefaces, ...options.theme },
  };
}

export const DefaultStyleGuideConfig = StyleGuideConfiguration({});
