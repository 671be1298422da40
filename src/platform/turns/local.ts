import type { Turns } from './types';

const lastTurns = new Map<string, Promise<unknown>>();
const users = new Map<string, number>();

const addUser = (name: string, change: 1 | -1) => users.set(name, (users.get(name) ?? 0) + change);

/** Within this run of the app. */
export const localTurns: Turns = {
  inTurn(name, work) {
    const turn = (lastTurns.get(name) ?? Promise.resolve()).then(() => work(() => false));
    lastTurns.set(
      name,
      turn.catch(() => undefined),
    );
    return turn;
  },

  startUse(name) {
    addUser(name, 1);
    return () => void addUser(name, -1);
  },

  isInUse: async name => (users.get(name) ?? 0) > 0,
};
