import { maybe } from '@/api/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';

import * as actions from '../actions';
import { credentialsShape } from '../requests';
import type { Credentials } from '../requests';

/** The stored login, with which new tokens are requested. It is stored nowhere else and never reported. */
export type AuthState = Credentials & {
  /** What may be the login by now, since a request to change it has had no answer. */
  unconfirmed?: Credentials;
  isTouchIdEnabled: boolean;
  /** The stored login no longer works. A notice opens when this becomes true. */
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

export const doSetUnconfirmedLogin = createAction<Credentials | undefined>('AUTH/SET_UNCONFIRMED_LOGIN');
export const doSetTouchId = createAction<boolean>('AUTH/SET_TOUCH_ID');
export const doSetLoginExpired = createAction<boolean>('AUTH/LOGIN_EXPIRED');

export const isSameLogin = (a: Credentials, b: Credentials) =>
  a.email === b.email && a.password === b.password;

export const authReducer = createReducer(INITIAL_AUTH_STATE, [
  on(doSetTouchId, (auth, isTouchIdEnabled) => ({ ...auth, isTouchIdEnabled })),
  on(doSetLoginExpired, (auth, isExpired) => ({ ...auth, isExpired })),
  on([actions.doSetCredentials, actions.doPostRegisteredUserSuccess], (auth, { email, password }) => ({
    ...auth,
    email,
    password,
    unconfirmed: undefined,
  })),
  on(doSetUnconfirmedLogin, (auth, unconfirmed) => ({ ...auth, unconfirmed })),
  on(actions.doPostNewPasswordSuccess, (auth, { username, newPassword }) => ({
    ...auth,
    email: username,
    password: newPassword,
    unconfirmed: undefined,
  })),
  on(actions.doPatchRegisteredUserProfileSuccess, (auth, { email }) =>
    !email || email === auth.email ? auth : { ...auth, email, unconfirmed: undefined },
  ),
  on([actions.doLoginFailure, actions.doBeginLogoutUser], () => INITIAL_AUTH_STATE),
]);

export const authTransform = stored(INITIAL_AUTH_STATE, { unconfirmed: maybe(credentialsShape) });

/** All take the `auth` slice. */
export const getAuth = (auth: AuthState) => auth;
export const getIsLoginExpired = (auth: AuthState) => auth.isExpired;
export const getIsTouchIDEnabled = (auth: AuthState) => auth.isTouchIdEnabled;
export const getHasStoredEmailAndPassword = (auth: AuthState) => auth.email !== '' && auth.password !== '';
