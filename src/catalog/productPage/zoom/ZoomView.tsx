/*
 * Turns pinches, drags and double taps into a scale and an offset for its children. The current
 * view lives in a ref, from which each gesture event calculates the next one, and animated values
 * carry it to the screen without rendering. Only the step between resting and zoomed is React
 * state, because it switches dragging on and tells the parent. The layout callbacks supply the
 * sizes that keep the picture inside its area.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';

import { isAtRest, keepInside, RESTING_VIEW, zoomAt } from './zoom';
import type { Frame, View as PictureView } from './zoom';

type Props = {
  /** The picture goes back to its resting scale when it is hidden. */
  visible: boolean;
  onDepartFromScale: () => void;
  onReturnToScale: () => void;
  /** Of the area. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Of what is zoomed. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const DOUBLE_TAP_ZOOM = 2.5;
/** A longer movement is a drag, and not part of a double tap. */
const DOUBLE_TAP_REACH = 30;

const UNMEASURED = { width: 0, height: 0 };

/** Two fingers or a double tap enlarge the content, one finger moves it then. */
export function ZoomView({
  visible,
  onDepartFromScale,
  onReturnToScale,
  containerStyle,
  style,
  children,
}: Props) {
  // Holds the target at once, even while a glide towards it is still running, so the next gesture
  // calculates from where the picture will end.
  const view = useRef<PictureView>(RESTING_VIEW);
  // With sizes of zero there is no room to move, so offsets are clamped to 0 until both layouts
  // are measured.
  const frame = useRef<Frame>({ area: UNMEASURED, picture: UNMEASURED });
  const [isZoomed, setIsZoomed] = useState(false);
  // The initializer runs on the first render only, so the same animated values last as long as the
  // component.
  const [motion] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));

  // Setting an animated value stops the animation that runs on it, so a gesture can take over from
  // a glide.
  const show = (next: PictureView) => {
    view.current = next;
    motion.scale.setValue(next.scale);
    motion.x.setValue(next.x);
    motion.y.setValue(next.y);
  };
  const glideTo = (next: PictureView) => {
    view.current = next;
    const glide = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { duration: 200, toValue, useNativeDriver: false });
    Animated.parallel([
      glide(motion.scale, next.scale),
      glide(motion.x, next.x),
      glide(motion.y, next.y),
    ]).start();
  };
  // Compares with the rendered state, so the parent hears of a change and not of each event.
  const tellWhetherZoomed = (isNowZoomed: boolean) => {
    if (isNowZoomed === isZoomed) return;
    setIsZoomed(isNowZoomed);
    if (isNowZoomed) onDepartFromScale();
    else onReturnToScale();
  };
  // A pinch that ends at scale 1.03 counts as rest and glides back to 1, while one that ends at
  // 1.2 stays as it is.
  const moveIntoPlace = () => {
    if (isAtRest(view.current)) glideTo(RESTING_VIEW);
    tellWhetherZoomed(!isAtRest(view.current));
  };
  // Gestures count from the top left corner, the zoom from the middle: in an area of 300 by 200 a
  // touch at (210, 60) becomes (60, -40).
  const fromMiddle = (x: number, y: number) => ({
    x: x - frame.current.area.width / 2,
    y: y - frame.current.area.height / 2,
  });

  // Until the picture is zoomed, a finger that moves sideways belongs to the list of pictures.
  // The detector has a property for this, but its gestures forget it whenever they are configured.
  const browserOptions = { touchAction: isZoomed ? 'none' : 'pan-x' };
  const pinch = usePinchGesture({
    ...browserOptions,
    runOnJS: true,
    onActivate: () => tellWhetherZoomed(true),
    onUpdate: ({ scaleChange, focalX, focalY }) =>
      show(zoomAt(view.current, scaleChange, fromMiddle(focalX, focalY), frame.current)),
    onDeactivate: moveIntoPlace,
  });
  const pan = usePanGesture({
    ...browserOptions,
    enabled: isZoomed,
    runOnJS: true,
    // The changes are those since the last event, so they are added to the current view and not to
    // the one at the start of the drag.
    onUpdate: ({ changeX, changeY }) => {
      const { scale, x, y } = view.current;
      show(keepInside({ scale, x: x + changeX, y: y + changeY }, frame.current));
    },
  });
  const doubleTap = useTapGesture({
    ...browserOptions,
    maxDistance: DOUBLE_TAP_REACH,
    numberOfTaps: 2,
    runOnJS: true,
    // With area and picture both 300 by 200, a tap at (60, -40) from the middle gives the offset
    // 60 - 60 × 2.5 = -90 across and 60 down.
    onActivate: ({ x, y }) => {
      glideTo(
        isZoomed ? RESTING_VIEW : zoomAt(RESTING_VIEW, DOUBLE_TAP_ZOOM, fromMiddle(x, y), frame.current),
      );
      tellWhetherZoomed(!isZoomed);
    },
  });

  // Setting state while rendering makes React render again at once; the condition ends this after
  // one repetition.
  if (!visible && isZoomed) setIsZoomed(false);
  // An effect event sees the latest callback without making it a dependency. It asks the ref
  // whether there is anything to undo, since the state has already been reset during rendering.
  const rest = useEffectEvent(() => {
    if (isAtRest(view.current)) return;
    show(RESTING_VIEW);
    onReturnToScale();
  });
  useEffect(() => {
    if (!visible) rest();
  }, [visible]);

  const measureArea = ({ nativeEvent }: LayoutChangeEvent) => {
    frame.current.area = nativeEvent.layout;
  };
  // A layout doesn't include transforms, so this remains the size at the resting scale, which the
  // zoom multiplies.
  const measurePicture = ({ nativeEvent }: LayoutChangeEvent) => {
    frame.current.picture = nativeEvent.layout;
  };
  // The moves stand before the scale, so that they count in points of the screen and aren't
  // enlarged with the picture.
  const transform = [{ translateX: motion.x }, { translateY: motion.y }, { scale: motion.scale }];
  return (
    <GestureDetector gesture={useSimultaneousGestures(pinch, pan, doubleTap)}>
      <View onLayout={measureArea} style={[styles.area, containerStyle]}>
        <Animated.View onLayout={measurePicture} style={[style, { transform }]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
