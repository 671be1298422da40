import type { AuthState } from './reducer';

/** All take the `auth` slice. */
export const getAuth = (auth: AuthState) => auth;
export const getIsLoginExpired = (auth: AuthState) => auth.isExpired;
export const getIsTouchIDEnabled = (auth: AuthState) => auth.isTouchIdEnabled;
export const getHasStoredEmailAndPassword = (auth: AuthState) => auth.email !== '' && auth.password !== '';
