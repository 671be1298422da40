import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { isOutcomeUnknown } from '@/api/errors/failureKinds';
import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { planMerges } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

import * as actions from '../actions';
import * as requests from '../requests';
import type { Credentials, NewPassword, ProfilePatch, RegisteredProfile } from '../requests';
import { doSetUnconfirmedLogin } from '../slices/auth';
import { doPostGuestUser } from './guest';

export type AccountForm = Credentials & { firstName: string; lastName: string; name: string };

/** Creates an account and signs the shopper in. */
export const doPostRegisteredUser =
  (form: AccountForm): Operation =>
  async (dispatch, getState) => {
    let profile: RegisteredProfile;
    dispatch(actions.doPostRegisteredUserRequest());
    try {
      profile = await requests.postRegisteredUser({
        ...form,
        username: form.email,
        countryCode: getCatalogRegion(),
        receiveNewsletters: false,
      });
    } catch (error) {
      resetTokenCache();
      dispatch(actions.doPostRegisteredUserFailure());
      throw error;
    }

    resetTokenCache();
    dispatch(planMerges(getState(), profile));
    dispatch(actions.doPostRegisteredUserSuccess({ ...profile, password: form.password }));
    // Not awaited, because a merge can take minutes in a bad network.
    void dispatch(doRefetchBagAndWishlist());
  };

/** Replaces the signed-in shopper by a new guest. */
export const doLogoutUser = (): Operation => async dispatch => {
  try {
    dispatch(actions.doBeginLogoutUser());
    resetTokenCache();
    await dispatch(doPostGuestUser({ forcePost: true, isLoggingOut: true }));
    await dispatch(doRefetchBagAndWishlist());
    dispatch(actions.doEndLogoutUser());
  } catch (error) {
    resetTokenCache();
    dispatch(actions.doLogoutFailure());
    throw bugsnagHandleError({ error, customMessage: 'doLogoutUser' });
  }
};

/**
 * Returns a function that tells whether the same shopper is still signed in. Answers that arrive after a logout must be
 * ignored.
 */
function rememberShopper(getState: () => RootState): () => boolean {
  const { email } = getState().auth;
  return () => getState().auth.email === email;
}

/** Reads the signed-in shopper's profile again. */
export const doFetchRegisteredUserDetails =
  (setLoadingFalseOnSuccess = false): Operation =>
  async (dispatch, getState) => {
    const isSameShopper = rememberShopper(getState);
    dispatch(actions.doFetchRegisteredUserDetailsRequest());
    try {
      const res = await querifyApiCall({
        queryKey: 'fetch-registered-user-profile',
        queryFn: requests.fetchRegisteredUserProfile,
      });
      if (isSameShopper()) {
        dispatch(actions.doFetchRegisteredUserDetailsSuccess({ res, setLoadingFalseOnSuccess }));
      }
    } catch (error) {
      if (isSameShopper()) dispatch(actions.doFetchRegisteredUserDetailsFailure());
      throw error;
    }
  };

/**
 * Checks the login after a failed change of it. If the answer was lost, both logins are kept until the next token
 * request shows which one is valid. Returns whether the new one is.
 */
const doCheckLogin =
  (error: unknown, change: Partial<Credentials>): Operation<boolean> =>
  async (dispatch, getState) => {
    const { email, password } = getState().auth;
    const login = { email, password, ...change };
    const isSame = (other: Credentials) => other.email === login.email && other.password === login.password;
    if (!isOutcomeUnknown(error) || isSame({ email, password })) return false;

    dispatch(doSetUnconfirmedLogin(login));
    resetTokenCache();
    await getToken().catch(() => undefined);
    return isSame(getState().auth);
  };

export const doPatchRegisteredUserProfile =
  (userId: number, patch: ProfilePatch): Operation =>
  async (dispatch, getState) => {
    const isSameShopper = rememberShopper(getState);
    dispatch(actions.doPatchRegisteredUserProfileRequest());
    try {
      const changed = await requests.patchRegisteredUserProfile(userId, patch);
      if (isSameShopper()) dispatch(actions.doPatchRegisteredUserProfileSuccess(changed));
    } catch (error) {
      const { email, name, phoneNumber } = patch;
      if (email && isSameShopper() && (await dispatch(doCheckLogin(error, { email })))) {
        dispatch(actions.doPatchRegisteredUserProfileSuccess({ email, name, phoneNumber }));
        return;
      }
      if (isSameShopper()) dispatch(actions.doPatchRegisteredUserProfileFailure());
      throw error;
    }
  };

/** The current token stays valid. The next one is requested with the new password. */
export const doPostNewPassword =
  (change: NewPassword): Operation =>
  async (dispatch, getState) => {
    const isSameShopper = rememberShopper(getState);
    dispatch(actions.doPostNewPasswordRequest());
    try {
      await requests.postNewPassword(change);
      if (isSameShopper()) dispatch(actions.doPostNewPasswordSuccess(change));
    } catch (error) {
      if (isSameShopper() && (await dispatch(doCheckLogin(error, { password: change.newPassword })))) {
        dispatch(actions.doPostNewPasswordSuccess(change));
        return;
      }
      if (isSameShopper()) dispatch(actions.doPostNewPasswordFailure());
      throw error;
    }
  };
