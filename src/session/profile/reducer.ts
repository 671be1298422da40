import { errorTexts } from '@/localization/texts/errorTexts';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import type { Action } from '@/store/actions';

import * as types from '../actionTypes';
import type { GuestProfile, NewPassword, RegisteredProfile } from '../types';

export type OvcProfileState = {
  /** A login, logout, registration, refresh, patch or password change is running. */
  isLoading: boolean;
  /** What the last failed profile operation tells the shopper. */
  error?: string;
  guest?: GuestProfile;
  registered?: RegisteredProfile;
};

const INITIAL_PROFILE_STATE: OvcProfileState = { isLoading: false };

type Payload = {
  res: unknown;
  isLoggingOut?: boolean;
  setLoadingFalseOnSuccess?: boolean;
};

function withoutPassword(profile: RegisteredProfile & { password?: string }): RegisteredProfile {
  const { password: _password, ...rest } = profile;
  return rest;
}

export function ovcProfileReducer(
  state: OvcProfileState = INITIAL_PROFILE_STATE,
  action: Action,
): OvcProfileState {
  const { res, isLoggingOut, setLoadingFalseOnSuccess } = (action.payload ?? {}) as Payload;

  switch (action.type) {
    case types.FETCH_REGISTERED_USER_DETAILS_REQUEST:
    case types.POST_OVC_REGISTERED_USER_REQUEST:
    case types.PATCH_REGISTERED_USER_PROFILE_REQUEST:
    case types.POST_NEW_PASSWORD_REQUEST:
    case types.BEGIN_LOGOUT_USER:
    case types.LOGIN_REQUEST:
      return { ...state, isLoading: true, error: undefined };

    case types.POST_GUEST_USER_SUCCESS:
      // A logout goes on loading until the new guest's bag and wishlist are there.
      return { isLoading: isLoggingOut === true, guest: res as GuestProfile };

    case types.FETCH_REGISTERED_USER_DETAILS_SUCCESS:
      return {
        isLoading: setLoadingFalseOnSuccess ? false : state.isLoading,
        registered: withoutPassword(res as RegisteredProfile),
      };
    case types.POST_OVC_REGISTERED_USER_SUCCESS:
      return { isLoading: false, registered: withoutPassword(res as RegisteredProfile) };
    case types.LOGIN_SUCCESS:
      return { isLoading: state.isLoading, registered: withoutPassword(res as RegisteredProfile) };

    case types.END_LOGIN:
    case types.END_LOGOUT_USER:
      return { ...state, isLoading: false };

    case types.POST_NEW_PASSWORD_SUCCESS: {
      const { username, userId } = res as NewPassword;
      const registered = state.registered && { ...state.registered, email: username, id: userId };
      return { ...state, isLoading: false, registered };
    }
    case types.PATCH_REGISTERED_USER_PROFILE_SUCCESS:
      return {
        ...state,
        isLoading: false,
        registered: withoutPassword({ ...state.registered, ...(res as RegisteredProfile) }),
      };

    case types.POST_NEW_PASSWORD_FAILURE:
    case types.PATCH_REGISTERED_USER_PROFILE_FAILURE:
    case types.FETCH_REGISTERED_USER_DETAILS_FAILURE:
    case types.POST_OVC_REGISTERED_USER_FAILURE:
    case types.POST_OVC_GUEST_USER_FAILURE:
      return { ...state, isLoading: false, error: errorTexts.genericAPIError };
    case types.LOGIN_FAILURE:
      return {
        ...state,
        isLoading: false,
        error: loginModalTexts.emailOrPasswordIncorrect,
        registered: undefined,
      };
    case types.LOGOUT_FAILURE:
      return { ...state, isLoading: false, registered: undefined };

    default:
      return state;
  }
}
