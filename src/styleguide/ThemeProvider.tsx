import type { ReactNode } from 'react';
import { RegularColors } from '@/styles/colors';
import { defaultSpacing, StyleGuideConfiguration } from './configuration';
import { MKThemeProvider } from './MKThemeProvider';

/** The app's own look. */
export const StyleGuideConfig = StyleGuideConfiguration({
  dimensionConfiguration: { wireframeWidth: 375, wireframeHeight: 667 },
  colorConfiguration: {
    secondary: RegularColors.gray101s,
    tertiary: RegularColors.gray101s,
    link: RegularColors.hyperlink,
    red: RegularColors.bloodRed,
    error: RegularColors.sharpRed,
    accent: RegularColors.red,
    accent2: RegularColors.red50,
    black: RegularColors.black,
    white: RegularColors.white,
    darkGrey: RegularColors.gray101s,
    lightGrey: RegularColors.gray239s,
    midGrey: RegularColors.gray204s,
    blue: RegularColors.hyperlink,
    hyperlink: RegularColors.hyperlink,
    green: '#76BD55',
    yellow: '#FFCC00',
    turquoise: '#00A5A8',
    background: RegularColors.white,
    card: RegularColors.white,
    text: RegularColors.black,
    border: RegularColors.gray239s,
    notification: RegularColors.red50,
    primary: RegularColors.black,
  },
  spacing: defaultSpacing,
});

export const { DimensionUtility } = StyleGuideConfig;

/** Provides the theme for the whole app. */
export const ThemeProvider = ({ children }: { children?: ReactNode }) => (
  <MKThemeProvider configuration={StyleGuideConfig}>{children}</MKThemeProvider>
);
