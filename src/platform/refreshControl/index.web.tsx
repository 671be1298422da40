import { useCallback, useRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { PullIndicator } from './PullIndicator.web';
import { usePullToRefresh } from './usePullToRefresh.web';

interface Props {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scrolling view renders itself as a child, and passes its style on. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Pull to refresh for scrolling views, which React Native's web version doesn't support. */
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
