import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { querifyApiCall } from '@/api/queryClient';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';
import type { RootState } from '@/store/rootState';

import * as actions from '../actions';
import * as requests from '../requests';
import type { Credentials, NewPassword, ProfilePatch, RegisteredProfile } from '../requests';
import { getActiveUserProfile } from '../slices/profile';
import { doPostGuestUser, doTakeOverBag } from './guest';

export type AccountForm = Credentials & { firstName: string; lastName: string; name: string };

/** Creates an account and signs the shopper in, with the guest's bag and wishlist. */
export const doPostRegisteredUser =
  (form: AccountForm): Operation =>
  async (dispatch, getState) => {
    const guest = getActiveUserProfile(getState().user);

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

    // From here on the account exists: what still fails is reported, and the shopper is signed in.
    resetTokenCache();
    dispatch(actions.doPostRegisteredUserSuccess({ ...profile, password: form.password }));
    await dispatch(doTakeOverBag(guest, profile, 'doPostRegisteredUser'));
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

/** Gives the test whether the shopper is still the same. What is answered after a logout concerns nobody. */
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

export const doPatchRegisteredUserProfile =
  (userId: number, patch: ProfilePatch): Operation =>
  async (dispatch, getState) => {
    const isSameShopper = rememberShopper(getState);
    dispatch(actions.doPatchRegisteredUserProfileRequest());
    try {
      const changed = await requests.patchRegisteredUserProfile(userId, patch);
      if (isSameShopper()) dispatch(actions.doPatchRegisteredUserProfileSuccess(changed));
    } catch (error) {
      if (isSameShopper()) dispatch(actions.doPatchRegisteredUserProfileFailure());
      throw error;
    }
  };

/** The running token stays good; the next one is asked for with the new password. */
export const doPostNewPassword =
  (change: NewPassword): Operation =>
  async (dispatch, getState) => {
    const isSameShopper = rememberShopper(getState);
    dispatch(actions.doPostNewPasswordRequest());
    try {
      await requests.postNewPassword(change);
      if (isSameShopper()) dispatch(actions.doPostNewPasswordSuccess(change));
    } catch (error) {
      if (isSameShopper()) dispatch(actions.doPostNewPasswordFailure());
      throw error;
    }
  };
