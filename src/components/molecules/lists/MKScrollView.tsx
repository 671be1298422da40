import type { Ref } from 'react';
import { ScrollView } from 'react-native';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';

import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

interface MKScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollViewInstance>;
}

/** A scrolling view without indicators. */
export const MKScrollView = (props: MKScrollViewProps) => (
  <ScrollView {...DEFAULT_SCROLL_VIEW_PROPS} {...props} />
);
