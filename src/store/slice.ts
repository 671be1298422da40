import type { Reducer } from 'redux';

import type { Action } from './actions';

/** Creates actions of one type. Reducers refer to the type through it. */
export type ActionCreator<Payload> = ((payload: Payload) => Action<Payload>) & { type: string };

export function createAction<Payload = void>(type: string): ActionCreator<Payload> {
  return Object.assign((payload: Payload) => ({ type, payload }), { type });
}

type PayloadOf<Creator> = Creator extends ActionCreator<infer Payload> ? Payload : never;
type Case<State> = { types: string[]; reduce(state: State, payload: never): State };

/** Declares how the state changes with an action, or with any of several. */
export const on = <State, Creator extends { type: string }>(
  creators: Creator | Creator[],
  reduce: (state: State, payload: PayloadOf<Creator>) => State,
): Case<State> => ({ types: [creators].flat().map(({ type }) => type), reduce });

/**
 * The one way to write a slice:
 *
 *     export const doSetNote = createAction<{ id: string; note: string }>('NOTES/SET_NOTE');
 *     export const doClearNotes = createAction('NOTES/CLEAR');
 *
 *     export const notesReducer = createReducer(INITIAL_NOTES, [
 *       on(doSetNote, (notes, { id, note }) => ({ ...notes, [id]: note })),
 *       on(doClearNotes, () => INITIAL_NOTES),
 *     ]);
 */
export function createReducer<State>(initial: State, cases: Case<State>[]): Reducer<State, Action> {
  const byType = new Map(cases.flatMap(({ types, reduce }) => types.map(type => [type, reduce] as const)));
  return (state = initial, { type, payload }) => {
    const reduce = byType.get(type);
    return reduce ? reduce(state, payload as never) : state;
  };
}
