import type { ThunkAction, ThunkDispatch } from 'redux-thunk';

import type { RootState } from './rootState';

/** An action of the store. Creators set only the fields that they need, and errors go into `error`. */
export type Action<Payload = unknown> = {
  type: string;
  payload?: Payload;
  meta?: { batch?: boolean };
  error?: unknown;
};

/** An asynchronous operation; dispatching it returns its result. */
export type Operation<Result = void> = ThunkAction<Promise<Result>, RootState, undefined, Action>;

export type Dispatch = ThunkDispatch<RootState, undefined, Action>;

/** Several actions that are reduced one after another within one dispatch. */
export const batchActions = (actions: Action[]): Action<Action[]> => ({
  type: 'BATCH',
  payload: actions,
  meta: { batch: true },
});
