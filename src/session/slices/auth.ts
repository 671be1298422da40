import { list, maybe } from '@/api/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';

import * as actions from '../actions';
import { credentialsShape } from '../requests';
import type { Credentials } from '../requests';

/** The stored login, with which new tokens are requested. It is stored nowhere else and never reported. */
export type AuthState = Credentials & {
  /** Other credentials that may be the valid ones, since requests to change them have had no answer. */
  unconfirmed?: Credentials[];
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

export const doSetUnconfirmedLogins = createAction<Credentials[]>('AUTH/SET_UNCONFIRMED_LOGINS');
export const doSetTouchId = createAction<boolean>('AUTH/SET_TOUCH_ID');
export const doSetLoginExpired = createAction<boolean>('AUTH/LOGIN_EXPIRED');

export const isSameLogin = (a: Credentials, b: Credentials) =>
  a.email === b.email && a.password === b.password;

/** Stores each of the other logins that may be valid once. */
const withUnconfirmed = (auth: AuthState, logins: Credentials[]): AuthState => ({
  ...auth,
  unconfirmed: logins.filter(
    (login, index) =>
      !isSameLogin(login, auth) && logins.findIndex(other => isSameLogin(other, login)) === index,
  ),
});

/** Changes the stored login, and with it all that may be valid instead. */
const changeLogin = ({ unconfirmed = [], ...auth }: AuthState, change: Partial<Credentials>) =>
  withUnconfirmed(
    { ...auth, ...change },
    unconfirmed.map(login => ({ ...login, ...change })),
  );

export const authReducer = createReducer(INITIAL_AUTH_STATE, [
  on(doSetTouchId, (auth, isTouchIdEnabled) => ({ ...auth, isTouchIdEnabled })),
  on(doSetLoginExpired, (auth, isExpired) => ({ ...auth, isExpired })),
  on([actions.doSetCredentials, actions.doPostRegisteredUserSuccess], (auth, { email, password }) => ({
    ...auth,
    email,
    password,
    unconfirmed: undefined,
  })),
  on(doSetUnconfirmedLogins, withUnconfirmed),
  on(actions.doPostNewPasswordSuccess, (auth, { username, newPassword }) => ({
    ...changeLogin(auth, { password: newPassword }),
    email: username,
  })),
  on(actions.doPatchRegisteredUserProfileSuccess, (auth, { email }) =>
    email ? changeLogin(auth, { email }) : auth,
  ),
  on([actions.doLoginFailure, actions.doBeginLogoutUser], () => INITIAL_AUTH_STATE),
]);

export const authTransform = stored(INITIAL_AUTH_STATE, { unconfirmed: maybe(list(credentialsShape)) });

/** All take the `auth` slice. */
export const getAuth = (auth: AuthState) => auth;
export const getIsLoginExpired = (auth: AuthState) => auth.isExpired;
export const getIsTouchIDEnabled = (auth: AuthState) => auth.isTouchIdEnabled;
export const getHasStoredEmailAndPassword = (auth: AuthState) => auth.email !== '' && auth.password !== '';
