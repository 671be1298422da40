import { useRef } from 'react';
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';

import { RoomAtEnd } from '@/components/atoms/PageEnd';
import { WIDTH } from '@/styles/dimensions';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

interface MKScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
}

/** A scrolling view without indicators. */
export const MKScrollView = ({ children, ...props }: MKScrollViewProps) => (
  <ScrollView {...DEFAULT_SCROLL_VIEW_PROPS} {...props}>
    {children}
    {!props.horizontal && <RoomAtEnd />}
  </ScrollView>
);

/** For lists that fill a page. */
export const PAGE_LIST_PROPS = { ...DEFAULT_SCROLL_VIEW_PROPS, ListFooterComponent: RoomAtEnd } as const;

/**
 * For a page whose lower part doesn't scroll, and may hide the last rows on small screens. The indicator shows for a
 * moment that there are more.
 */
export function ScrollViewAboveBar({ children }: { children: ReactNode }) {
  const view = useRef<ScrollViewInstance>(null);
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      onContentSizeChange={() => view.current?.flashScrollIndicators()}
      ref={view}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  /** An indicator that takes room, as on desktops, covers the margin of the page. */
  content: { width: WIDTH },
});
