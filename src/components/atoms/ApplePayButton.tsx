import { getDimensionsFromAspectRatio } from '@/localization/format/measures';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { convertWidth } from '@/styles/dimensions';
import { MKButton } from './MKButton';
import type { MKButtonProps } from './MKButton';
import type { MKImageProps } from './MKImage';
import type { MKTextProps } from './MKText';

const LOGO: MKImageProps = {
  image: 'whiteApplePayLogo',
  resizeMode: 'contain',
  dimensions: getDimensionsFromAspectRatio({ aspectRatio: 60 / 29, desiredWidth: convertWidth(40) }),
};

/** The text ignores the phone's font size, because the logo beside it has a fixed size. */
const LABEL: MKTextProps = {
  maxFontSizeMultiplier: 1,
  color: 'white',
  fontWeight: '400',
  textTransform: 'none',
  mRpx: 4,
  // For narrow screens with two buttons side by side.
  adjustsFontSizeToFit: true,
  flexShrink: 1,
  numberOfLines: 1,
};

const CONTAINER = { height: 'auto' } as const;

export const ApplePayButton = ({
  backgroundColor = 'black19s',
  text = buttonTexts.checkoutWith,
  mkImageProps = LOGO,
  mkTextProps,
  ...rest
}: MKButtonProps) => (
  <MKButton
    {...rest}
    backgroundColor={backgroundColor}
    containerStyle={CONTAINER}
    mkImageProps={{ image: 'whiteApplePayLogo', ...mkImageProps }}
    mkTextProps={{ ...LABEL, ...mkTextProps }}
    text={text}
  />
);
