import { createContext, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Ref, RefObject } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import type { ScrollViewInstance, ScrollViewProps, ViewInstance } from 'react-native';

import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { convertHeight } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

export interface KeyboardAvoidingScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
  /** Adds the horizontal padding of a page. */
  useDefaultPadding?: boolean;
  /** What stays free between the field in use and the keyboard, for what is said under the field. */
  extraScrollHeight?: number;
}

/** Set within such a view: another one inside it leaves the keyboard to the outer one. */
const IsKeyboardAvoided = createContext(false);

/** Keeps the field in use above the keyboard. */
export function KeyboardAvoidingScrollView({
  ref,
  useDefaultPadding,
  extraScrollHeight = convertHeight(50),
  style,
  children,
  ...rest
}: KeyboardAvoidingScrollViewProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroller.current!);
  const isInner = useContext(IsKeyboardAvoided);
  const { covered, showField } = useRoomForKeyboard(scroller, extraScrollHeight, !isInner);
  return (
    <IsKeyboardAvoided value>
      <ScrollView
        automaticallyAdjustKeyboardInsets={!isInner}
        {...rest}
        // What is said of the field before comes as this one takes the focus, and moves it.
        onContentSizeChange={showField}
        onFocus={IOS ? undefined : showField}
        ref={scroller}
        style={[styles.page, useDefaultPadding && SharedStyles.defaultPadX, style]}
        {...DEFAULT_SCROLL_VIEW_PROPS}>
        {children}
        {!IOS && covered > 0 && <View style={{ height: covered }} />}
      </ScrollView>
    </IsKeyboardAvoided>
  );
}

/** What stays free above a field that was scrolled to. */
const SPACE_ABOVE = 8;

const findEdges = (view: ViewInstance) =>
  new Promise<{ top: number; bottom: number }>(resolve =>
    view.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height })),
  );

/**
 * How much of the view lies under the keyboard, and the way to a field that does. iOS makes room and goes to the field
 * that takes the focus by itself, but not to one that is moved later. A browser does all of it.
 */
function useRoomForKeyboard(
  scroller: RefObject<ScrollViewInstance | null>,
  extraScrollHeight: number,
  isEnabled: boolean,
) {
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    if (!isEnabled) return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        scroller.current?.measureInWindow((_x, y, _width, height) =>
          setCovered(Math.max(y + height - endCoordinates.screenY, 0)),
        ),
      ),
      Keyboard.addListener('keyboardDidHide', () => setCovered(0)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, [scroller, isEnabled]);

  const showField = async () => {
    if (covered === 0) return;
    const view = scroller.current;
    const content = view?.getInnerViewRef();
    const field = TextInput.State.currentlyFocusedInput();
    if (!view || !content || !field) return;
    const [frame, page, inUse] = await Promise.all([findEdges(view), findEdges(content), findEdges(field)]);
    const below = inUse.bottom + extraScrollHeight - (frame.bottom - covered);
    const above = inUse.top - SPACE_ABOVE - frame.top;
    // The beginning of a high field matters more than its end.
    const distance = above < 0 ? above : Math.min(Math.max(below, 0), above);
    if (distance !== 0) view.scrollTo({ y: Math.max(frame.top - page.top + distance, 0) });
  };

  return { covered, showField };
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.white, width: '100%' },
});
