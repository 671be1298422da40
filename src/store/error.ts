import type { Action } from './actions';

/** The app-wide error: "" for none, "network" while offline. */
export type AppError = string;

declare module '@/store/rootState' {
  interface RootState {
    error: AppError;
  }
}

/** Takes the `error` slice. */
export const getAppError = (error: AppError) => error;

export const SET_ERROR = 'ERROR/SET_ERROR';

export const doSetError = (text: AppError): Action<AppError> => ({ type: SET_ERROR, payload: text });

export const errorReducer = (state: AppError = '', action: Action): AppError =>
  action.type === SET_ERROR ? (action.payload as AppError) : state;
