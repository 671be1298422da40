import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { CLIPPED } from '@/platform/clip';
import { Colors } from '@/styles/colors';
import { HEIGHT } from '@/styles/dimensions';

import type { AnimatedBottomSheetModalProps } from './AnimatedBottomSheetModal';
import { useLayer } from './layers';
import { CloseArea, sheetStyle } from './sheetParts';

const FADE = ['opacity'] as const;
const SLIDE = ['translateY'] as const;
const SLIDE_DURATION = 400;
/** The sheet begins to slide when the backdrop that carries it has faded in: it never shows what lies behind. */
const FADE_DURATION = 200;

/** Lets the backdrop fade of the sheet that has closed last, if that still waits for the sheet to slide out. */
let fadeLastBackdrop = () => {};

/**
 * Whether the screen is dark behind a sheet. Not in the first render, so that a sheet which starts visible comes in
 * like any other. Of two sheets, one fades in as the other fades out: two backdrops would make the screen blink.
 */
function useBackdrop(isVisible: boolean) {
  const [isDark, setIsDark] = useState(false);
  useEffect(() => {
    if (isVisible) {
      const frame = requestAnimationFrame(() => {
        fadeLastBackdrop();
        fadeLastBackdrop = () => {};
        setIsDark(true);
      });
      return () => cancelAnimationFrame(frame);
    }
    const fade = () => setIsDark(false);
    fadeLastBackdrop = fade;
    const timer = setTimeout(fade, SLIDE_DURATION);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return isDark;
}

/** The sheet inside the screen. The backdrop comes first and leaves last. */
export function OverlaySheet({
  isVisible,
  onClose,
  containerStyle,
  subContainerStyle,
  children,
  'aria-label': label,
}: Omit<AnimatedBottomSheetModalProps, 'useModal'>) {
  const [height, setHeight] = useState(HEIGHT);
  const isDark = useBackdrop(isVisible);
  const isUp = isVisible && isDark;
  const layer = useLayer(isVisible, onClose);

  return (
    <AnimatableView
      {...layer}
      aria-label={label}
      duration={FADE_DURATION}
      style={[styles.layer, { opacity: isDark ? 1 : 0 }, containerStyle]}
      transition={FADE}>
      <CloseArea onPress={onClose} />
      <AnimatableView
        delay={isUp ? FADE_DURATION : 0}
        duration={SLIDE_DURATION}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[sheetStyle, { transform: [{ translateY: isUp ? 0 : height }] }, subContainerStyle]}
        transition={SLIDE}>
        {children}
      </AnimatableView>
    </AnimatableView>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...CLIPPED,
    backgroundColor: Colors.black50,
    height: '100%',
    justifyContent: 'flex-end',
    position: 'absolute',
    width: '100%',
  },
});
