import { createAction, createReducer, on } from './slice';

/** The app-wide error: "" for none, "network" while offline. */
type AppError = string;

declare module '@/store/rootState' {
  interface RootState {
    error: AppError;
  }
}

export const doSetError = createAction<AppError>('ERROR/SET_ERROR');

export const errorReducer = createReducer<AppError>('', [on(doSetError, (_, error) => error)]);

/** Takes the `error` slice. */
export const getAppError = (error: AppError) => error;
