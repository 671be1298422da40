/*
 * Holds the operations on a registered account: creating it, leaving it, reading it again and
 * changing it. Each one announces itself to the store, sends its request, records success or
 * failure, and throws errors on to the caller. Reading and changing first remember the signed-in
 * member, and an answer that arrives after that member has gone leaves the profile state alone.
 * Both kinds of change share one helper for the login, since tokens are requested with the stored
 * e-mail and password.
 */
import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { isOutcomeUnknown } from '@/api/errors/failureKinds';
import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { planMerges } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import * as actions from '../actions';
import * as requests from '../requests';
import type { Credentials, NewPassword, ProfilePatch, RegisteredProfile } from '../requests';
import { rememberMember } from '../signedInMember';
import { doSetUnconfirmedLogin, isSameLogin } from '../slices/auth';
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
    // Has to come before the success action: the plan is made from the state in which the guest is
    // still the current user, and the next dispatch puts the new member there.
    dispatch(planMerges(getState(), profile));
    // The password is added from the form, so that the stored login is complete for later token
    // requests.
    dispatch(actions.doPostRegisteredUserSuccess({ ...profile, password: form.password }));
    // Not awaited, because a merge can take minutes in a bad network.
    void dispatch(doRefetchBagAndWishlist());
  };

/** Replaces the signed-in shopper by a new guest. */
export const doLogoutUser = (): Operation => async dispatch => {
  try {
    dispatch(actions.doBeginLogoutUser());
    // The guest is created with a token too. Clearing the cache first keeps that request from
    // using the token of the shopper who is leaving.
    resetTokenCache();
    // forcePost skips the check for a usable identity, which could otherwise end the call without
    // a new guest. isLoggingOut makes the creation start at once instead of waiting for its turn
    // among the browser tabs.
    await dispatch(doPostGuestUser({ forcePost: true, isLoggingOut: true }));
    await dispatch(doRefetchBagAndWishlist());
    dispatch(actions.doEndLogoutUser());
  } catch (error) {
    resetTokenCache();
    dispatch(actions.doLogoutFailure());
    throw bugsnagHandleError({ error, customMessage: 'doLogoutUser' });
  }
};

/** Reads the signed-in shopper's profile again. */
export const doFetchRegisteredUserDetails =
  (setLoadingFalseOnSuccess = false): Operation =>
  async dispatch => {
    // Must be taken before the request starts, because it is the member of this moment that the
    // answer belongs to.
    const isSameMember = rememberMember();
    dispatch(actions.doFetchRegisteredUserDetailsRequest());
    try {
      const res = await querifyApiCall({
        queryKey: 'fetch-registered-user-profile',
        queryFn: requests.fetchRegisteredUserProfile,
      });
      if (isSameMember()) {
        dispatch(actions.doFetchRegisteredUserDetailsSuccess({ res, setLoadingFalseOnSuccess }));
      }
    } catch (error) {
      if (isSameMember()) dispatch(actions.doFetchRegisteredUserDetailsFailure());
      throw error;
    }
  };

/**
 * Sends a change of the e-mail or the password. As long as it is unknown whether the platform has carried it out, the
 * next token request finds out which login is valid.
 */
const doChangeLogin =
  (change: Partial<Credentials>, send: () => Promise<void>): Operation =>
  async (dispatch, getState) => {
    const isSameMember = rememberMember();
    const { email, password, unconfirmed } = getState().auth;
    const login = { email, password, ...change };
    // Reads the store afresh at each call: the first call tells whether there is anything to
    // change, the last whether the change has arrived.
    const isChanged = () => isSameLogin(getState().auth, login);
    // With an empty change, or a new password equal to the old, the login stays as it is and
    // nothing can be in doubt.
    if (isChanged()) return send();
    // Stored before sending, so that the new login is already known if the answer gets lost.
    dispatch(doSetUnconfirmedLogin(login));
    try {
      await send();
    } catch (error) {
      if (!isSameMember()) throw error;
      if (!isOutcomeUnknown(error)) {
        // A definite refusal puts back the earlier value, which may itself be a login still
        // waiting for confirmation.
        dispatch(doSetUnconfirmedLogin(unconfirmed));
        throw error;
      }
      // Without the reset, a cached token could be returned and neither login would be tried. If
      // the platform accepts the unconfirmed one, onLoginAccepted stores it as the credentials.
      resetTokenCache();
      await getToken().catch(() => undefined);
      // The store now decides. Say the password goes from A to B and the request times out: if B
      // has been stored, the change counts as done and the error is dropped; if A is still there,
      // the caller gets the original error.
      if (!isChanged()) throw error;
    }
  };

export const doPatchRegisteredUserProfile =
  (userId: number, patch: ProfilePatch): Operation =>
  async dispatch => {
    const isSameMember = rememberMember();
    const { email, name, phoneNumber } = patch;
    dispatch(actions.doPatchRegisteredUserProfileRequest());
    try {
      const send = () => requests.patchRegisteredUserProfile(userId, patch);
      // A patch without an e-mail, or with an empty one, gives an empty change and is sent without
      // touching the login.
      await dispatch(doChangeLogin(email ? { email } : {}, send));
      if (isSameMember()) {
        dispatch(actions.doPatchRegisteredUserProfileSuccess({ email, name, phoneNumber }));
      }
    } catch (error) {
      if (isSameMember()) dispatch(actions.doPatchRegisteredUserProfileFailure());
      throw error;
    }
  };

/** The current token stays valid. The next one is requested with the new password. */
export const doPostNewPassword =
  (change: NewPassword): Operation =>
  async dispatch => {
    const isSameMember = rememberMember();
    dispatch(actions.doPostNewPasswordRequest());
    try {
      await dispatch(doChangeLogin({ password: change.newPassword }, () => requests.postNewPassword(change)));
      if (isSameMember()) dispatch(actions.doPostNewPasswordSuccess(change));
    } catch (error) {
      if (isSameMember()) dispatch(actions.doPostNewPasswordFailure());
      throw error;
    }
  };
