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

/** `isFromTop` leaves the page as near to its beginning as it can. */
type Reveal = (view: ViewInstance, options?: { isFromTop?: boolean }) => Promise<void>;

/** Set within such a view: another one inside it leaves the keyboard, and the scrolling, to the outer one. */
const OuterReveal = createContext<Reveal | undefined>(undefined);

/** Around a window that is opened from such a view, but lies over it. */
export const OwnPage = ({ children }: { children: ReactNode }) => (
  <OuterReveal value={undefined}>{children}</OuterReveal>
);

/** Scrolls to what is to be seen, for fields that take no focus. */
export const useReveal = () => useContext(OuterReveal);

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
  const outerReveal = useReveal();
  const isInner = !!outerReveal;
  const { covered, showField } = useRoomForKeyboard(scroller, extraScrollHeight, !isInner);
  const ownReveal = useCallback<Reveal>(
    (view, options) => reveal(scroller.current, view, { roomBelow: extraScrollHeight, ...options }),
    [extraScrollHeight],
  );
  return (
    <OuterReveal value={outerReveal ?? ownReveal}>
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
  /** What lies over the foot of the page. */
  covered?: number;
  isFromTop?: boolean;
};

/** Scrolls as far as it takes. */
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
  // The beginning of a high field matters more than its end.
  const distance = above < 0 ? above : Math.min(Math.max(below, 0), above);
  const y = Math.max(start + distance, 0);
  // The page may be on its way to the beginning.
  if (isFromTop) page.scrollTo({ y, animated: false });
  else if (distance !== 0) page.scrollTo({ y });
}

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

  const showField = () => {
    const field = covered > 0 && TextInput.State.currentlyFocusedInput();
    if (field) void reveal(scroller.current, field, { roomBelow: extraScrollHeight, covered });
  };

  const showFieldAboveKeyboard = useEffectEvent(showField);
  useEffect(() => {
    // Someone may have scrolled elsewhere while the keyboard came. On Android the page grows with it.
    if (IOS) showFieldAboveKeyboard();
  }, [covered]);

  return { covered, showField };
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.white, width: '100%' },
});
