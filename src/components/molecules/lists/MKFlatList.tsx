import { useEffect, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import type { FlatListProps, ListRenderItem, StyleProp, ViewStyle } from 'react-native';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { Divider } from '@/components/atoms/Divider';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { IOS } from '@/platform/device';
import { useMomentum } from '@/platform/momentum';
import type { ScrollEvent } from '@/platform/momentum/types';
import { enableMouseDrag } from '@/platform/mouseDrag';
import { HAS_NATIVE_DRIVER } from '@/platform/nativeDriver';
import type { ColorName } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS, SNAPPING_FULL_SCREEN_FLAT_LIST_PROPS } from '@/styles/lists';

import { inertProps } from '../overlays/layers';
import { PageDots } from './PageDots';
import { getItemAt, getPositionOf, getShownItems, isCopy } from './pages';

enableMouseDrag();

const AnimatedFlatList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList;

export interface MKFlatListHandle {
  scrollToOffset: (offset: number, animated?: boolean) => void;
  /** A looping list counts the copy at position 0. */
  scrollToIndex: (index: number, animated?: boolean) => void;
}

export interface MKFlatListProps<Item> extends Omit<FlatListProps<Item>, 'data' | 'ref'> {
  ref?: Ref<MKFlatListHandle>;
  data: readonly Item[];
  /** Makes the list endless. Only for horizontal lists with more than one item. */
  loop?: boolean;
  showDots?: boolean;
  activeDotColor?: ColorName;
  inactiveDotColor?: ColorName;
  dotContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
  /** Renders the kit's line between items that have no separator of their own. */
  showDivider?: boolean;
  aboveFlatlistChildren?: ReactNode;
  belowFlatlistChildren?: ReactNode;
  /** Called with the page on which the list comes to rest: from 1 when looping, else from 0. */
  setActiveIndex?: (position: number) => void;
}

const getPageLayout = (_: unknown, index: number) => ({ length: WIDTH, offset: index * WIDTH, index });

/** Hides the copies of a looping list from the keyboard and screen readers. */
const hideCopies =
  <Item,>(renderItem: ListRenderItem<Item>, count: number): ListRenderItem<Item> =>
  info =>
    isCopy({ isLooping: true, count }, info.index) ? (
      <View {...inertProps(true)} style={styles.copy}>
        {renderItem(info)}
      </View>
    ) : (
      renderItem(info)
    );

/** A list of pages as wide as the screen, or a plain vertical list. */
export function MKFlatList<Item>({
  ref,
  data,
  horizontal,
  loop,
  pagingEnabled = !!horizontal,
  showDots = false,
  activeDotColor = 'red',
  inactiveDotColor = 'black19s',
  dotContainerStyle,
  containerStyle,
  loadingStyle,
  showDivider,
  ItemSeparatorComponent = showDivider ? Divider : undefined,
  getItemLayout = horizontal ? getPageLayout : undefined,
  aboveFlatlistChildren,
  belowFlatlistChildren,
  setActiveIndex,
  onScroll,
  onMomentumScrollBegin,
  onMomentumScrollEnd,
  onScrollBeginDrag,
  renderItem,
  ListFooterComponent: _,
  style,
  ...rest
}: MKFlatListProps<Item>): ReactElement {
  const count = data.length;
  const isLooping = !!(loop && horizontal && count > 1);
  const start = isLooping ? 1 : 0;
  const list = useRef<FlatList<Item>>(null);
  const page = useRef(start);
  const [offset] = useState(() => new Animated.Value(start * WIDTH));
  const shownItems = useMemo(() => getShownItems(data, isLooping), [data, isLooping]);
  const renderShownItem = useMemo(
    () => (isLooping && renderItem ? hideCopies(renderItem, count) : renderItem),
    [isLooping, renderItem, count],
  );

  const handle: MKFlatListHandle = {
    scrollToOffset: (to, animated) => list.current?.scrollToOffset({ offset: to, animated }),
    scrollToIndex: (index, animated) => list.current?.scrollToIndex({ index, animated }),
  };
  useImperativeHandle(ref, () => handle);

  // Set before the first paint, because the native list reports its initial position too late for the dots.
  useLayoutEffect(() => {
    if (!isLooping) return;
    list.current?.scrollToOffset({ offset: WIDTH, animated: false });
    offset.setValue(WIDTH);
  }, [isLooping, offset]);

  useEffect(() => {
    Bugsnag.leaveBreadcrumb('MKFlatlist data', { items: String(count), isLooping: String(isLooping) });
  }, [count, isLooping]);

  const getRestingPosition = () =>
    getPositionOf({ isLooping, count }, getItemAt({ isLooping, count }, page.current));
  const leaveCopy = () => {
    if (page.current !== getRestingPosition()) handle.scrollToOffset(getRestingPosition() * WIDTH, false);
  };
  const momentum = useMomentum(
    event => {
      onMomentumScrollBegin?.(event);
      leaveCopy();
    },
    event => {
      onMomentumScrollEnd?.(event);
      setActiveIndex?.(getRestingPosition());
      leaveCopy();
    },
    onScrollBeginDrag,
  );
  const handleScroll = (event: ScrollEvent) => {
    if (event.nativeEvent.layoutMeasurement.width === 0) {
      // In a browser, a list that becomes covered reports position 0, although it keeps its place.
      offset.setValue(page.current * WIDTH);
      return;
    }
    onScroll?.(event);
    page.current = Math.round(event.nativeEvent.contentOffset.x / WIDTH);
    momentum.follow(event);
  };

  // eslint-disable-next-line react-hooks/refs -- the listener runs when the list is scrolled, not here
  const followScroll = Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
    listener: handleScroll,
    useNativeDriver: HAS_NATIVE_DRIVER && activeDotColor === inactiveDotColor,
  });

  return (
    <View style={[SharedStyles.centerAll, containerStyle]}>
      {aboveFlatlistChildren}
      <AnimatedFlatList
        horizontal={horizontal}
        ref={list}
        {...DEFAULT_SCROLL_VIEW_PROPS}
        {...(IOS && horizontal && SNAPPING_FULL_SCREEN_FLAT_LIST_PROPS)}
        ItemSeparatorComponent={ItemSeparatorComponent}
        ListEmptyComponent={<LoadingSpinner style={[SharedStyles.selfCenter, loadingStyle as object]} />}
        contentContainerStyle={count === 0 && styles.empty}
        data={shownItems}
        getItemLayout={getItemLayout}
        initialNumToRender={Math.min(count, 5)}
        initialScrollIndex={start}
        onScroll={followScroll}
        pagingEnabled={pagingEnabled}
        renderItem={renderShownItem}
        scrollEventThrottle={1}
        style={[styles.list, style]}
        {...momentum.handlers}
        {...rest}
      />
      {count > 0 && belowFlatlistChildren}
      {count > 1 && (
        <PageDots
          activeColor={activeDotColor}
          count={count}
          inactiveColor={inactiveDotColor}
          isLooping={isLooping}
          isVisible={showDots}
          offset={offset}
          style={dotContainerStyle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  copy: { flexDirection: 'row' },
  empty: { flexGrow: 1, justifyContent: 'center' },
  list: { width: '100%' },
});
