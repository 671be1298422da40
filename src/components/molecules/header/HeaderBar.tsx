import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { IOS } from '@/platform/device';
import { WIDTH } from '@/styles/dimensions';
import { NAV_HORIZONTAL_PAD, NavStyles } from '@/styles/headers';

import { NavLeftElement } from './NavLeftElement';
import type { NavLeftProps } from './NavLeftElement';

export interface HeaderBarProps {
  title?: string;
  /** Its `text` wins over `title`. */
  titleTextProps?: MKTextProps;
  navLeftProps?: NavLeftProps;
  right?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A bar that looks like a navigator's header, for places without one. */
export const HeaderBar = ({ title, titleTextProps, navLeftProps, right, containerStyle }: HeaderBarProps) => (
  <View style={[NavStyles.customNavContainer, NavStyles.relativePos, styles.bar, containerStyle]}>
    {navLeftProps && <NavLeftElement {...navLeftProps} style={[NavStyles.leftElement, navLeftProps.style]} />}
    <MKText
      accessibilityRole="header"
      allowFontScaling={false}
      fontWeight="400"
      hOrP="h"
      numberOfLines={1}
      size={7}
      style={[
        IOS ? NavStyles.titleIOS : NavStyles.titleAndroid,
        styles.title,
        { maxWidth: right ? BETWEEN_ELEMENTS : BESIDE_X },
        !IOS && navLeftProps?.hide && styles.titleAtEdge,
      ]}
      {...titleTextProps}
      text={titleTextProps?.text ?? title}
    />
    {right}
  </View>
);

/** As far from the right edge as from the left one. */
const BETWEEN_ELEMENTS = WIDTH - 2 * 68;
/** On iOS the title stands in the middle. */
const BESIDE_X = IOS ? WIDTH - 2 * 44 : WIDTH - 68 - NAV_HORIZONTAL_PAD;

const styles = StyleSheet.create({
  /** Android has a shadow by the bar's elevation. A browser would draw a second line in its place. */
  bar: { shadowOpacity: 0 },
  /** In the middle of the bar with every size of its text. */
  title: { lineHeight: 24 },
  titleAtEdge: { left: NAV_HORIZONTAL_PAD },
});
