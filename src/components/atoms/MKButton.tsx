import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { useIsSlow } from '@/hooks/timers';
import { useBottomInset } from '@/hooks/useBottomInset';
import { IOS } from '@/platform/device';
import { BOTTOM_BUTTON_DEFAULTS, BUTTON_DEFAULTS, BUTTON_HEIGHT, ButtonTextStyles } from '@/styles/buttons';
import { getViewStyleFromProps } from '@/styles/viewStyle';
import { LoadingSpinner } from './LoadingSpinner';
import { MKImage } from './MKImage';
import type { MKImageProps } from './MKImage';
import { MKText } from './MKText';
import type { MKTextProps } from './MKText';
import { OpTouch } from './OpTouch';
import type { OpTouchProps } from './OpTouch';
import { FootMark } from './PageEnd';

export interface MKButtonProps extends Omit<OpTouchProps, 'children'> {
  text?: string;
  /** Takes no press for now, and turns pale only if that lasts: else a button would blink with each short request. */
  isWaiting?: boolean;
  /** A second label. It takes the place that `mkImageProps` would have, so only one of them can be given. */
  text2?: string;
  mkTextProps?: MKTextProps;
  mkTextProps2?: MKTextProps;
  /** A picture after the label. */
  mkImageProps?: MKImageProps;
  /** Renders what follows the label, in place of `text2` and `mkImageProps`. */
  renderSecondElement?: () => ReactNode;
  /** "spin" shows a spinner in place of the label while the button is disabled. */
  disableType?: 'default' | 'spin';
  loadingDimensions?: ImageStyle;
  containerStyle?: StyleProp<ViewStyle>;
  /** Lays the standard button's height and padding over the style. */
  useDefaults?: boolean;
  /** Fits the button to the foot of the screen. */
  useBottomDefaults?: boolean;
}

const DARK_BACKGROUNDS = new Set<string>(['black', 'black19s', 'red', 'red50', 'bloodRed']);

function getLabelStyle(backgroundColor: string) {
  if (backgroundColor.includes('white')) return ButtonTextStyles.red;
  return backgroundColor === 'gray196s' ? ButtonTextStyles.black : ButtonTextStyles.white;
}

/** Keeps the label clear of the strip at the foot of the screen, in which Android can have buttons of its own. */
export function useBottomStyle(): ViewStyle {
  const inset = useBottomInset();
  return { minHeight: BUTTON_HEIGHT + inset, paddingBottom: IOS ? inset / 2 : inset };
}

export function MKButton({
  text,
  text2,
  mkTextProps,
  mkTextProps2,
  mkImageProps,
  renderSecondElement,
  backgroundColor = 'red',
  disabled = false,
  isWaiting = false,
  disableType = 'default',
  loadingDimensions,
  containerStyle,
  useDefaults,
  useBottomDefaults,
  mTpx,
  mRpx,
  mBpx,
  mLpx,
  mVpx,
  mHpx,
  mAllpx,
  style,
  ...rest
}: MKButtonProps) {
  const bottomStyle = useBottomStyle();
  const isPale = useIsSlow(isWaiting) || disabled;
  const isSpinning = isPale && disableType === 'spin';
  const state = isWaiting && !isPale ? { disabled: true, overrideOpacity: true } : { disabled: isPale };
  const labelStyle = getLabelStyle(backgroundColor);

  const renderSecond = () => {
    if (renderSecondElement) return renderSecondElement();
    if (mkImageProps && text2) throw new Error('MKButton only supports props.oneOf([mkImageProps, text2])');
    if (mkImageProps) return <MKImage {...mkImageProps} />;
    return <MKText {...labelStyle} {...mkTextProps2} text={text2} />;
  };
  const ownStyle = getViewStyleFromProps({
    ...rest,
    ...state,
    backgroundColor,
    mTpx,
    mRpx,
    mBpx,
    mLpx,
    mVpx,
    mHpx,
    mAllpx,
    style,
  });

  return (
    <OpTouch
      accessibilityLabel={isSpinning ? text : undefined}
      aria-busy={isSpinning}
      {...rest}
      {...state}
      backgroundColor={backgroundColor}
      style={[
        styles.button,
        containerStyle,
        ownStyle,
        useBottomDefaults ? [BOTTOM_BUTTON_DEFAULTS, bottomStyle] : useDefaults && BUTTON_DEFAULTS,
      ]}>
      {useBottomDefaults && <FootMark />}
      {isSpinning ? (
        <LoadingSpinner
          dimensions={loadingDimensions}
          size="small"
          tintColor={DARK_BACKGROUNDS.has(backgroundColor) ? 'white' : 'black'}
        />
      ) : (
        <>
          <MKText {...labelStyle} {...mkTextProps} text={text} />
          {renderSecond()}
        </>
      )}
    </OpTouch>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', minHeight: BUTTON_HEIGHT },
});
