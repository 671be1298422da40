import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import type { Ref, RefObject } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { KeyDownEvent, NativeScrollEvent, NativeSyntheticEvent, ViewInstance } from 'react-native';
import { IOS } from '@/platform/device';
import { Colors } from '@/styles/colors';
import { MKText } from '../MKText';
import { OpTouch } from '../OpTouch';
import { useDoesPressCount } from '../useDoesPressCount';
import { findTyped, simplify } from './findTyped';

interface WheelItem {
  key: string;
  label: string;
}

interface WheelProps {
  ref?: Ref<ViewInstance>;
  'aria-label'?: string;
  items: readonly WheelItem[];
  /** The selected item. */
  selectedIndex: number;
  /** Always holds the item on show, also while the wheel turns. */
  shownIndexRef: RefObject<number>;
  /** The wheel came to rest on another item than the chosen one. */
  onChange: (index: number) => void;
  /**
   * The Enter key takes the item on show, unless nothing is called as the shopper has just typed: whoever types without
   * looking must not choose what the wheel happens to show.
   */
  onEnter: (isUnknown: boolean) => void;
  /** So does the Tab key, where it leads to no other wheel. The browser leads on from where the focus returns. */
  onTab?: (isUnknown: boolean, event: KeyDownEvent) => void;
}

const STEPS = [{ name: 'increment' }, { name: 'decrement' }] as const;

/** Fixed for all text sizes. The largest one fits. */
const ROW_HEIGHT = 40;
const ROWS_AROUND = 2;
const PADDING = ROWS_AROUND * ROW_HEIGHT;

/** After so many ms without a scroll event the wheel has stopped. Browsers have no event for that. */
const REST = 100;

/** Characters with a longer pause between them, in ms, begin another name. */
const LONGEST_PAUSE = 1000;

/** A list that always rests with one item in its middle. */
export function Wheel({
  ref,
  items,
  selectedIndex,
  shownIndexRef,
  onChange,
  onEnter,
  onTab,
  'aria-label': label,
}: WheelProps) {
  const list = useRef<FlatList<WheelItem>>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** For the wheel as a whole, which is tapped onwards. The second press on what has opened it doesn't turn it. */
  const doesCount = useDoesPressCount(0);

  /** The item to which a tap is scrolling the wheel. It counts as selected already. */
  const glideTarget = useRef<number>(undefined);

  const turnTo = (index: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: index * ROW_HEIGHT, animated });

  const glideTo = (index: number) => {
    if (index === shownIndexRef.current) return;
    glideTarget.current = index;
    shownIndexRef.current = index;
    turnTo(index, true);
  };
  const turnToSelected = useEffectEvent(() => {
    if (shownIndexRef.current === selectedIndex) return;
    // An earlier position no longer matters.
    clearTimeout(restTimer.current);
    turnTo(selectedIndex, false);
    shownIndexRef.current = selectedIndex;
  });
  /** Counted, because what was turned to may not become the selected item. The wheel then turns back. */
  const [rests, countRest] = useReducer((count: number) => count + 1, 0);
  useEffect(() => turnToSelected(), [items, selectedIndex, rests]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  // The wheel may stop after later renders, so the latest callback is used.
  const latestOnChange = useRef(onChange);
  useEffect(() => {
    latestOnChange.current = onChange;
  });

  /** Swipes of a screen reader. */
  const step = (distance: number) => {
    if (items[selectedIndex + distance]) onChange(selectedIndex + distance);
  };
  /** `start` is the item before the text, to which the wheel turns back if nothing is called so. */
  const typed = useRef({ text: '', at: 0, start: 0 });
  const getLatestText = () => (Date.now() - typed.current.at < LONGEST_PAUSE ? typed.current.text : '');
  /** Arrows turn the wheel, and what is typed leads to the item that begins so. */
  const turnByKey = (event: KeyDownEvent) => {
    const { key, altKey, ctrlKey, metaKey } = event.nativeEvent;
    const before = getLatestText();
    const isUnknown = before !== '' && findTyped(items, before) < 0;
    if (key === 'Enter') return onEnter(isUnknown);
    if (key === 'Tab') return onTab?.(isUnknown, event);
    if (key === 'ArrowUp' || key === 'ArrowDown') {
      event.preventDefault();
      typed.current.at = 0;
      step(key === 'ArrowDown' ? 1 : -1);
      return;
    }
    const isCorrection = key === 'Backspace';
    if ((key.length > 1 && !isCorrection) || altKey || ctrlKey || metaKey) return;
    // The space bar would scroll.
    event.preventDefault();
    const text = isCorrection ? before.slice(0, -1) : before + simplify(key);
    const start = before ? typed.current.start : selectedIndex;
    typed.current = { text, at: Date.now(), start };
    const found = text ? findTyped(items, text) : -1;
    const next = found < 0 ? start : found;
    if (next !== selectedIndex) onChange(next);
  };
  const handleRest = (offset: number, nearest: number) => {
    glideTarget.current = undefined;
    shownIndexRef.current = nearest;
    if (Math.abs(offset - nearest * ROW_HEIGHT) > 1) turnTo(nearest, true);
    else if (nearest !== selectedIndex) {
      latestOnChange.current(nearest);
      countRest();
    }
  };
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    const nearest = Math.max(0, Math.min(Math.round(offset / ROW_HEIGHT), items.length - 1));
    shownIndexRef.current = glideTarget.current ?? nearest;
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => handleRest(offset, nearest), REST);
  };

  return (
    <View
      accessibilityActions={STEPS}
      accessibilityRole="adjustable"
      accessible
      aria-label={label}
      aria-valuemax={items.length - 1}
      aria-valuemin={0}
      aria-valuenow={selectedIndex}
      aria-valuetext={items[selectedIndex]?.label}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onBlur={() => (typed.current.at = 0)}
      onKeyDown={turnByKey}
      ref={ref}
      style={styles.wheel}
      tabIndex={0}>
      <FlatList
        contentContainerStyle={styles.content}
        data={items}
        decelerationRate="fast"
        getItemLayout={(_, index) => ({ index, length: ROW_HEIGHT, offset: PADDING + index * ROW_HEIGHT })}
        onContentSizeChange={() => turnTo(selectedIndex, false)}
        onScroll={handleScroll}
        ref={list}
        renderItem={({ item, index }) => (
          <OpTouch
            accessible={false}
            activeOpacity={1}
            onPress={event => doesCount(event) && glideTo(index)}
            shouldDebounce={false}
            style={styles.row}>
            <MKText
              adjustsFontSizeToFit
              color={IOS ? 'black19s' : 'white'}
              numberOfLines={1}
              size={1}
              text={item.label}
              textAlign="center"
            />
          </OpTouch>
        )}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        tabIndex={-1}
        testID="wheel"
      />
      <View style={[styles.veil, styles.above]} />
      <View style={[styles.veil, styles.below]} />
    </View>
  );
}

const veilColor = IOS ? Colors.white70 : Colors.black50;
const lineColor = IOS ? Colors.gray204s : Colors.black50s;

const styles = StyleSheet.create({
  wheel: { height: ROW_HEIGHT + 2 * PADDING },
  content: { paddingVertical: PADDING },
  row: { height: ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: 8 },
  veil: {
    backgroundColor: veilColor,
    borderColor: lineColor,
    height: PADDING,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
  above: { borderBottomWidth: 1, top: 0 },
  below: { borderTopWidth: 1, bottom: 0 },
});
