import type { ViewStyle } from 'react-native';

import { MKView } from '@/components/atoms/MKView';
import type { MKViewProps } from '@/components/atoms/MKView';
import { createStyle } from '@/styles/createStyle';
import { memoize } from '@/utils/memoize';

interface MKBadgeProps extends Pick<MKViewProps, 'style' | 'children'> {
  size: number;
}

const getBadgeStyle = memoize((size: number): ViewStyle =>
  createStyle({
    alignItems: 'center',
    borderRadius: size / 2,
    height: size,
    justifyContent: 'center',
    position: 'absolute',
    width: size,
    zIndex: 1,
  }),
);

/** A round red badge, for the corner of an icon. */
export const MKBadge = ({ size, style, children }: MKBadgeProps) => (
  <MKView backgroundColor="red" style={[getBadgeStyle(size), style]}>
    {children}
  </MKView>
);
