import type { Reducer } from 'redux';

import { typedKeys } from '@/utils/records';

import type { Action } from '../actions';
import type { AppStore } from '../getStore';
import type { RootState } from '../rootState';
import { createAction } from '../slice';
import { readKeptState } from './readKeptState';
import type { Reading } from './readKeptState';
import { openRecord } from './record';
import { createEncoder } from './stateText';

export type PersistConfig = Reading & {
  key: string;
  /** Copies of the record don't outlive the login that they hold. */
  getLogin: (state: RootState) => string;
  /** Called once in a run: when one change can't be written, the next can't either. */
  onWriteFailure: (error: unknown) => void;
};

const doRestoreState = createAction<Partial<RootState>>('STORE/RESTORE_STATE');

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays kept slices over the running ones, two levels deep: a member that was not kept stays as it is. */
function merge<State extends object>(state: State, kept: object): State {
  const slices = Object.entries(kept).map(([name, slice]) => {
    const current = state[name as keyof State];
    return [name, isRecord(current) ? { ...current, ...slice } : slice];
  });
  return { ...state, ...Object.fromEntries(slices) };
}

/** The reducer of a store whose state is kept. */
export const withKeptState =
  <State extends object>(reducer: Reducer<State, Action>): Reducer<State, Action> =>
  (state, action) =>
    state && action.type === doRestoreState.type
      ? merge(state, action.payload as object)
      : reducer(state, action);

export type Persistor = ReturnType<typeof createPersistor>;

/** Brings the state that was kept into the store, and keeps every change from then on. */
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
  let tellOthers: () => void = () => undefined;

  const hasChanged = () => keptSlices.some(name => store.getState()[name] !== written[name]);

  async function writeChanges() {
    nextWrite = undefined;
    if (!hasChanged()) return;
    const state = store.getState();
    written = state;
    try {
      const currentLogin = config.getLogin(state);
      if (login && login !== currentLogin) await record.removeCopies();
      login = currentLogin;
      if (await record.write(encode(state))) tellOthers();
    } catch (error) {
      written = {};
      if (!hasFailed) config.onWriteFailure(error);
      hasFailed = true;
    }
  }

  let nextWrite: Promise<void> | undefined;
  let lastWrite = Promise.resolve();

  /**
   * Writes are debounced: changes that follow each other closely, or come while the device is still writing, go
   * together.
   */
  function write(): void {
    if (hasChanged()) nextWrite ??= lastWrite = lastWrite.then(nextTurn).then(writeChanges);
  }

  async function start() {
    // Whatever has gone wrong with the kept state, the app starts.
    const kept = await read().catch(() => undefined);
    if (kept && !isPurged) store.dispatch(doRestoreState(kept));
    store.subscribe(write);
    write();
  }

  return {
    /** Settles when the kept state is in the store, or when there is none to be had. */
    restored: start(),
    /** Settles when every change up to now is kept. */
    flush: () => lastWrite,
    /** Forgets what was kept, and starts this run without it. */
    purge() {
      isPurged = true;
      return record.remove();
    },
    /** What is kept now, by this run of the app or by another. */
    read,
    /** Lays these slices over the running ones. What the record says already isn't written again. */
    restore(slices: Partial<RootState>, { isKept = false } = {}) {
      store.dispatch(doRestoreState(slices));
      if (isKept) written = store.getState();
    },
    /** The listener hears of every write. */
    onWrite(listener: () => void) {
      tellOthers = listener;
    },
  };
}

const nextTurn = () => new Promise(resolve => setTimeout(resolve));
