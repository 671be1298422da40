import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';

import { onEscape } from '@/platform/escapeKey';
import { useFocusScope } from '@/platform/focusScope';
import { frame } from '@/platform/frame';
import { makeAnimatable } from '@/platform/motion/makeAnimatable';
import type { Keyframe } from '@/platform/motion/types';

import { AreWindowsShown } from './AreWindowsShown';
import type { ModalWindowProps } from './types';
import { useAfterTyping } from './useAfterTyping';

const MovingView = makeAnimatable(View);
const DURATION = 250;

/** The style of a closed window, for each animation. */
const GONE: Record<NonNullable<ModalWindowProps['animationType']>, Keyframe> = {
  fade: { opacity: 0 },
  slide: { opacity: 1, translateY: frame.height },
  none: { opacity: 0 },
};
const THERE: Keyframe = { opacity: 1, translateY: 0 };

const MOTIONS = {
  fade: { in: { 0: GONE.fade, 1: THERE }, out: { 0: THERE, 1: GONE.fade } },
  slide: { in: { 0: GONE.slide, 1: THERE }, out: { 0: THERE, 1: GONE.slide } },
  none: { in: undefined, out: undefined },
};

/** A modal window over the whole screen. A closed one renders nothing. */
export function ModalWindow(props: ModalWindowProps) {
  const { onDismiss } = props;
  const visible = useAfterTyping(useContext(AreWindowsShown) && (props.visible ?? true));
  const [exists, setExists] = useState(visible);
  if (visible && !exists) setExists(true);
  // One that is opened again while it closes begins anew, because its field takes the focus as it appears.
  const [opening, setOpening] = useState({ visible, count: 0 });
  if (visible !== opening.visible) setOpening({ visible, count: opening.count + Number(visible) });

  const dismiss = () => {
    setExists(false);
    onDismiss?.();
  };
  return exists ? <OpenWindow {...props} key={opening.count} onDismiss={dismiss} visible={visible} /> : null;
}

function OpenWindow({
  visible = true,
  animationType = 'none',
  transparent,
  onShow,
  onDismiss,
  onRequestClose,
  returnFocus,
  children,
  testID,
  'aria-label': label,
}: ModalWindowProps) {
  const place = usePlace();
  const scope = useFocusScope(visible, returnFocus);
  const finish = useEffectEvent(() => (visible ? onShow : onDismiss)?.(undefined as never));
  const close = useEffectEvent(() => {
    onRequestClose?.(undefined as never);
    return true;
  });

  useEffect(() => {
    const timer = setTimeout(() => finish(), animationType === 'none' ? 0 : DURATION);
    return () => clearTimeout(timer);
  }, [visible, animationType]);

  useEffect(() => (visible ? onEscape(() => close()) : undefined), [visible]);

  return createPortal(
    <MovingView
      {...({ inert: !visible } as object)}
      animation={MOTIONS[animationType][visible ? 'in' : 'out']}
      aria-label={label}
      aria-modal={visible}
      duration={DURATION}
      easing={visible ? 'ease-out' : 'ease-in'}
      ref={scope}
      role="dialog"
      style={[styles.window, !transparent && styles.opaque, !visible && styles.gone]}
      testID={testID}>
      {children}
    </MovingView>,
    place,
  );
}

/**
 * The element for a window, at the end of the page, so that newer windows are on top. It exists from the first render,
 * because fields inside can't take the focus otherwise.
 */
function usePlace(): Element {
  const [place] = useState(() => document.body.appendChild(document.createElement('div')));
  useEffect(() => () => place.remove(), [place]);
  return place;
}

const styles = StyleSheet.create({
  gone: { opacity: 0 },
  opaque: { backgroundColor: 'white' },
  window: { bottom: 0, left: 0, position: 'fixed' as ViewStyle['position'], right: 0, top: 0, zIndex: 1000 },
});
