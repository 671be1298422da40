import { Children } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';
import { MKHeadingTitle } from './MKHeadingTitle';
import type { HeadingType } from './MKHeadingTitle';
import { OpTouch } from './OpTouch';
import type { OpTouchProps } from './OpTouch';

export interface MKHeadingProps extends OpTouchProps {
  titleType?: HeadingType;
}

/**
 * The heading of a section, with a title for each of its texts. It can be pressed when it has an `onPress`.
 */
export const MKHeading = ({
  children,
  titleType = 'white',
  onPress,
  disabled,
  style,
  ...rest
}: MKHeadingProps) => (
  <OpTouch
    accessible={onPress ? undefined : false}
    {...rest}
    disabled={disabled || !onPress}
    onPress={onPress}
    overrideOpacity
    style={[titleType === 'white' ? styles.white : styles.gray, style]}>
    {Children.map(children, child =>
      typeof child === 'string' ? (
        <MKHeadingTitle accessibilityRole={onPress ? undefined : 'header'} titleType={titleType}>
          {child}
        </MKHeadingTitle>
      ) : (
        child
      ),
    )}
  </OpTouch>
);

const styles = StyleSheet.create({
  white: { borderBottomColor: Colors.gray101s, borderBottomWidth: 1, paddingBottom: 5 },
  gray: {
    backgroundColor: Colors.white248s,
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: 0.75 * DEFAULT_PAD_HORIZONTAL,
  },
});
