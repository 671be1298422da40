import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import type { MKImageProps } from '@/components/atoms/MKImage';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { asToggle } from '@/platform/toggle';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

export interface RadioCircleProps {
  isToggled?: boolean;
  /** Without it the circle only shows the state, and the row around it handles touches. */
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** A picture in place of the dot. */
  mkImageProps?: MKImageProps;
}

export const getTestId = (isToggled: boolean) => `radioCircle-${isToggled}`;

/** A round switch. */
export function RadioCircle({
  isToggled = false,
  onPress,
  disabled = false,
  style,
  mkImageProps,
}: RadioCircleProps) {
  const look = {
    disabled,
    style: [SharedStyles.centerAll, styles.circle, isToggled && styles.toggled, style],
    testID: getTestId(isToggled),
  };
  const content = mkImageProps ? (
    isToggled && <MKImage {...mkImageProps} style={[styles.content, mkImageProps.style]} />
  ) : (
    <View style={[styles.content, styles.dot, { opacity: isToggled ? 1 : 0 }]} />
  );
  if (!onPress) return <MKView {...look}>{content}</MKView>;
  return (
    <OpTouch {...look} {...asToggle(isToggled)} onPress={() => onPress()}>
      {content}
    </OpTouch>
  );
}

const styles = StyleSheet.create({
  circle: { borderColor: Colors.black19s, borderRadius: 10, borderWidth: 2, height: 20, width: 20 },
  content: { height: 10, width: 10 },
  dot: { backgroundColor: Colors.red, borderRadius: 5 },
  toggled: { borderColor: Colors.red },
});
