import { Animated, PanResponder } from 'react-native';
import type { GestureResponderEvent, PanResponderGestureState } from 'react-native';

import { areCoordinatesBetweenConstraints } from '@/localization/format/measures';
import { swallowNextClick } from '@/platform/mouseDrag';
import { HAS_NATIVE_DRIVER } from '@/platform/nativeDriver';
import { WIDTH } from '@/styles/dimensions';

import { findNearestTab, getTabAt } from './strip';

/** An area of the page. */
export interface PageArea {
  pageX: { start: number; end: number };
  pageY: { start: number; end: number };
}

interface PagerOptions {
  /** Where the strip shows each tab; empty until the titles are measured. */
  stops: readonly number[];
  /** No drag starts here. */
  excludedArea?: PageArea;
  /** Another tab has come to rest. */
  onComplete: (tab: number) => void;
}

type Release = (event: GestureResponderEvent, gesture: PanResponderGestureState) => void;

/** Layout units in a millisecond from which a release counts as a fling. */
const FLING = 0.55;

/** How far the first and last page can be dragged inwards. */
const SLACK = 25;

/** A drag of a page is at least this long, and not higher. */
const SHORTEST_DRAG = 7.5;

const isWithin = (layoutConstraints: PageArea, { nativeEvent }: GestureResponderEvent) =>
  areCoordinatesBetweenConstraints({
    xValue: nativeEvent.pageX,
    yValue: nativeEvent.pageY,
    layoutConstraints,
  });

/**
 * Moves the row of titles and the pages together. Their position is one number: the index of the visible tab, or a
 * fraction between two tabs during a move.
 */
export function createPager(initialOptions: PagerOptions) {
  /** Moves things. */
  const place = new Animated.Value(0);
  /** The same value for colours and widths, which the native driver can't animate. */
  const look = new Animated.Value(0);
  let options = initialOptions;
  let rest = 0;
  let current = 0;
  let isSwiping = false;

  const getLast = () => options.stops.length - 1;
  const show = (tab: number) => {
    current = tab;
    place.setValue(tab);
    look.setValue(tab);
  };
  const glide = (toValue: number, settings: object, onEnd?: () => void) => {
    current = toValue;
    Animated.parallel([
      Animated.spring(place, { ...settings, toValue, useNativeDriver: HAS_NATIVE_DRIVER }),
      Animated.spring(look, { ...settings, toValue, useNativeDriver: false }),
    ]).start(onEnd);
  };
  /** For the current tab, or one that doesn't exist, everything springs back. */
  const goTo = (tab: number) => {
    if (tab === rest || tab < 0 || tab > getLast()) {
      glide(rest, {});
      return;
    }
    isSwiping = true;
    rest = tab;
    glide(tab, { speed: 12, overshootClamping: true }, () => {
      isSwiping = false;
      options.onComplete(tab);
    });
  };

  const releaseStrip: Release = (_, { dx, vx }) => {
    const isForward = dx < -WIDTH / 10 || vx < -FLING;
    const isBackward = dx > WIDTH / 10 || vx > FLING;
    swallowNextClick();
    if (!isForward && !isBackward) goTo(rest);
    // A fling moves by at least one tab.
    else if (isForward) goTo(vx < -FLING && current < rest + 1 ? rest + 1 : findNearestTab(current, true));
    else goTo(vx > FLING && current > rest - 1 ? rest - 1 : findNearestTab(current, false));
  };
  const strip = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => getLast() > 0 && (dx !== 0 || dy !== 0),
    onPanResponderMove: (_, { dx }) => {
      const x = (options.stops[rest] as number) - dx;
      if (x > -SLACK && x < (options.stops[getLast()] as number) + SLACK) show(getTabAt(options.stops, x));
    },
    onPanResponderRelease: releaseStrip,
    onPanResponderTerminate: () => goTo(rest),
  });

  const releasePage: Release = (_, { dx, vx }) => {
    swallowNextClick();
    if (dx < -WIDTH / 2 || vx < -FLING) goTo(rest + 1);
    else if (dx > WIDTH / 2 || vx > FLING) goTo(rest - 1);
    else goTo(rest);
  };
  const page = PanResponder.create({
    onMoveShouldSetPanResponder: (event, { dx, dy, vy }) =>
      getLast() > 0 &&
      !(options.excludedArea && isWithin(options.excludedArea, event)) &&
      Math.abs(dx) > SHORTEST_DRAG &&
      Math.abs(dy) < SHORTEST_DRAG &&
      Math.abs(vy) < FLING,
    onPanResponderMove: (_, { dx }) => {
      const tab = rest - dx / WIDTH;
      const slack = SLACK / WIDTH;
      if (tab > -slack && tab < getLast() + slack) show(tab);
    },
    onPanResponderRelease: releasePage,
    onPanResponderTerminate: () => goTo(rest),
  });

  return {
    place,
    look,
    stripHandlers: strip.panHandlers,
    pageHandlers: page.panHandlers,
    goTo,
    /** Presses on titles wait until then. */
    isAtRest: () => !isSwiping,
    setOptions(given: PagerOptions) {
      options = given;
    },
  };
}

export type Pager = ReturnType<typeof createPager>;
