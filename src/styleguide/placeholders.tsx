import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useTheme, useTypefaces } from './MKThemeProvider';
import type { TypefaceName } from './typefaces';

type PlaceholderLineProps = Pick<ViewStyle, 'height' | 'marginBottom' | 'width'>;

/** A grey bar in place of a text that is still loading. */
export const CommonPlaceholderLine = ({
  height = 12,
  width = '100%',
  marginBottom = 0,
}: PlaceholderLineProps) => (
  <View
    style={{ backgroundColor: useTheme().colors.lightGrey, borderRadius: 3, height, marginBottom, width }}
  />
);

const createPlaceholder = (typeface: TypefaceName) =>
  function Placeholder(props: PlaceholderLineProps) {
    return <CommonPlaceholderLine height={1.1 * useTypefaces()[typeface].fontSize} {...props} />;
  };

export const H1Placeholder = createPlaceholder('h1');
export const H2Placeholder = createPlaceholder('h2');
export const H3Placeholder = createPlaceholder('h3');
export const P1Placeholder = createPlaceholder('p1');
export const P2Placeholder = createPlaceholder('p2');
export const P3Placeholder = createPlaceholder('p3');
