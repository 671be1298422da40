import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import { useLayer } from './layers';

interface MKDialogProps {
  isVisible: boolean;
  /** Called to dismiss the dialog: after a tap beside the content's own buttons, the back button or the Escape key. */
  onRequestClose?: (event?: GestureResponderEvent) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** What a screen reader calls the dialog. */
  'aria-label'?: string;
  children?: ReactNode;
}

const FADE = ['opacity'] as const;

/** Shows its content over a dimmed screen. It ignores touches as soon as it starts to fade out. */
export function MKDialog({
  isVisible,
  onRequestClose,
  containerStyle,
  children,
  'aria-label': label,
}: MKDialogProps) {
  const layer = useLayer(isVisible, onRequestClose);
  return (
    <AnimatableView
      {...layer}
      accessibilityViewIsModal={isVisible}
      aria-label={label}
      style={[styles.layer, { opacity: isVisible ? 1 : 0 }, containerStyle]}
      transition={FADE}>
      <OpTouch
        accessible={false}
        activeOpacity={1}
        disabled={!isVisible}
        onPress={onRequestClose}
        overrideOpacity
        style={[SharedStyles.centerAll, styles.full]}>
        {children}
      </OpTouch>
    </AnimatableView>
  );
}

const styles = StyleSheet.create({
  full: { height: '100%', width: '100%' },
  layer: {
    alignItems: 'center',
    backgroundColor: Colors.black50,
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    position: 'absolute',
    width: '100%',
  },
});
