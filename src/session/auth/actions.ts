import type { Action } from '@/store/actions';

import {
  END_LOGIN,
  LOGIN_EXPIRED,
  LOGIN_FAILURE,
  LOGIN_REQUEST,
  LOGIN_SUCCESS,
  LOGOUT_FAILURE,
  SET_CREDENTIALS,
  SET_TOUCH_ID,
} from '../actionTypes';
import type { Credentials, RegisteredProfile } from '../types';

export const doSetTouchId = (payload: boolean): Action => ({ type: SET_TOUCH_ID, payload });
export const doLoginRequest = (): Action => ({ type: LOGIN_REQUEST });
export const doSetCredentials = (loginParams: Credentials): Action => ({
  type: SET_CREDENTIALS,
  payload: { loginParams },
});
export const doLoginSuccess = (res: RegisteredProfile): Action => ({ type: LOGIN_SUCCESS, payload: { res } });
export const doLoginFailure = (error: unknown): Action => ({ type: LOGIN_FAILURE, error });
export const doLogoutFailure = (): Action => ({ type: LOGOUT_FAILURE });
export const doEndLogin = (): Action => ({ type: END_LOGIN });
export const doSetLoginExpired = (payload: boolean): Action => ({ type: LOGIN_EXPIRED, payload });
