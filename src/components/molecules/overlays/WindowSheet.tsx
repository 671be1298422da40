import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { Page } from '@/components/atoms/PageEnd';
import { useBottomInset } from '@/hooks/useBottomInset';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { ModalWindow } from '@/platform/modalWindow';
import { Colors } from '@/styles/colors';

import type { AnimatedBottomSheetModalProps } from './AnimatedBottomSheetModal';
import { CloseArea, CORNER, sheetStyle } from './sheetParts';

type WindowSheetProps = Pick<
  AnimatedBottomSheetModalProps,
  'isVisible' | 'onClose' | 'children' | 'aria-label'
>;

const FADE = ['opacity'] as const;
/** In ms. */
const DIMMING = 300;

/** The sheet in a modal window, which is dimmed from when it has slid in until it closes. It ends above the system's bar. */
export function WindowSheet({ isVisible, onClose, children, 'aria-label': label }: WindowSheetProps) {
  const [isDimmed, setIsDimmed] = useState(false);
  const paddingBottom = useBottomInset();

  const close = () => {
    setIsDimmed(false);
    setTimeout(onClose);
  };
  // Called at every closing, also one by the owner.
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
      <AnimatableView
        duration={isDimmed ? DIMMING : 0}
        style={[styles.above, { opacity: isDimmed ? 0.5 : 0 }]}
        transition={FADE}>
        <CloseArea onPress={close} />
      </AnimatableView>
      <View style={[sheetStyle, styles.sheet, { paddingBottom }]}>
        <Page isClear>{children}</Page>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  above: { backgroundColor: Colors.black, flex: 1 },
  /** The dimmed part shows beside its round corners. */
  sheet: { marginTop: -CORNER },
});
