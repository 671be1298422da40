import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { useFnAfterValueHasChanged } from '@/hooks/useFnAfterValueHasChanged';
import { ModalWindow } from '@/platform/modalWindow';
import { Colors } from '@/styles/colors';

import type { AnimatedBottomSheetModalProps } from './AnimatedBottomSheetModal';
import { CloseArea } from './CloseArea';

type WindowSheetProps = Pick<
  AnimatedBottomSheetModalProps,
  'isVisible' | 'onClose' | 'children' | 'aria-label'
>;

const FADE = ['opacity'] as const;

/** The sheet in a window of its own, which is dimmed once it has slid in. */
export function WindowSheet({ isVisible, onClose, children, 'aria-label': label }: WindowSheetProps) {
  const [isDimmed, setIsDimmed] = useState(false);

  const close = () => {
    setIsDimmed(false);
    setTimeout(onClose);
  };
  // The owner hears of every closing, also of its own.
  useFnAfterValueHasChanged(isVisible, () => {
    if (!isVisible) close();
  });
  return (
    <ModalWindow
      animationType="slide"
      aria-label={label}
      onRequestClose={close}
      onShow={() => setIsDimmed(true)}
      transparent
      visible={isVisible}>
      <AnimatableView style={[styles.above, { opacity: isDimmed ? 0.5 : 0 }]} transition={FADE}>
        <CloseArea onPress={close} />
      </AnimatableView>
      <View style={styles.sheet}>{children}</View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  above: { backgroundColor: Colors.black, flex: 1 },
  sheet: { maxHeight: '85%' },
});
