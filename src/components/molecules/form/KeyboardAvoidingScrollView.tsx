import { useEffect, useRef, useState } from 'react';
import type { RefObject } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput } from 'react-native';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';

import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

export interface KeyboardAvoidingScrollViewProps extends ScrollViewProps {
  /** Adds the horizontal padding of a page. */
  useDefaultPadding?: boolean;
  /** What stays free between the field in use and the keyboard. */
  extraScrollHeight?: number;
}

/** Keeps the field in use above the keyboard. */
export function KeyboardAvoidingScrollView({
  useDefaultPadding,
  extraScrollHeight = 0,
  style,
  contentContainerStyle,
  ...rest
}: KeyboardAvoidingScrollViewProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const covered = useCoveredHeight(scroller, extraScrollHeight);
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      {...rest}
      contentContainerStyle={[contentContainerStyle, covered > 0 && { paddingBottom: covered }]}
      ref={scroller}
      style={[styles.page, useDefaultPadding && SharedStyles.defaultPadX, style]}
      {...DEFAULT_SCROLL_VIEW_PROPS}
    />
  );
}

/** How much of the view lies under the keyboard. iOS makes room by itself; a browser moves the whole page. */
function useCoveredHeight(scroller: RefObject<ScrollViewInstance | null>, extraScrollHeight: number) {
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    if (IOS) return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        scroller.current?.measureInWindow((_x, y, _width, height) =>
          setCovered(Math.max(y + height - endCoordinates.screenY, 0)),
        ),
      ),
      Keyboard.addListener('keyboardDidHide', () => setCovered(0)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, [scroller]);

  useEffect(() => {
    const field = covered > 0 && TextInput.State.currentlyFocusedInput();
    if (field) scroller.current?.scrollResponderScrollNativeHandleToKeyboard(field, extraScrollHeight, true);
  }, [scroller, covered, extraScrollHeight]);

  return covered;
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.white, width: '100%' },
});
