import { createContext, memo, useContext } from 'react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { GestureResponderEvent, StyleProp, TextProps, TextStyle } from 'react-native';
import { MAX_FONT_SIZE_MULTIPLIER } from '@/styles/inputs';
import type { TextStyleProps } from '@/styles/TextsAndColorsFactory';
import { MKTextsAndColors } from '@/styles/typeScales';

import { useDoesPressCount } from './useDoesPressCount';

type TextLook = Omit<TextStyleProps, 'alignItems' | 'justifyContent' | 'flexDirection'>;

export interface MKTextProps extends Omit<TextProps, 'children' | 'style' | keyof TextLook>, TextLook {
  /** The content: a text, a number, or the pieces of a formatted text. Without it nothing is rendered. */
  text?: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** Browsers handle the keyboard for buttons, but not for links without an address. */
const pressByKey = (onPress: NonNullable<TextProps['onPress']>) => ({
  onKeyDown: (event: GestureResponderEvent & { key?: string }) => {
    if (event.key === 'Enter') onPress(event);
  },
});

/** True for the pieces of another text. */
const IsPiece = createContext(false);

/**
 * A text in a size of the type scales and a named colour. With `onPress` it is a button. Inside another text it is a
 * link, because that is the only control which Android's screen reader finds there.
 */
export const MKText = memo(function MKText({
  text,
  size = 2,
  hOrP = 'p',
  color = 'black19s',
  textAlign = 'left',
  alignSelf = 'auto',
  style,
  onPress,
  accessibilityRole,
  maxFontSizeMultiplier = MAX_FONT_SIZE_MULTIPLIER,
  ...rest
}: MKTextProps) {
  const isPiece = useContext(IsPiece);
  const doesCount = useDoesPressCount();
  if (!text && text !== 0) return null;

  const textStyle = MKTextsAndColors.getTextStyleFromProps({
    ...rest,
    size,
    hOrP,
    color,
    textAlign,
    alignSelf,
  });
  const activePress = rest.disabled ? undefined : onPress;
  const handlePress = (event: GestureResponderEvent) => {
    if (doesCount(event)) activePress?.(event);
  };
  const role = accessibilityRole ?? (onPress && (isPiece ? 'link' : 'button'));
  return (
    <Text
      {...(activePress && role === 'link' && pressByKey(activePress))}
      {...rest}
      accessibilityRole={role}
      aria-disabled={onPress && !activePress}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      onPress={activePress && handlePress}
      style={[textStyle, style]}>
      {typeof text === 'object' ? <IsPiece value>{text}</IsPiece> : text}
    </Text>
  );
});
