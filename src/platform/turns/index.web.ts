import { localTurns } from './local';
import type { Turns } from './types';

/** How long, in ms, to wait for another tab. The system may have stopped one that is no longer looked at. */
const LONGEST_WAIT = 120000;
/** Ends before, so that the next tab sees what this one has just begun. */
const LONGEST_TURN = LONGEST_WAIT - 10000;

/** A browser that blocks the shop's storage refuses all of these. Its tabs have nothing in common then. */
const lockTurns: Turns = {
  async inTurn(name, work, longestWait = LONGEST_WAIT) {
    let hasBegun = false;
    const begin = () => {
      hasBegun = true;
      const begunAt = Date.now();
      return work(() => Date.now() - begunAt > LONGEST_TURN);
    };
    try {
      return await navigator.locks.request(name, { signal: AbortSignal.timeout(longestWait) }, begin);
    } catch (error) {
      if (hasBegun) throw error;
      return begin();
    }
  },

  startUse(name) {
    let end = () => undefined as void;
    const use = new Promise<void>(resolve => (end = resolve));
    navigator.locks.request(name, { mode: 'shared' }, () => use).catch(() => undefined);
    return end;
  },

  async isInUse(name) {
    const locks = await navigator.locks.query().catch(() => undefined);
    return !!locks?.held?.some(lock => lock.name === name);
  },
};

/** Browsers have no locks on pages without encryption, such as the local platform's on another device. */
export const turns: Turns = 'locks' in navigator ? lockTurns : localTurns;
