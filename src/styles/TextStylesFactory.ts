import { StyleSheet } from 'react-native';
import type { TextStyle } from 'react-native';

export type TextScale = 'h' | 'p';
export type FontWeight = NonNullable<TextStyle['fontWeight']>;
type FontSizes = Readonly<Record<string, number>>;
export type TextStyles = Readonly<Record<string, TextStyle>>;

/** What a scale's text styles are made of. */
export interface TextStylesConfig {
  fontFamilies: Record<TextScale, string>;
  fontSizes: Record<TextScale, FontSizes>;
  fontWeights: Record<TextScale, FontWeight>;
}

const LINE_HEIGHT = 1.35;

/** Builds one text style for every size of the heading and the paragraph scale. */
export class TextStylesFactory {
  private readonly config: TextStylesConfig;
  readonly textStyleSheet: TextStyles;

  constructor(config: TextStylesConfig) {
    this.config = config;
    this.textStyleSheet = this.buildTextStyles();
  }

  buildTextStyles(): TextStyles {
    return StyleSheet.create({ ...this.hCreateStyles(), ...this.pCreateStyles() });
  }

  hCreateStyles() {
    return this.createStyles('h');
  }

  pCreateStyles() {
    return this.createStyles('p');
  }

  private createStyles(scale: TextScale): Record<string, TextStyle> {
    const fontFamily = this.config.fontFamilies[scale];
    const fontWeight = this.config.fontWeights[scale];
    const sizes = Object.entries(this.config.fontSizes[scale]).filter(([, fontSize]) => fontSize);
    return Object.fromEntries(
      sizes.map(([name, fontSize]) => [
        name,
        { fontSize, fontFamily, fontWeight, lineHeight: fontSize * LINE_HEIGHT, letterSpacing: 0 },
      ]),
    );
  }
}
