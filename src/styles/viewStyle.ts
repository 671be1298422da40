import type { StyleProp, ViewStyle } from 'react-native';
import { memoizeByProps } from '@/utils/memoize';
import { createSingleDisabledColor, findColor } from './colors';
import type { ColorName } from './colors';
import { createStyle } from './createStyle';
import { convertWidth } from './dimensions';

/** Margins in layout units. `mAllpx` replaces all others. */
export interface MarginProps {
  mTpx?: number;
  mRpx?: number;
  mBpx?: number;
  mLpx?: number;
  mVpx?: number;
  mHpx?: number;
  mAllpx?: number;
}

/** Paddings in layout units. The closest to a side wins: `pTpx` over `pVpx` over `pAllpx`. */
export interface PaddingProps {
  pTpx?: number;
  pRpx?: number;
  pBpx?: number;
  pLpx?: number;
  pVpx?: number;
  pHpx?: number;
  pAllpx?: number;
}

export type QuickLayoutProps = Pick<
  ViewStyle,
  'alignSelf' | 'alignItems' | 'justifyContent' | 'flexDirection' | 'flex' | 'flexShrink'
>;

interface BoxProps extends MarginProps, PaddingProps {
  /** A name of `Colors`; a colour value passes through. */
  backgroundColor?: ColorName | (string & {});
  /** Dims the element and gives its background the disabled variant. */
  disabled?: boolean;
  /** Gives the background the disabled variant, without dimming. */
  loading?: boolean;
  /** Keeps the regular look while disabled or loading. */
  overrideOpacity?: boolean;
  width?: ViewStyle['width'];
}

/** What every view-like component of the kit understands. */
export interface ViewStyleProps extends BoxProps, QuickLayoutProps {
  style?: StyleProp<ViewStyle>;
  /** Adds the horizontal padding of a page. */
  useDefaultPadX?: boolean;
}

export const MARGINS = ['mTpx', 'mRpx', 'mBpx', 'mLpx', 'mVpx', 'mHpx', 'mAllpx'] as const;
export const PADDINGS = ['pTpx', 'pRpx', 'pBpx', 'pLpx', 'pVpx', 'pHpx', 'pAllpx'] as const;

export const getMarginFromProps = memoizeByProps(MARGINS, (props: MarginProps): ViewStyle => {
  if (props.mAllpx !== undefined) return createStyle({ margin: props.mAllpx });
  return createStyle({
    marginTop: props.mTpx ?? props.mVpx,
    marginRight: props.mRpx ?? props.mHpx,
    marginBottom: props.mBpx ?? props.mVpx,
    marginLeft: props.mLpx ?? props.mHpx,
  });
});

export const getPaddingFromProps = memoizeByProps(PADDINGS, (props: PaddingProps): ViewStyle =>
  createStyle({
    padding: props.pAllpx,
    paddingTop: props.pTpx ?? props.pVpx,
    paddingRight: props.pRpx ?? props.pHpx,
    paddingBottom: props.pBpx ?? props.pVpx,
    paddingLeft: props.pLpx ?? props.pHpx,
  }),
);

export const getMarginAndPaddingFromProps = memoizeByProps(
  [...MARGINS, ...PADDINGS],
  (props: MarginProps & PaddingProps): ViewStyle =>
    createStyle({ ...getMarginFromProps(props), ...getPaddingFromProps(props) }),
);

/** A colour without a disabled variant keeps its regular value. */
function resolveBackground({ backgroundColor, disabled, loading, overrideOpacity }: BoxProps) {
  if (!backgroundColor) return undefined;
  const isDimmed = (disabled || loading) && !overrideOpacity;
  const variant = isDimmed ? findColor(createSingleDisabledColor(backgroundColor)) : undefined;
  return variant ?? findColor(backgroundColor) ?? backgroundColor;
}

const getBoxStyle = memoizeByProps(
  [...MARGINS, ...PADDINGS, 'backgroundColor', 'disabled', 'loading', 'overrideOpacity', 'width'],
  (props: BoxProps): ViewStyle =>
    createStyle({
      ...getMarginAndPaddingFromProps(props),
      opacity: props.disabled && !props.overrideOpacity ? 0.7 : 1,
      width: props.width,
      backgroundColor: resolveBackground(props),
    }),
);

const getQuickLayoutStyle = memoizeByProps(
  ['alignSelf', 'alignItems', 'justifyContent', 'flexDirection', 'flex', 'flexShrink'],
  ({ alignSelf, alignItems, justifyContent, flexDirection, flex, flexShrink }: QuickLayoutProps): ViewStyle =>
    createStyle({ alignSelf, alignItems, justifyContent, flexDirection, flex, flexShrink }),
);

const defaultPadX = createStyle({ paddingHorizontal: convertWidth(20) });

/** The style of a view-like component from its properties. The caller's `style` wins over the shorthands. */
export function getViewStyleFromProps(props: ViewStyleProps): StyleProp<ViewStyle>[] {
  const styles = [getBoxStyle(props), getQuickLayoutStyle(props), props.style];
  return props.useDefaultPadX ? [...styles, defaultPadX] : styles;
}
