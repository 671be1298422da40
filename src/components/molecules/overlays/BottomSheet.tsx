import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { useBackPress } from '@/hooks/useBackPress';
import { useFocusScope } from '@/platform/focusScope';
import { Colors } from '@/styles/colors';
import { HEIGHT, WIDTH } from '@/styles/dimensions';

import { outOfReach } from './outOfReach';

export interface BottomSheetProps {
  visible: boolean;
  onRequestClose: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const SLIDE = ['translateY'] as const;

/** A sheet over the whole screen that waits below its foot. */
export function BottomSheet({ visible, onRequestClose, style, children }: BottomSheetProps) {
  const scope = useFocusScope(visible);
  useBackPress(visible, onRequestClose);
  return (
    <AnimatableView
      {...outOfReach(!visible)}
      accessibilityViewIsModal={visible}
      duration={250}
      easing="ease-in"
      ref={scope}
      role="dialog"
      style={[styles.sheet, style, { transform: [{ translateY: visible ? 0 : HEIGHT }] }]}
      transition={SLIDE}>
      {children}
    </AnimatableView>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.white, height: HEIGHT, position: 'absolute', width: WIDTH },
});
