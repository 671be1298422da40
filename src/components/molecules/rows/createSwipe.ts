import { Animated, PanResponder } from 'react-native';
import type { PanResponderGestureState } from 'react-native';

import { swallowNextClick } from '@/platform/mouseDrag';
import { HAS_NATIVE_DRIVER } from '@/platform/nativeDriver';

export interface SwipeOptions {
  isSwipeable: boolean;
  /** Where an open row rests: an offset to the left, so below 0. */
  openValue: number;
  friction: number;
  onValueChange?: (value: number) => void;
  /** The row is touched, to be pressed, swiped or scrolled. */
  onTouch?: () => void;
}

/** A swipe is this much longer sideways than it is high. */
const SLANT = 1.5;
const SHORTEST_MOVE = 8;

/** How far a row must be moved, as a part of the whole way, to open or close. */
const TURNING_POINT = 0.3;

/** How far a released row moves on: the distance of so many ms at its last speed. */
const ROLL = 100;

const TENSION = 120;

/** Moves the front of a row with the finger, and lets it rest closed or open. */
export function createSwipe(initialOptions: SwipeOptions) {
  const offset = new Animated.Value(0);
  let options = initialOptions;
  let rest = 0;

  offset.addListener(({ value }) => options.onValueChange?.(value));

  const springTo = (place: number) => {
    rest = place;
    Animated.spring(offset, {
      toValue: place,
      friction: options.friction,
      tension: TENSION,
      overshootClamping: true,
      useNativeDriver: HAS_NATIVE_DRIVER,
    }).start();
  };
  const isSwipe = (_: unknown, { dx, dy }: PanResponderGestureState) =>
    options.isSwipeable &&
    Math.abs(dx) > Math.max(SHORTEST_MOVE, Math.abs(dy) * SLANT) &&
    // A closed row can only be opened to the left.
    (dx < 0 || rest < 0);

  const release = (_: unknown, { dx, vx }: PanResponderGestureState) => {
    const way = (dx + vx * ROLL) / options.openValue;
    const isTap = Math.abs(dx) < SHORTEST_MOVE;
    const isOpen = rest < 0 ? way > -TURNING_POINT && !isTap : way > TURNING_POINT;
    swallowNextClick();
    springTo(isOpen ? options.openValue : 0);
  };
  const responder = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      options.onTouch?.();
      // A tap on an open row only closes it.
      return rest < 0;
    },
    onMoveShouldSetPanResponder: isSwipe,
    onPanResponderMove: (_, { dx }) => offset.setValue(Math.min(rest + dx, 0)),
    onPanResponderRelease: release,
    onPanResponderTerminate: () => springTo(rest),
    onPanResponderTerminationRequest: () => false,
  });

  return {
    offset,
    panHandlers: responder.panHandlers,
    setOptions(given: SwipeOptions) {
      options = given;
    },
    open: () => springTo(options.openValue),
    close() {
      if (rest < 0) springTo(0);
    },
  };
}
