import { useRef } from 'react';

import { constants } from '@/api/constants';
import { request } from '@/api/request';
import type { MKInputProps } from '@/components/atoms/input/types';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKForm } from '@/components/molecules/form/MKForm';
import type { MKFormHandle } from '@/components/molecules/form/MKForm';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { loginModal } from '@/elementIds';
import { useBusy } from '@/hooks/useBusy';
import { commonTexts } from '@/localization/texts/commonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { resumeSentField } from '@/platform/sentField';
import type { Credentials } from '@/session/requests';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { LOW_BANNER_PTEXT } from '@/styles/typeScales';

import { GuestSection } from './GuestSection';
import type { LoginModalProps } from './LoginModal';

/** Asks the platform to send an e-mail with the way to a new password. */
const postPasswordRecover = (body: { username: string }) =>
  request({
    name: 'postPasswordRecover',
    method: 'POST',
    path: constants.url_paths.account.passwordReset,
    body,
  });

type Props = LoginModalProps & {
  isLoading: boolean;
  /** Returns the message for the shopper when it fails. */
  logIn: (credentials: Credentials) => Promise<string | undefined>;
};

export function LoginPage({
  isLoading,
  logIn,
  onRequestClose,
  renderedByScreen,
  onLoginOrCreateAccount,
}: Props) {
  const { navigate } = useRootNavigation();
  const { banner, show, hide } = useFlashBanner();
  const form = useRef<MKFormHandle>(null);
  const isInCart = renderedByScreen === 'CART';

  const submit = async (values: Map<string, string>) => {
    hide();
    // Keyboards add a space after an e-mail address that they autocomplete.
    const email = values.get('email')?.trim() ?? '';
    const failure = await logIn({ email, password: values.get('password') ?? '' });
    if (!failure) return;
    show(failure);
    resumeSentField(() => form.current?.focus('password'));
  };

  const [isRecovering, recover] = useBusy(postPasswordRecover);
  const recoverPassword = async () => {
    const { values, validities } = form.current!.getValuesAndValidities();
    const username = values.get('email')?.trim();
    if (!username || !validities.get('email')) {
      show(errorTexts.enterValidEmail);
      return resumeSentField(() => form.current?.focus('email'));
    }

    try {
      await recover({ username });
      show(commonTexts.passResetSuccess);
    } catch {
      show(commonTexts.passResetFailure);
    }
  };

  const createAccount = () => {
    onRequestClose();
    navigate('CreateAccountScreen', { renderedByScreen, onLoginOrCreateAccount });
  };

  const fields: MKInputProps[] = [
    {
      stateKey: 'email',
      label: loginModalTexts.labels.email,
      isRequired: true,
      autoCorrect: false,
      autoFocus: !isInCart,
      inputTestID: loginModal.EMAIL_INPUT,
      inputBtnTestID: loginModal.EMAIL_INPUT_BTN,
    },
    {
      stateKey: 'password',
      label: loginModalTexts.labels.password,
      isRequired: true,
      autoComplete: 'current-password',
      autoCorrect: false,
      shouldSubmit: true,
      onPressForgotPassword: () => void recoverPassword(),
      isForgotPasswordLoading: isRecovering,
      inputTestID: loginModal.PASSWORD_INPUT,
      inputBtnTestID: loginModal.PASSWORD_INPUT_BTN,
    },
  ];

  return (
    <MKContainer>
      <FlashBanner {...banner} mkTextProps={LOW_BANNER_PTEXT} useDefaultPaddingV />
      <MKForm
        data={fields}
        formType="Login"
        HeaderComponent={
          <MKText accessibilityRole="header" bold mBpx={DEFAULT_PAD_VERTICAL} text={loginModalTexts.title} />
        }
        keyboardAvoidingScrollProps={{ testID: loginModal.SCROLL, useDefaultPadding: true }}
        mkButtonProps={{
          text: loginModalTexts.loginButtonTitle,
          disabled: isLoading,
          disableType: isLoading ? 'spin' : 'default',
          mTpx: DEFAULT_PAD_VERTICAL,
          onPress: values => void submit(values),
          testID: loginModal.LOGIN_BTN,
        }}
        // A browser's password manager looks for a form.
        mkViewProps={{ flex: 1, role: 'form' }}
        putHeaderInsideScroller
        ref={form}
        scrollViewContainerProps={{ contentContainerStyle: { paddingVertical: 1.5 * DEFAULT_PAD_VERTICAL } }}>
        <MKButton
          backgroundColor="white"
          containerStyle={ButtonStyles.redBorder}
          disabled={isLoading}
          mTpx={DEFAULT_PAD_VERTICAL}
          onPress={createAccount}
          text={loginModalTexts.createAccountButtonTitle}
        />
        {isInCart && (
          <GuestSection
            isLoading={isLoading}
            onContinue={onLoginOrCreateAccount}
            onRequestClose={onRequestClose}
          />
        )}
      </MKForm>
    </MKContainer>
  );
}
