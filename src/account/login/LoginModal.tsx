import { MKModal } from '@/components/organisms/modals/MKModal';
import { useBusy } from '@/hooks/useBusy';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import { useIsProfileLoading } from '@/session/hooks';

import type { LoginContext } from '../forms';
import { LoginPage } from './LoginPage';
import { useLogin } from './useLogin';

export type LoginModalProps = {
  visible: boolean;
  /** Called to dismiss the modal. */
  onRequestClose: () => void;
  renderedByScreen?: LoginContext;
  /** Runs once the shopper is signed in, with an old account or a new one, or has chosen to continue as a guest. */
  onLoginOrCreateAccount?: () => void;
};

/** The longer title of the bag's login would not fit in the usual size. */
const SMALLER_TITLE = { hOrP: 'p', size: 2 } as const;

/** The login form, for every screen that needs one. It can't be closed while a login is running. */
export function LoginModal(props: LoginModalProps) {
  const { visible, onRequestClose, renderedByScreen } = props;
  const [isLoggingIn, logIn] = useBusy(useLogin(props));
  // A guest that is replaced during a login ends the profile's loading state.
  const isLoading = useIsProfileLoading() || isLoggingIn;
  const isInCart = renderedByScreen === 'CART';

  const close = () => {
    if (!isLoading) onRequestClose();
  };
  return (
    <MKModal
      navLeftProps={{ disabled: isLoading }}
      navTitle={isInCart ? loginModalTexts.checkoutNavTitle : loginModalTexts.navTitle}
      navTitleTextProps={isInCart ? SMALLER_TITLE : undefined}
      onRequestClose={close}
      visible={visible}>
      <LoginPage {...props} isLoading={isLoading} logIn={logIn} />
    </MKModal>
  );
}
