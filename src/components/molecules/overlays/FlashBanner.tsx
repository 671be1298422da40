import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

import { AnimatableView } from '@/animations/animatables';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { announce } from '@/platform/announce';
import { useStoreSelector } from '@/store/hooks';
import { Colors } from '@/styles/colors';
import { HEIGHT, WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { FLASH_BANNER_PTEXT } from '@/styles/typeScales';

import { inertProps } from './layers';

export interface FlashBannerProps {
  visible: boolean;
  text?: string;
  /** Takes the place of the message's whole look. */
  mkTextProps?: MKTextProps;
  /** Milliseconds after which the banner is dismissed. */
  timeout?: number;
  /** Milliseconds of the slide. */
  duration?: number;
  useDefaultPaddingV?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Called to dismiss the banner: after a tap, and when the time is over. */
  hideBanner: () => void;
  /** Runs first after a tap. */
  hideBannerOnPressAction?: () => void;
  /** Shown after the message. */
  children?: ReactNode;
}

const SLIDE = ['translateY'] as const;

/** Shows a message in the banner of the screen that hosts a component. */
export type SetFlashBannerProps = (props: { visible: boolean; text: string }) => void;

/** The state of a screen's banner: `banner` has the props for `FlashBanner`, the functions show and hide it. */
export function useFlashBanner() {
  const [state, setFlashBannerProps] = useState({ visible: false, text: '' });
  const actions = useMemo(
    () => ({
      show: (text: string) => setFlashBannerProps({ visible: true, text }),
      // The text stays while the banner slides away.
      hide: () => setFlashBannerProps(({ text }) => ({ visible: false, text })),
      /** For components that take it as a property. */
      setFlashBannerProps: setFlashBannerProps as SetFlashBannerProps,
    }),
    [],
  );
  return { banner: { ...state, hideBanner: actions.hide }, ...actions };
}

/** A message at the top of the screen that goes by itself. */
export function FlashBanner({
  visible,
  text = '',
  mkTextProps = FLASH_BANNER_PTEXT,
  timeout = 2500,
  duration = 750,
  useDefaultPaddingV = false,
  style,
  hideBanner,
  hideBannerOnPressAction,
  children,
}: FlashBannerProps) {
  // The screen's height keeps the banner hidden until it has been measured.
  const [height, setHeight] = useState(HEIGHT);
  useHideTimer(visible, text, timeout, hideBanner);

  const handlePress = () => {
    hideBannerOnPressAction?.();
    hideBanner();
  };
  const hasOwnButtons = !!children;
  // Rounded up, so that no line of the hidden banner stays visible.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height + 1);

  return (
    <View style={styles.place}>
      <AnimatableView
        {...inertProps(!visible)}
        duration={duration}
        easing="ease-in-out"
        onLayout={measure}
        style={[styles.banner, { transform: [{ translateY: visible ? 0 : -height }] }]}
        transition={SLIDE}>
        <OpTouch
          accessible={!hasOwnButtons}
          activeOpacity={1}
          disabled={!visible}
          onPress={handlePress}
          overrideOpacity
          style={[styles.content, style, useDefaultPaddingV && styles.paddingV]}>
          <MKText flexShrink={1} {...mkTextProps} text={text} />
          {children}
        </OpTouch>
      </AnimatableView>
    </View>
  );
}

/**
 * Hides the banner after the timeout, which starts again with every new text, and when an alert has covered it. A banner
 * that is visible from the start stays.
 */
function useHideTimer(visible: boolean, text: string, timeout: number, hideBanner: () => void) {
  const isFirstDrawing = useRef(true);
  const isCovered = useStoreSelector(({ alert }) => alert.visible);
  const startTimer = useEffectEvent(() => setTimeout(hideBanner, timeout));

  useEffect(() => {
    if (isFirstDrawing.current || !visible) {
      isFirstDrawing.current = false;
      return undefined;
    }
    if (isCovered) return undefined;
    if (text) announce(text);
    const timer = startTimer();
    return () => clearTimeout(timer);
  }, [visible, text, isCovered]);
}

const styles = StyleSheet.create({
  banner: { backgroundColor: Colors.black50s },
  content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: DEFAULT_PAD_HORIZONTAL / 2 },
  /** Clips the banner while it slides, so that it doesn't cover the header. Safari needs `clipPath` for that. */
  place: {
    clipPath: 'inset(0)',
    overflow: 'hidden',
    pointerEvents: 'box-none',
    position: 'absolute',
    width: WIDTH,
    zIndex: 12,
  } as ViewStyle,
  paddingV: { paddingVertical: DEFAULT_PAD_VERTICAL },
});
