import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { IOS } from '@/platform/device';
import { makeAnimatable } from '@/platform/motion/makeAnimatable';

import { AreWindowsShown } from './AreWindowsShown';
import type { ModalWindowProps } from './types';

const FadingView = makeAnimatable(View);
const FADE_IN = { 0: { opacity: 0 }, 1: { opacity: 1 } };

/** iOS can't open a modal window while another part of the app has one open. An overlay works there. */
const TopLayer = ({ visible, animationType, children, ...rest }: ModalWindowProps) =>
  visible && (
    <FullWindowOverlay>
      <FadingView
        accessibilityViewIsModal
        animation={animationType === 'none' ? undefined : FADE_IN}
        aria-label={rest['aria-label']}
        style={StyleSheet.absoluteFill}>
        {children}
      </FadingView>
    </FullWindowOverlay>
  );

/** Only iOS supports `onDismiss`. */
function useAndroidDismissal(isShown: boolean, onDismiss: ModalWindowProps['onDismiss']) {
  const wasShown = useRef(isShown);
  const dismiss = useEffectEvent(() => onDismiss?.());
  useEffect(() => {
    if (!IOS && wasShown.current && !isShown) dismiss();
    wasShown.current = isShown;
  }, [isShown]);
}

/** A modal window over the whole screen. */
export function ModalWindow({
  isAboveAll,
  visible = true,
  onDismiss,
  returnFocus,
  ...props
}: ModalWindowProps) {
  const isShown = useContext(AreWindowsShown) && visible;
  const dismiss = () => {
    onDismiss?.();
    returnFocus?.();
  };
  useAndroidDismissal(isShown, dismiss);
  const Window = isAboveAll && IOS ? TopLayer : Modal;
  return <Window {...props} onDismiss={dismiss} visible={isShown} />;
}
