import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { ReactNode, Ref, RefObject } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import type { KeyboardMetrics, ScrollViewInstance, ScrollViewProps, ViewInstance } from 'react-native';

import { Page, useRoomAtEnd } from '@/components/atoms/PageEnd';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { convertHeight } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

export interface KeyboardAvoidingScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
  /** Adds the horizontal padding of a page. */
  useDefaultPadding?: boolean;
  /** Space between the focused field and the keyboard, for the field's error message. */
  extraScrollHeight?: number;
}

/** `isFromTop` scrolls as little as possible from the top of the page. */
type Reveal = (view: ViewInstance, options?: { isFromTop?: boolean }) => Promise<void>;

/** Set inside such a view. Nested ones leave the scrolling to the outermost. */
const OuterReveal = createContext<Reveal | undefined>(undefined);

/** Wraps a modal window that is rendered inside such a view, so that its fields don't scroll the page below. */
export const OwnPage = ({ children }: { children: ReactNode }) => (
  <OuterReveal value={undefined}>
    <Page>{children}</Page>
  </OuterReveal>
);

/** Scrolls to a view. For fields that don't take the focus. */
export const useReveal = () => useContext(OuterReveal);

/** Keeps the field in use above the keyboard. */
export function KeyboardAvoidingScrollView({
  ref,
  useDefaultPadding,
  extraScrollHeight = convertHeight(50),
  style,
  children,
  onContentSizeChange,
  onFocus,
  ...rest
}: KeyboardAvoidingScrollViewProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroller.current!);
  const outerReveal = useReveal();
  const isInner = !!outerReveal;
  const { covered, showField } = useRoomForKeyboard(scroller, extraScrollHeight, !isInner);
  const roomAtEnd = useRoomAtEnd();
  // iOS makes room for the keyboard itself.
  const room = IOS ? roomAtEnd : Math.max(roomAtEnd, covered);
  const ownReveal = useCallback<Reveal>(
    (view, options) => reveal(scroller.current, view, { roomBelow: extraScrollHeight, ...options }),
    [extraScrollHeight],
  );
  return (
    <OuterReveal value={outerReveal ?? ownReveal}>
      <ScrollView
        automaticallyAdjustKeyboardInsets={!isInner}
        {...rest}
        // Repeated, because the previous field may show its error now, which moves this one.
        onContentSizeChange={(width, height) => {
          showField();
          onContentSizeChange?.(width, height);
        }}
        onFocus={event => {
          if (!IOS) showField();
          onFocus?.(event);
        }}
        ref={scroller}
        style={[styles.page, useDefaultPadding && SharedStyles.defaultPadX, style]}
        {...DEFAULT_SCROLL_VIEW_PROPS}>
        {children}
        {!isInner && room > 0 && <View style={{ height: room }} />}
      </ScrollView>
    </OuterReveal>
  );
}

/** What stays free above a field that was scrolled to. */
const SPACE_ABOVE = 8;

const findEdges = (view: ViewInstance) =>
  new Promise<{ top: number; bottom: number }>(resolve =>
    view.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height })),
  );

type RevealOptions = {
  roomBelow: number;
  /** The height of the page's bottom that is covered. */
  covered?: number;
  isFromTop?: boolean;
};

/** Scrolls until the view is visible. */
async function reveal(
  page: ScrollViewInstance | null,
  view: ViewInstance,
  { roomBelow, covered = 0, isFromTop = false }: RevealOptions,
) {
  const content = page?.getInnerViewRef();
  if (!page || !content) return;
  const [frame, whole, shown] = await Promise.all([findEdges(page), findEdges(content), findEdges(view)]);
  const scrolled = frame.top - whole.top;
  const start = isFromTop ? 0 : scrolled;
  const below = shown.bottom + scrolled - start + roomBelow - (frame.bottom - covered);
  const above = shown.top + scrolled - start - SPACE_ABOVE - frame.top;
  // If a field doesn't fit, its top is shown.
  const distance = above < 0 ? above : Math.min(Math.max(below, 0), above);
  const y = Math.max(start + distance, 0);
  // The page may be on its way to the beginning.
  if (isFromTop) page.scrollTo({ y, animated: false });
  else if (distance !== 0) page.scrollTo({ y });
}

/**
 * Measures how much of the view is covered by the keyboard, and scrolls to covered fields. iOS does that itself for the
 * field that gets the focus, but not if it moves later. Browsers do all of it.
 */
function useRoomForKeyboard(
  scroller: RefObject<ScrollViewInstance | null>,
  extraScrollHeight: number,
  isEnabled: boolean,
) {
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    if (!isEnabled) return undefined;
    const measure = ({ screenY }: KeyboardMetrics) =>
      scroller.current?.measureInWindow((_x, y, _width, height) =>
        setCovered(Math.max(y + height - screenY, 0)),
      );
    // It is there already when a field's "next" has opened this page.
    if (Keyboard.isVisible()) measure(Keyboard.metrics()!);
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => measure(endCoordinates)),
      Keyboard.addListener('keyboardDidHide', () => setCovered(0)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, [scroller, isEnabled]);

  const showField = () => {
    const field = covered > 0 && TextInput.State.currentlyFocusedInput();
    if (field) void reveal(scroller.current, field, { roomBelow: extraScrollHeight, covered });
  };

  const showFieldAboveKeyboard = useEffectEvent(showField);
  useEffect(() => {
    // Only on iOS: on Android the layout has changed with the keyboard, and the shopper may have scrolled meanwhile.
    if (IOS) showFieldAboveKeyboard();
  }, [covered]);

  return { covered, showField };
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.white, width: '100%' },
});
