import { useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorValue, DimensionValue, HostInstance } from 'react-native';
import { OpTouch } from '@/components/atoms/OpTouch';
import { ModalWindow } from '@/platform/modalWindow';

interface TooltipProps {
  isVisible: boolean;
  /** Called to dismiss the tooltip, after a tap anywhere. */
  onClose: () => void;
  /** What the tooltip says. */
  popover: ReactNode;
  backgroundColor: ColorValue;
  width: DimensionValue;
  /** What the tooltip points at. */
  children: ReactNode;
}

const POINTER = 8;
const POINTER_LEFT = 16;
/** What stays free beside the bubble. */
const EDGE = 8;

/** A bubble below its children that explains them. */
export function Tooltip({ isVisible, onClose, popover, backgroundColor, width, children }: TooltipProps) {
  const anchor = useRef<HostInstance>(null);
  const layer = useRef<HostInstance>(null);
  const [place, setPlace] = useState<{ left: number; top: number; room: number }>();
  const [bubbleWidth, setBubbleWidth] = useState(0);
  /** How far the bubble must go to the left to end on the screen. */
  const shift = place ? Math.max(bubbleWidth - place.room, 0) : 0;

  /** Measured against the window's layer, which can begin elsewhere than the screen. */
  const findPlace = () =>
    layer.current?.measureInWindow((layerX, layerY, layerWidth) =>
      anchor.current?.measureInWindow((x, y, _, height) => {
        const left = x - layerX;
        setPlace({ left, top: y - layerY + height, room: layerWidth - left - EDGE });
      }),
    );

  return (
    <View ref={anchor}>
      {children}
      <ModalWindow animationType="fade" onRequestClose={onClose} transparent visible={isVisible}>
        <View onLayout={findPlace} ref={layer} style={StyleSheet.absoluteFill}>
          <OpTouch accessible={false} activeOpacity={1} onPress={onClose} style={StyleSheet.absoluteFill} />
          {place && (
            <View
              accessibilityRole="alert"
              onLayout={({ nativeEvent }) => setBubbleWidth(nativeEvent.layout.width)}
              style={[styles.bubble, { left: place.left - shift, top: place.top, width }]}>
              <View
                style={[
                  styles.pointer,
                  { borderBottomColor: backgroundColor, marginLeft: POINTER_LEFT + shift },
                ]}
              />
              <View style={[styles.popover, { backgroundColor }]}>{popover}</View>
            </View>
          )}
        </View>
      </ModalWindow>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { pointerEvents: 'none', position: 'absolute' },
  pointer: {
    borderBottomWidth: POINTER,
    borderLeftColor: 'transparent',
    borderLeftWidth: POINTER,
    borderRightColor: 'transparent',
    borderRightWidth: POINTER,
    height: 0,
    width: 0,
  },
  popover: { borderRadius: 8, padding: 10 },
});
