import type { TextStyle } from 'react-native';
import { IOS } from '@/platform/device';
import { memoizeByProps } from '@/utils/memoize';
import { createSingleDisabledColor } from './colors';
import type { ColorName } from './colors';
import { createStyle, getQuickStylesFromProps } from './createStyle';
import { TextStylesFactory } from './TextStylesFactory';
import type { FontWeight, TextScale, TextStyles, TextStylesConfig } from './TextStylesFactory';
import { getMarginAndPaddingFromProps, MARGINS, PADDINGS } from './viewStyle';
import type { MarginProps, PaddingProps, QuickLayoutProps } from './viewStyle';

/** What the style of a text is made of. */
export interface TextStyleProps extends MarginProps, PaddingProps, QuickLayoutProps {
  /** The number in the type scale; 1 is the largest. */
  size?: number;
  /** The type scale: headings or paragraphs. */
  hOrP?: TextScale;
  color?: ColorName;
  disabled?: boolean;
  bold?: boolean;
  semiBold?: boolean;
  fontWeight?: FontWeight;
  fontFamily?: string;
  letterSpacing?: number;
  lineHeight?: number;
  textAlign?: TextStyle['textAlign'];
  underline?: boolean;
  textTransform?: TextStyle['textTransform'];
  backgroundColor?: ColorName;
  /** Keeps the regular background while disabled. */
  overrideOpacity?: boolean;
  width?: TextStyle['width'];
}

const STYLE_PROPS = [
  'size',
  'hOrP',
  'color',
  'disabled',
  'bold',
  'semiBold',
  'fontWeight',
  'fontFamily',
  'letterSpacing',
  'lineHeight',
  'textAlign',
  'underline',
  'textTransform',
  'backgroundColor',
  'overrideOpacity',
  'width',
  'flex',
  'flexShrink',
  'alignSelf',
  'alignItems',
  'justifyContent',
  'flexDirection',
  ...MARGINS,
  ...PADDINGS,
] as const;

interface FactorySettings {
  Colors: Readonly<Record<string, string>>;
  TextStyles?: TextStyles;
  textStylesConfig?: TextStylesConfig;
}

/**
 * Converts the props of a text into its style. An unknown colour throws, because the text would be invisible or black
 * on black.
 */
export class TextsAndColorsFactory {
  readonly colors: Readonly<Record<string, string>>;
  readonly textStyles: TextStyles;

  constructor({ Colors, TextStyles, textStylesConfig }: FactorySettings) {
    const textStyles = textStylesConfig ? new TextStylesFactory(textStylesConfig).textStyleSheet : TextStyles;
    if (!textStyles) {
      throw new Error(
        'Must provide either TextStyles of textStylesConfig when instantiating TextsAndColorsFactory',
      );
    }
    this.colors = Colors;
    this.textStyles = textStyles;
  }

  getTextStyleSheetStyle(size?: number, hOrP?: TextScale): TextStyle {
    return (size && hOrP && this.textStyles[`${hOrP}${size}`]) || {};
  }

  capitalizeFirstLetter(text?: string) {
    if (!text) throw new Error('capitalizeFirstLetter - color is undefined');
    return text.charAt(0).toUpperCase() + text.slice(1);
  }

  getFontWeight(
    fontWeight?: FontWeight,
    bold?: boolean,
    semiBold?: boolean,
    scaleWeight?: FontWeight,
  ): FontWeight {
    if (bold) return 'bold';
    if (semiBold) return IOS ? '600' : '700';
    return fontWeight && fontWeight !== 'normal' ? fontWeight : (scaleWeight ?? 'normal');
  }

  getTextDecorationLine(underline?: boolean): TextStyle['textDecorationLine'] {
    return underline ? 'underline' : 'none';
  }

  getLetterSpacing(letterSpacing?: unknown) {
    return typeof letterSpacing === 'number' ? { letterSpacing } : {};
  }

  getTextColor(color?: string, disabled?: boolean) {
    return disabled ? this.getDisabledColorFromString(color) : this.getColorFromString(color);
  }

  getColorFromString(name?: string) {
    if (!name) throw new Error('getColorFromString - color is undefined');
    const color = this.colors[name];
    if (!color) {
      throw new Error(
        `No color in your Colors obj named: ${name}. Please see the README for how to setup Colors.`,
      );
    }
    return color;
  }

  getDisabledColorFromString(name?: string) {
    const capitalized = this.capitalizeFirstLetter(name);
    const color = this.colors[`disabled${capitalized}`];
    if (!color) throw new Error(`No color found in Colors for disabled${capitalized})`);
    return color;
  }

  getBackgroundColor({ backgroundColor, disabled, overrideOpacity }: TextStyleProps) {
    if (!backgroundColor) return undefined;
    return this.colors[
      disabled && !overrideOpacity ? createSingleDisabledColor(backgroundColor) : backgroundColor
    ];
  }

  getTextStyleFromProps = memoizeByProps<TextStyleProps, TextStyle>(STYLE_PROPS, props => {
    const scaleStyle = this.getTextStyleSheetStyle(props.size, props.hOrP);
    const { alignSelf, alignItems, justifyContent, flexDirection, flex } = props;
    return createStyle({
      ...scaleStyle,
      ...this.getLetterSpacing(props.letterSpacing),
      color: this.getTextColor(props.color, props.disabled),
      flexShrink: props.flexShrink,
      fontFamily: props.fontFamily || scaleStyle.fontFamily,
      fontWeight: this.getFontWeight(props.fontWeight, props.bold, props.semiBold, scaleStyle.fontWeight),
      lineHeight: props.lineHeight ?? scaleStyle.lineHeight,
      textTransform: props.textTransform,
      ...getMarginAndPaddingFromProps(props),
      ...getQuickStylesFromProps({ alignSelf, alignItems, justifyContent, flexDirection, flex }),
      backgroundColor: this.getBackgroundColor(props),
      textAlign: props.textAlign,
      textDecorationLine: this.getTextDecorationLine(props.underline),
      width: props.width,
    });
  });
}
