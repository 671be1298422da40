import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKAnimatedLogo } from '@/components/molecules/display/MKAnimatedLogo';
import { errorTexts } from '@/localization/texts/errorTexts';
import { restartApp } from '@/platform/restart';
import { convertHeight, convertWidth } from '@/styles/dimensions';
import { SharedStyles } from '@/styles/layout';

interface ErrorComponentProps {
  bodyText?: string;
  isLoading?: boolean;
  /** What "Refresh" does in place of restarting the app. */
  onCtaButtonPress?: () => void;
}

const restartOnNextFrame = () => void requestAnimationFrame(() => void restartApp());

/**
 * The error page. It also replaces the whole app after a rendering error, so it can't use any provider, and especially
 * not the store.
 */
export const ErrorComponent = ({
  bodyText = errorTexts.jsException,
  isLoading = false,
  onCtaButtonPress = restartOnNextFrame,
}: ErrorComponentProps) => (
  <MKContainer style={SharedStyles.centerAll}>
    <MKAnimatedLogo />
    <MKText
      hOrP="h"
      mBpx={convertHeight(15)}
      mHpx={convertWidth(15)}
      mTpx={convertHeight(30)}
      size={6}
      text={errorTexts.configTitle}
      textAlign="center"
    />
    <MKText
      color="gray101s"
      mBpx={convertHeight(30)}
      mHpx={convertWidth(15)}
      size={1}
      text={bodyText}
      textAlign="center"
    />
    <MKButton
      disabled={isLoading}
      disableType="spin"
      onPress={onCtaButtonPress}
      text={errorTexts.refresh}
      useDefaults
      width="92.5%"
    />
  </MKContainer>
);
