import { useEffect } from 'react';

import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { getIsBagInitialized } from '@/bag/slice';
import { useIsUserInitialized } from '@/session/hooks';
import { doLogoutUser } from '@/session/operations/account';
import { isAccountWithoutLogin } from '@/session/signedInMember';
import { doSetLoginExpired } from '@/session/slices/auth';
import { getIsProfileLoading } from '@/session/slices/profile';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';

const LOGOUT_DELAY = 500;

/** A member without stored credentials can't get a new token. During a profile operation this state is normal. */
const isCredentialMissing = (state: RootState) =>
  !getIsProfileLoading(state.user) && isAccountWithoutLogin(state);

function useMissingCredentialWatch() {
  const dispatch = useStoreDispatch();
  const isMissing = useStoreSelector(isCredentialMissing);

  useEffect(() => {
    if (!isMissing) return;
    const act = () => {
      const error = new Error('useShouldFullAppRender: registered profile but no username/password');
      bugsnagHandleError({ error });
      dispatch(doSetLoginExpired(true));
      timer = setTimeout(() => dispatch(doLogoutUser()).catch(() => undefined), LOGOUT_DELAY);
    };
    // Delayed, because a failed logout removes the account just after loading has ended.
    let timer = setTimeout(act);
    return () => clearTimeout(timer);
  }, [dispatch, isMissing]);
}

/** The app can open: there is a shopper, a bag and the remote flags. */
export function useShouldFullAppRender(areAllServicesLoaded: boolean): boolean {
  useMissingCredentialWatch();
  const isUserInitialized = useIsUserInitialized();
  const isBagInitialized = useStoreSelector(state => getIsBagInitialized(state.bag));
  return isUserInitialized && isBagInitialized && areAllServicesLoaded;
}
