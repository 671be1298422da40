import { useCallback, useRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { PullIndicator } from './PullIndicator.web';
import { usePullToRefresh } from './usePullToRefresh.web';

interface Props {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scrolling view puts itself in here, and hands its own style on. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Lets a scrolling view be pulled down to refresh what is in it. The browser's part of React Native has none. */
export function RefreshControl({ refreshing, onRefresh, style, children }: Props) {
  const scroller = useRef<HTMLElement>(null);
  const indicator = usePullToRefresh({ scroller, onRefresh });
  const findScroller = useCallback((frame: unknown) => {
    scroller.current = (frame as HTMLElement | null)?.lastElementChild as HTMLElement | null;
  }, []);
  return (
    <View ref={findScroller as never} style={[styles.frame, style]}>
      <PullIndicator isRefreshing={refreshing} ref={indicator} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' } });
