import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKAnimatedLogo } from '@/components/molecules/display/MKAnimatedLogo';
import { loginExpiredModalTexts } from '@/localization/texts/loginExpiredModalTexts';
import { rootNavigate } from '@/navigation/rootNavigation';
import { ModalWindow } from '@/platform/modalWindow';
import { doSetLoginExpired } from '@/session/slices/auth';
import { useStoreDispatch } from '@/store/hooks';
import { ButtonStyles } from '@/styles/buttons';

type Props = { visible: boolean; onRequestClose: () => void };

export function LoginExpiredNotice({ visible, onRequestClose }: Props) {
  const dispatch = useStoreDispatch();

  const acknowledge = () => {
    dispatch(doSetLoginExpired(false));
    onRequestClose();
  };
  const goHome = () => {
    acknowledge();
    rootNavigate('HomeScreen');
  };
  const goToLogin = () => {
    acknowledge();
    rootNavigate('AccountScreen', { showLoginModal: true });
  };
  return (
    <ModalWindow
      animationType="fade"
      aria-label={loginExpiredModalTexts.title}
      isAboveAll
      onRequestClose={onRequestClose}
      visible={visible}>
      <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
        <MKAnimatedLogo />
        <MKText
          accessibilityRole="header"
          hOrP="h"
          mTpx={32}
          size={6}
          text={loginExpiredModalTexts.title}
          textAlign="center"
        />
        <MKText
          color="gray101s"
          mTpx={12}
          size={1}
          text={loginExpiredModalTexts.subtitle}
          textAlign="center"
        />
        <MKView flexDirection="row" mTpx={32} width="100%">
          <MKButton
            containerStyle={ButtonStyles.fullFlex}
            onPress={goHome}
            text={loginExpiredModalTexts.okay}
          />
          <MKButton
            backgroundColor="white"
            containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder]}
            mLpx={12}
            onPress={goToLogin}
            text={loginExpiredModalTexts.goToLogin}
          />
        </MKView>
      </MKContainer>
    </ModalWindow>
  );
}
