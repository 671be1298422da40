import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

import type { IconName } from '@/assets/icons';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { BOTTOM, NAV_HORIZONTAL_PAD, NavStyles } from '@/styles/headers';
import { createHitSlop } from '@/styles/records';

export interface NavRightProps {
  /** Without it the element is disabled. */
  onPress?: OpTouchProps['onPress'];
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The element stands in a navigator's header, not in a modal's. */
  inDefaultNavOptions?: boolean;
  testID?: string;
  icon?: IconName;
  imageStyle?: StyleProp<ImageStyle>;
  /** Shows a text when there is no icon. */
  mkTextProps?: MKTextProps;
  /** Shown in place of icon and text. */
  children?: ReactNode;
}

/** A single element on the right of a header. */
export function NavRightElement({
  onPress,
  disabled,
  style,
  inDefaultNavOptions,
  testID,
  icon,
  imageStyle,
  mkTextProps,
  children,
}: NavRightProps) {
  const renderContent = () => {
    if (children) return children;
    if (icon) return <MKImage image={icon} style={imageStyle} />;
    return mkTextProps && <MKText allowFontScaling={false} {...mkTextProps} />;
  };
  return (
    <OpTouch
      disabled={!onPress || disabled}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={[inDefaultNavOptions ? NavStyles.defaultNavRight : styles.inModal, style]}
      testID={testID}>
      {renderContent()}
    </OpTouch>
  );
}

const HIT_SLOP = createHitSlop(20, 25, 20, 25);

const styles = StyleSheet.create({
  inModal: { bottom: BOTTOM, position: 'absolute', right: NAV_HORIZONTAL_PAD },
});
