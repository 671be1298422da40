import { View } from 'react-native';
import type { Insets } from 'react-native';

const beyond = (distance = 0) => -distance;

/** An invisible child of a touchable that extends its press area beyond its edges. */
export function HitArea({ slop }: { slop: Insets | number }) {
  const { top, right, bottom, left } =
    typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return (
    <View
      style={{
        position: 'absolute',
        top: beyond(top),
        right: beyond(right),
        bottom: beyond(bottom),
        left: beyond(left),
      }}
    />
  );
}
