/*
 * Stacks pages under a row of titles and lets one pager move both. The titles report their widths
 * first; once all are known they become stops, and only then can the pager move. A press or a drag
 * changes the pager's place, from which each page derives its position and opacity without a new
 * render. When a move ends, the pager reports the tab, the parent is told and the index changes.
 */
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';

import { inertProps } from '../../molecules/overlays/layers';
import { createPager } from './createPager';
import type { PageArea } from './createPager';
import { getStripStops } from './strip';
import { TabStrip } from './TabStrip';
import type { TabStripLook } from './TabStrip';

interface TabBodyScrollerProps<Item> extends TabStripLook {
  /** They must differ. */
  titles: readonly string[];
  /** One item for each title. */
  content: readonly Item[];
  /** `renderNull` is true for pages far from the visible one, which should render nothing. */
  renderBodyItem: (page: { item: Item; index: number; renderNull: boolean }) => ReactNode;
  /**
   * Reached by a move from the first tab once the titles are measured, so onSwipeComplete is
   * called for it too. Later changes have no effect.
   */
  startingIndex?: number;
  /**
   * Called at the end of a move to another tab, whether a drag or a press began it.
   */
  onSwipeComplete?: (index: number) => void;
  /**
   * Called before the move starts, also for the tab already on show.
   */
  onTabPress?: (index: number) => void;
  /** Drags that start in this area don't change the tab. */
  bodyPanLayoutConstraints?: PageArea;
  bodyContainerStyle?: StyleProp<ViewStyle>;
  renderAboveHeader?: () => ReactNode;
  renderBelowHeader?: () => ReactNode;
}

/** Pages with a row of titles above. Both move with the finger. */
export function TabBodyScroller<Item>({
  titles,
  content,
  renderBodyItem,
  startingIndex = 0,
  onSwipeComplete,
  onTabPress,
  bodyPanLayoutConstraints,
  bodyContainerStyle = styles.pages,
  renderAboveHeader,
  renderBelowHeader,
  ...look
}: TabBodyScrollerProps<Item>) {
  // TabStrip has the same default. The two must agree, as the stops computed here rely on the
  // margins drawn there.
  const { tabMarginHorizontal = 30 } = look;
  const [index, setIndex] = useState(0);
  const [widths, setWidths] = useState<readonly number[]>([]);
  // A ref, because a single width needs no new render.
  const measured = useRef<number[]>([]);
  const stops = useMemo(
    () => (widths.length > 0 ? getStripStops(widths, tabMarginHorizontal) : []),
    [widths, tabMarginHorizontal],
  );

  const options = {
    stops,
    excludedArea: bodyPanLayoutConstraints,
    onComplete(tab: number) {
      onSwipeComplete?.(tab);
      setIndex(tab);
    },
  };
  const [pager] = useState(() => createPager(options));
  // Runs after every render, so the pager has the latest stops and callbacks. It stands before the
  // move to the starting tab, since goTo checks its target against the stops.
  useLayoutEffect(() => pager.setOptions(options));
  useFnAfterValueHasChanged(widths, () => {
    if (startingIndex > 0) pager.goTo(startingIndex);
  });

  // Titles may report in any order, and the first width of each is kept. With three titles,
  // reports from 0 and 2 change nothing until 1 follows. The state gets a copy, once.
  const measure = (tab: number, width: number) => {
    measured.current[tab] ??= width;
    const isComplete = titles.every((_, other) => measured.current[other] !== undefined);
    if (isComplete && widths.length === 0) setWidths([...measured.current]);
  };
  // A press before the measuring is done or during a move is dropped, and the parent isn't told.
  const press = (tab: number) => {
    if (widths.length === 0 || !pager.isAtRest()) return;
    onTabPress?.(tab);
    pager.goTo(tab);
  };

  // With place at 1.25, page 1 stands a quarter of WIDTH to the left at opacity 0.75, and page 2
  // three quarters to the right at 0.25. The offset isn't clamped, so passed pages go on to the
  // left. Only the page at index takes drags, and the index stays the old one until a move ends.
  const renderPage = (item: Item, page: number) => (
    <Animated.View
      key={titles[page]}
      {...inertProps(page !== index)}
      {...(page === index && pager.pageHandlers)}
      style={[
        styles.page,
        {
          opacity: pager.place.interpolate({
            inputRange: [page - 1, page, page + 1],
            outputRange: [0, 1, 0],
            extrapolate: 'clamp',
          }),
          transform: [
            {
              translateX: pager.place.interpolate({
                inputRange: [page - 1, page],
                outputRange: [WIDTH, 0],
              }),
            },
          ],
        },
      ]}>
      {renderBodyItem({ item, index: page, renderNull: Math.abs(page - index) > 2 })}
    </Animated.View>
  );
  return (
    <View style={styles.container}>
      {renderAboveHeader?.()}
      <TabStrip
        {...look}
        index={index}
        onMeasure={measure}
        onPress={press}
        pager={pager}
        stops={stops}
        titles={titles}
        widths={widths}
      />
      {renderBelowHeader?.()}
      <View style={bodyContainerStyle}>{content.map(renderPage)}</View>
    </View>
  );
}

/**
 * The pages lie on top of each other, and the clipping hides those moved aside. In browsers, pan-y
 * leaves vertical scrolling to the page and sideways drags to the pager.
 */
const styles = StyleSheet.create({
  container: { flex: 1 },
  page: { height: '100%', position: 'absolute', touchAction: 'pan-y', width: '100%' } as ViewStyle,
  pages: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    flex: 1,
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
