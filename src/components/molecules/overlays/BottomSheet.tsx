import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { tallest } from '@/platform/frame';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';

import { useLayer } from './layers';

interface BottomSheetProps {
  visible: boolean;
  onRequestClose: () => void;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the sheet. */
  'aria-label'?: string;
  children?: ReactNode;
}

const SLIDE = ['translateY'] as const;

/** A full-screen sheet that slides up from below the screen. */
export function BottomSheet({
  visible,
  onRequestClose,
  style,
  children,
  'aria-label': label,
}: BottomSheetProps) {
  const layer = useLayer(visible, onRequestClose);
  return (
    <AnimatableView
      {...layer}
      accessibilityViewIsModal={visible}
      aria-label={label}
      duration={250}
      easing="ease-in"
      style={[styles.sheet, style, { transform: [{ translateY: visible ? 0 : tallest }] }]}
      transition={SLIDE}>
      {children}
    </AnimatableView>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.white, height: tallest, position: 'absolute', width: WIDTH },
});
