import type { Action } from '@/store/actions';

import * as types from '../actionTypes';
import type { Credentials, GuestProfile, NewPassword, RegisteredProfile } from '../types';

export const doPostGuestUserSuccess = (res: GuestProfile, isLoggingOut = false): Action => ({
  type: types.POST_GUEST_USER_SUCCESS,
  payload: { res, isLoggingOut },
});
export const doPostGuestUserFailure = (error: unknown): Action => ({
  type: types.POST_OVC_GUEST_USER_FAILURE,
  error,
});

export const doPostRegisteredUserRequest = (): Action => ({ type: types.POST_OVC_REGISTERED_USER_REQUEST });
export const doPostRegisteredUserSuccess = (res: RegisteredProfile & Credentials): Action => ({
  type: types.POST_OVC_REGISTERED_USER_SUCCESS,
  payload: { res },
});
export const doPostRegisteredUserFailure = (error: unknown): Action => ({
  type: types.POST_OVC_REGISTERED_USER_FAILURE,
  error,
});

export const doBeginLogoutUser = (): Action => ({ type: types.BEGIN_LOGOUT_USER });
export const doEndLogoutUser = (): Action => ({ type: types.END_LOGOUT_USER });

export const doFetchRegisteredUserDetailsRequest = (): Action => ({
  type: types.FETCH_REGISTERED_USER_DETAILS_REQUEST,
});
export const doFetchRegisteredUserDetailsSuccess = (
  res: RegisteredProfile,
  setLoadingFalseOnSuccess = false,
): Action => ({
  type: types.FETCH_REGISTERED_USER_DETAILS_SUCCESS,
  payload: { res, setLoadingFalseOnSuccess },
});
export const doFetchRegisteredUserDetailsFailure = (error: unknown): Action => ({
  type: types.FETCH_REGISTERED_USER_DETAILS_FAILURE,
  error,
});

export const doPatchRegisteredUserProfileRequest = (): Action => ({
  type: types.PATCH_REGISTERED_USER_PROFILE_REQUEST,
});
export const doPatchRegisteredUserProfileSuccess = (res: Partial<RegisteredProfile>): Action => ({
  type: types.PATCH_REGISTERED_USER_PROFILE_SUCCESS,
  payload: { res },
});
export const doPatchRegisteredUserProfileFailure = (error: unknown): Action => ({
  type: types.PATCH_REGISTERED_USER_PROFILE_FAILURE,
  error,
});

export const doPostNewPasswordRequest = (): Action => ({ type: types.POST_NEW_PASSWORD_REQUEST });
export const doPostNewPasswordSuccess = (res: NewPassword): Action => ({
  type: types.POST_NEW_PASSWORD_SUCCESS,
  payload: { res },
});
export const doPostNewPasswordFailure = (error: unknown): Action => ({
  type: types.POST_NEW_PASSWORD_FAILURE,
  error,
});
