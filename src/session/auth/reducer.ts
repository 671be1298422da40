import type { Action } from '@/store/actions';

import {
  BEGIN_LOGOUT_USER,
  LOGIN_EXPIRED,
  LOGIN_FAILURE,
  PATCH_REGISTERED_USER_PROFILE_SUCCESS,
  POST_NEW_PASSWORD_SUCCESS,
  POST_OVC_REGISTERED_USER_SUCCESS,
  SET_CREDENTIALS,
  SET_TOUCH_ID,
} from '../actionTypes';
import type { Credentials, NewPassword, RegisteredProfile } from '../types';

/** The stored login, replayed for a new platform token. It is kept nowhere else and never reported. */
export type AuthState = Credentials & {
  isTouchIdEnabled: boolean;
  /** The stored login no longer works; the notice opens when this turns true. */
  isExpired: boolean;
};

declare module '@/store/rootState' {
  interface RootState {
    auth: AuthState;
  }
}

export const INITIAL_AUTH_STATE: AuthState = {
  email: '',
  password: '',
  isTouchIdEnabled: false,
  isExpired: false,
};

export function authReducer(state: AuthState = INITIAL_AUTH_STATE, { type, payload }: Action): AuthState {
  switch (type) {
    case SET_TOUCH_ID:
      return { ...state, isTouchIdEnabled: payload as boolean };
    case SET_CREDENTIALS: {
      const { email, password } = (payload as { loginParams: Credentials }).loginParams;
      return { ...state, email, password };
    }
    case LOGIN_EXPIRED:
      return { ...state, isExpired: payload as boolean };
    case POST_OVC_REGISTERED_USER_SUCCESS: {
      const { email, password } = (payload as { res: Credentials }).res;
      return { ...state, email, password };
    }
    case POST_NEW_PASSWORD_SUCCESS: {
      const { username, newPassword } = (payload as { res: NewPassword }).res;
      return { ...state, email: username, password: newPassword };
    }
    case PATCH_REGISTERED_USER_PROFILE_SUCCESS: {
      // An answer that leaves the e-mail out has not changed it.
      const { email } = (payload as { res: Partial<RegisteredProfile> }).res;
      return { ...state, email: email || state.email };
    }
    case LOGIN_FAILURE:
    case BEGIN_LOGOUT_USER:
      return INITIAL_AUTH_STATE;
    default:
      return state;
  }
}
