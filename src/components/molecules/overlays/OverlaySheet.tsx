import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { CLIPPED } from '@/platform/clip';
import { Colors } from '@/styles/colors';
import { HEIGHT } from '@/styles/dimensions';

import type { AnimatedBottomSheetModalProps } from './AnimatedBottomSheetModal';
import { useLayer } from './layers';
import { CloseArea, sheetStyle } from './sheetParts';

const FADE = ['opacity'] as const;
const SLIDE = ['translateY'] as const;
/** Together less than half a second: by then people press what they know, and a sheet under way would take it elsewhere. */
const SLIDE_DURATION = 250;
const FADE_DURATION = 100;

/** Starts the fade-out of the previous sheet's backdrop, if that is still waiting for its sheet to slide out. */
let fadeLastBackdrop = () => {};

/**
 * The two steps of opening a sheet: the backdrop fades in first, then the sheet slides up; closing reverses that. Both
 * start after the first render, so that an initially visible sheet is animated too. When one sheet replaces another,
 * their backdrops cross-fade, so that the screen doesn't flicker.
 */
function useSteps(isVisible: boolean) {
  const [isDark, setIsDark] = useState(false);
  const [isUp, setIsUp] = useState(false);
  useEffect(() => {
    if (isVisible) {
      const frame = requestAnimationFrame(() => {
        fadeLastBackdrop();
        fadeLastBackdrop = () => {};
        setIsDark(true);
      });
      const timer = setTimeout(() => setIsUp(true), FADE_DURATION);
      return () => {
        cancelAnimationFrame(frame);
        clearTimeout(timer);
        setIsUp(false);
      };
    }
    const fade = () => setIsDark(false);
    fadeLastBackdrop = fade;
    const timer = setTimeout(fade, SLIDE_DURATION);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return { isDark, isUp: isVisible && isUp };
}

/** The sheet inside the screen. */
export function OverlaySheet({
  isVisible,
  onClose,
  containerStyle,
  subContainerStyle,
  children,
  'aria-label': label,
}: Omit<AnimatedBottomSheetModalProps, 'useModal'>) {
  const [height, setHeight] = useState(HEIGHT);
  const { isDark, isUp } = useSteps(isVisible);
  const layer = useLayer(isVisible, onClose);
  // New content may change the sheet's height before it slides up. It moves to its new starting position without an
  // animation.
  const isComing = isVisible && !isUp;

  return (
    <View {...layer} aria-label={label} style={[styles.layer, containerStyle]}>
      <AnimatableView
        duration={FADE_DURATION}
        style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: isDark ? 1 : 0 }]}
        transition={FADE}
      />
      <CloseArea onPress={onClose} />
      <AnimatableView
        duration={isComing ? 0 : SLIDE_DURATION}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          sheetStyle,
          { opacity: isComing ? 0 : 1, transform: [{ translateY: isUp ? 0 : height }] },
          subContainerStyle,
        ]}
        transition={SLIDE}>
        {children}
      </AnimatableView>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Colors.black50 },
  layer: { ...CLIPPED, height: '100%', justifyContent: 'flex-end', position: 'absolute', width: '100%' },
});
