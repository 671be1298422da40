import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { useBackPress } from '@/hooks/useBackPress';
import { CLIPPED } from '@/platform/clip';
import { useFocusScope } from '@/platform/focusScope';
import { Colors } from '@/styles/colors';
import { HEIGHT } from '@/styles/dimensions';

import type { AnimatedBottomSheetModalProps } from './AnimatedBottomSheetModal';
import { CloseArea } from './CloseArea';
import { outOfReach } from './outOfReach';

const FADE = ['opacity'] as const;
const SLIDE = ['translateY'] as const;
const SLIDE_DURATION = 400;
const SLIDE_AFTER_FADE_BEGINS = 200;

/** False in the first drawing, so that a sheet which starts visible comes in like any other. */
function useHasEntered() {
  const [hasEntered, setHasEntered] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setHasEntered(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return hasEntered;
}

/**
 * The sheet inside the screen. Its steps follow each other through the delays of the animations: a new change takes
 * over from whatever is still to come.
 */
export function OverlaySheet({
  isVisible,
  onClose,
  containerStyle,
  subContainerStyle,
  children,
  'aria-label': label,
}: Omit<AnimatedBottomSheetModalProps, 'useModal'>) {
  const [height, setHeight] = useState(HEIGHT);
  const isUp = useHasEntered() && isVisible;
  const scope = useFocusScope(isVisible);
  useBackPress(isVisible, onClose);

  return (
    <AnimatableView
      {...outOfReach(!isVisible)}
      accessibilityViewIsModal={isVisible}
      aria-label={label}
      delay={isUp ? 0 : SLIDE_DURATION}
      ref={scope}
      role="dialog"
      style={[styles.layer, { opacity: isUp ? 1 : 0 }, containerStyle]}
      transition={FADE}>
      <CloseArea onPress={onClose} />
      <AnimatableView
        delay={isUp ? SLIDE_AFTER_FADE_BEGINS : 0}
        duration={SLIDE_DURATION}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.sheet, { transform: [{ translateY: isUp ? 0 : height }] }, subContainerStyle]}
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
  sheet: {
    backgroundColor: Colors.white,
    borderTopLeftRadius: 7,
    borderTopRightRadius: 7,
    maxHeight: '85%',
    overflow: 'hidden',
  },
});
