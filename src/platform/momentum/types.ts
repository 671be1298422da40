import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
export type ScrollHandler = (event: ScrollEvent) => void;

export interface Momentum {
  /** For the scrolling view. */
  handlers: Pick<ScrollViewProps, 'onMomentumScrollBegin' | 'onMomentumScrollEnd' | 'onScrollBeginDrag'>;
  /** Must be called with every scroll event. */
  follow: ScrollHandler;
}
