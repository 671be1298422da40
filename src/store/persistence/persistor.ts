import type { Reducer } from 'redux';

import { typedKeys } from '@/utils/records';

import type { Action } from '../actions';
import type { AppStore } from '../getStore';
import type { RootState } from '../rootState';
import { createAction } from '../slice';
import { areKeptAlike } from '../stored';
import { readKeptState } from './readKeptState';
import type { Reading } from './readKeptState';
import { openRecord } from './record';
import { createEncoder } from './stateText';

export type PersistConfig = Reading & {
  key: string;
  /** The login in a state. When it changes, the older copy of the state is deleted. */
  getLogin: (state: RootState) => string;
  /** Called once per run, for the first write that fails. */
  onWriteFailure: (error: unknown) => void;
};

type InStep = (write: () => Promise<void>) => Promise<void>;

const inNextTurn: InStep = async write => {
  await new Promise(resolve => setTimeout(resolve));
  await write();
};

const doRestoreState = createAction<Partial<RootState>>('STORE/RESTORE_STATE');

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Merges the stored slices into the current state, two levels deep, so that members without a stored value keep their
 * current one.
 */
function merge<State extends object>(state: State, kept: object): State {
  const slices = Object.entries(kept).map(([name, slice]) => {
    const current = state[name as keyof State];
    return [name, isRecord(current) ? { ...current, ...slice } : slice];
  });
  return { ...state, ...Object.fromEntries(slices) };
}

/** Adds the restoring of stored slices to a reducer. */
export const withKeptState =
  <State extends object>(reducer: Reducer<State, Action>): Reducer<State, Action> =>
  (state, action) =>
    state && action.type === doRestoreState.type
      ? merge(state, action.payload as object)
      : reducer(state, action);

export type Persistor = ReturnType<typeof createPersistor>;

/** Restores the stored state, and from then on writes every change to the device. */
export function createPersistor(store: AppStore, config: PersistConfig) {
  const key = `persist:${config.key}`;
  const record = openRecord(key);
  const read = () => readKeptState(record, key, config);

  const keptSlices = typedKeys(config.transforms);
  const encode = createEncoder(keptSlices, config.version);
  let written: Partial<RootState> = {};
  let login = '';
  let hasFailed = false;
  let isPurged = false;
  let inStep: InStep = inNextTurn;

  /** Marks of running requests, say, come and go without a write. */
  const hasChanged = () =>
    keptSlices.some(name => !areKeptAlike(config.transforms[name]!, store.getState()[name], written[name]));

  async function writeChanges() {
    nextWrite = undefined;
    if (!hasChanged()) return;
    const state = store.getState();
    const before = written;
    written = { ...state };
    try {
      const currentLogin = config.getLogin(state);
      if (login && login !== currentLogin) await record.removeCopy();
      login = currentLogin;
      await record.write(encode(state));
    } catch (error) {
      written = before;
      if (!hasFailed) config.onWriteFailure(error);
      hasFailed = true;
    }
  }

  let nextWrite: Promise<void> | undefined;
  let lastWrite = Promise.resolve();

  async function takeTurn() {
    // What looked like a change may have come from another tab. Each write would make that one read, and so on for ever.
    if (hasChanged()) await inStep(writeChanges);
    else nextWrite = undefined;
  }

  /** Writes the state. Changes in quick succession, or during a slow write, are written together. */
  function write(): void {
    if (hasChanged()) nextWrite ??= lastWrite = lastWrite.then(takeTurn);
  }

  async function start() {
    // A broken stored state must not prevent the start of the app.
    const kept = await read().catch(() => undefined);
    if (kept && !isPurged) store.dispatch(doRestoreState(kept));
    store.subscribe(write);
    write();
  }

  return {
    /** Settles when the stored state has been restored, or could not be read. */
    restored: start(),
    /** Settles when all changes so far have been written. */
    flush: () => lastWrite,
    /** Deletes the stored state, and starts this run without it. */
    purge() {
      isPurged = true;
      return record.remove();
    },
    /** Reads the stored state, which another browser tab may have written. */
    read,
    /** Merges the slices into the current state. With `isKept` they are not written again. */
    restore(slices: Partial<RootState>, { isKept = false } = {}) {
      store.dispatch(doRestoreState(slices));
      if (!isKept) return;
      const state = store.getState();
      for (const name of typedKeys(slices)) Object.assign(written, { [name]: state[name] });
    },
    hasChanged,
    /** The slices as they were at the last write. */
    getWritten: () => written,
    /** All writes go through this function from now on. It must not call them at once, but in a later turn. */
    writeThrough(given: InStep) {
      inStep = given;
    },
  };
}
