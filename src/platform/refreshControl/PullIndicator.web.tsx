import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';

import { PULLED_HEIGHT } from './usePullToRefresh.web';

type Props = { ref: Ref<HTMLElement>; isRefreshing?: boolean };

/** The spinner above a list that is pulled down, and stays there while the list refreshes. */
export const PullIndicator = ({ ref, isRefreshing }: Props) => (
  <View aria-hidden ref={ref as never} style={[styles.indicator, isRefreshing && styles.refreshing]}>
    <ActivityIndicator color="black" />
  </View>
);

const styles = StyleSheet.create({
  /** Removed while hidden, because an invisible animation would keep the browser busy. */
  indicator: {
    display: 'none',
    height: 0,
    justifyContent: 'center',
    overflow: 'hidden',
    transitionBehavior: 'allow-discrete',
    transitionDuration: '0.2s',
    transitionProperty: 'display, height',
  } as ViewStyle,
  refreshing: { display: 'flex', height: PULLED_HEIGHT },
});
