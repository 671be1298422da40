import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, Keyboard, Modal, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { IOS } from '@/platform/device';
import { makeAnimatable } from '@/platform/motion/makeAnimatable';

import { AddWindowLayer } from './AddWindowLayer';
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

/** How many windows are open above all others. */
let countAbove = 0;

/** The keyboard of a field behind such a window would cover it. Under the privacy cover it stays, for the return. */
function useKeyboardBelow(isShown: boolean) {
  useEffect(() => {
    if (!isShown || AppState.currentState === 'inactive') return undefined;
    Keyboard.dismiss();
    countAbove += 1;
    return () => void (countAbove -= 1);
  }, [isShown]);
}

/** The layers inside a window, from the newest to the oldest. */
function createLayers() {
  const handlers: (() => boolean)[] = [];
  return {
    add(handler: () => boolean) {
      handlers.unshift(handler);
      return () => void handlers.splice(handlers.indexOf(handler), 1);
    },
    closeUppermost: () => handlers.some(handler => handler()),
  };
}

/** A modal window over the whole screen. */
export function ModalWindow({
  isAboveAll,
  visible = true,
  onDismiss,
  onRequestClose,
  returnFocus,
  children,
  ...props
}: ModalWindowProps) {
  const [layers] = useState(createLayers);
  const isShown = useContext(AreWindowsShown) && visible;
  const dismiss = () => {
    onDismiss?.();
    if (countAbove === 0) returnFocus?.();
  };
  useAndroidDismissal(isShown, dismiss);
  useKeyboardBelow(!!isAboveAll && isShown);
  const Window = isAboveAll && IOS ? TopLayer : Modal;
  return (
    <Window
      {...props}
      onDismiss={dismiss}
      onRequestClose={event => {
        if (!layers.closeUppermost()) void onRequestClose?.(event);
      }}
      visible={isShown}>
      <AddWindowLayer value={layers.add}>{children}</AddWindowLayer>
    </Window>
  );
}
