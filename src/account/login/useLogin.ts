import { useLayoutEffect, useRef } from 'react';

import { isLoginRefused } from '@/api/errors/failureKinds';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import { useResetToHome } from '@/navigation/resets';
import type { Credentials } from '@/session/requests';
import { useStoreDispatch } from '@/store/hooks';

import { describeFailure, leadsHome } from '../forms';
import { doLogin } from './doLogin';
import type { LoginModalProps } from './LoginModal';

/** Signs in, closes the modal and continues. Returns the error message for the shopper if the login fails. */
export function useLogin({
  visible,
  onRequestClose,
  renderedByScreen,
  onLoginOrCreateAccount,
}: LoginModalProps) {
  const dispatch = useStoreDispatch();
  const resetToHome = useResetToHome();
  // Some hosts hide the modal themselves as soon as there is an account.
  const isVisible = useRef(visible);
  useLayoutEffect(() => {
    isVisible.current = visible;
  });

  return async (credentials: Credentials): Promise<string | undefined> => {
    try {
      await dispatch(doLogin(credentials));
    } catch (error) {
      return isLoginRefused(error) ? loginModalTexts.emailOrPasswordIncorrect : describeFailure(error);
    }
    if (leadsHome(renderedByScreen)) resetToHome();
    if (isVisible.current) onRequestClose();
    onLoginOrCreateAccount?.();
    return undefined;
  };
}
