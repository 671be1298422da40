import { ScrollView, StyleSheet } from 'react-native';
import type { ScrollViewProps } from 'react-native';

import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

export interface KeyboardAvoidingScrollViewProps extends ScrollViewProps {
  /** Adds the horizontal padding of a page. */
  useDefaultPadding?: boolean;
}

/** Keeps the field in use above the keyboard. */
export function KeyboardAvoidingScrollView({ useDefaultPadding, style, ...rest }: KeyboardAvoidingScrollViewProps) {
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      {...rest}
      style={[styles.page, useDefaultPadding && SharedStyles.defaultPadX, style]}
      {...DEFAULT_SCROLL_VIEW_PROPS}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.white, width: '100%' },
});
