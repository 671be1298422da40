import { localTurns } from './local';
import type { Turns } from './types';

/** How long, in ms, to wait for another tab. The system may have stopped one that is no longer looked at. */
const LONGEST_WAIT = 120000;

const lockTurns: Turns = {
  async inTurn(name, work) {
    let hasBegun = false;
    const begin = () => {
      hasBegun = true;
      return work();
    };
    try {
      return await navigator.locks.request(name, { signal: AbortSignal.timeout(LONGEST_WAIT) }, begin);
    } catch (error) {
      if (hasBegun) throw error;
      return begin();
    }
  },

  startUse(name) {
    let end = () => undefined as void;
    const use = new Promise<void>(resolve => (end = resolve));
    void navigator.locks.request(name, { mode: 'shared' }, () => use);
    return end;
  },

  async isInUse(name) {
    const { held = [] } = await navigator.locks.query();
    return held.some(lock => lock.name === name);
  },
};

/** Browsers have no locks on pages without encryption, such as the local platform's on another device. */
export const turns: Turns = 'locks' in navigator ? lockTurns : localTurns;
