import { createAction } from '@/store/slice';

import type { Credentials, GuestProfile, NewPassword, ProfilePatch, RegisteredProfile } from './requests';

/**
 * Actions that change the shopper's identity or account. Several slices handle them; other actions are declared beside
 * their slice.
 */

export const doPostGuestUserSuccess = createAction<{ res: GuestProfile; isLoggingOut?: boolean }>(
  'USER/POST_GUEST_USER_SUCCESS',
);
export const doPostGuestUserFailure = createAction('USER/POST_OVC_GUEST_USER_FAILURE');
/** Whether the guest counts as valid until it is replaced. */
export const doKeepGuest = createAction<boolean>('USER/KEEP_GUEST');

export const doLoginRequest = createAction('AUTH/LOGIN_REQUEST');
export const doSetCredentials = createAction<Credentials>('AUTH/SET_CREDENTIALS');
export const doLoginSuccess = createAction<RegisteredProfile>('AUTH/LOGIN_SUCCESS');
export const doLoginFailure = createAction('AUTH/LOGIN_FAILURE');
export const doEndLogin = createAction('AUTH/END_LOGIN');

export const doPostRegisteredUserRequest = createAction('USER/POST_OVC_REGISTERED_USER_REQUEST');
/** The new account, including the password, which is stored with the login. */
export const doPostRegisteredUserSuccess = createAction<RegisteredProfile & Credentials>(
  'USER/POST_OVC_REGISTERED_USER_SUCCESS',
);
export const doPostRegisteredUserFailure = createAction('USER/POST_OVC_REGISTERED_USER_FAILURE');

export const doBeginLogoutUser = createAction('USER/BEGIN_LOGOUT_USER');
export const doEndLogoutUser = createAction('USER/END_LOGOUT_USER');
export const doLogoutFailure = createAction('AUTH/LOGOUT_FAILURE');

export const doFetchRegisteredUserDetailsRequest = createAction('USER/FETCH_REGISTERED_USER_DETAILS_REQUEST');
export const doFetchRegisteredUserDetailsSuccess = createAction<{
  res: RegisteredProfile;
  setLoadingFalseOnSuccess?: boolean;
}>('USER/FETCH_REGISTERED_USER_DETAILS_SUCCESS');
export const doFetchRegisteredUserDetailsFailure = createAction('USER/FETCH_REGISTERED_USER_DETAILS_FAILURE');

export const doPatchRegisteredUserProfileRequest = createAction('USER/PATCH_REGISTERED_USER_PROFILE_REQUEST');
/** This and the next success carry what was sent, because the platform's answer may be empty. */
export const doPatchRegisteredUserProfileSuccess = createAction<
  Pick<ProfilePatch, 'email' | 'name' | 'phoneNumber'>
>('USER/PATCH_REGISTERED_USER_PROFILE_SUCCESS');
export const doPatchRegisteredUserProfileFailure = createAction('USER/PATCH_REGISTERED_USER_PROFILE_FAILURE');

export const doPostNewPasswordRequest = createAction('USER/POST_NEW_PASSWORD_REQUEST');
export const doPostNewPasswordSuccess = createAction<NewPassword>('USER/POST_NEW_PASSWORD_SUCCESS');
export const doPostNewPasswordFailure = createAction('USER/POST_NEW_PASSWORD_FAILURE');
