import type { QueryKey } from '@tanstack/react-query';

import { querifyApiCall } from '@/api/queryClient';
import { getGuestProfile } from '@/session/slices/profile';
import type { UserState } from '@/session/userState';
import type { RootState } from '@/store/rootState';

type GetState = () => RootState;

type Options<Data> = {
  name: string;
  /** Which record is the current shopper's. */
  getId: (user: UserState) => string;
  fetch: (id: string) => Promise<Data>;
};

export type Change<Data> = {
  send: (id: string) => Promise<Data>;
  /** Whether the record shows the change: a request whose answer is lost may have been carried out. */
  isDone: (data: Data) => boolean;
  /** With a key, equal changes that run at once are one, and a failed one is sent up to three times. */
  queryKey?: QueryKey;
};

/**
 * What the platform keeps for a shopper and answers whole to every request: the bag, the wishlist. Every request for
 * it goes through here. This is where races are handled: no answer undoes a later one or reaches another shopper.
 */
export function createRemoteResource<Data>({ name, getId, fetch }: Options<Data>) {
  const running = new Set<Promise<unknown>>();
  let beginningsAndEnds = 0;

  const getCurrentId = (getState: GetState) => getId(getState().user);
  /** An answer to what was asked under another version is out of date. */
  const getVersion = (getState: GetState) => `${getCurrentId(getState)}/${beginningsAndEnds}`;

  /**
   * The record of whoever is the shopper when the answer comes. A change that counts from what is there reads it
   * first: another device may have been at work.
   */
  async function read(getState: GetState): Promise<Data> {
    const id = getCurrentId(getState);
    const version = getVersion(getState);
    const [answer] = await Promise.allSettled([
      querifyApiCall({ queryKey: [name, version], queryFn: () => fetch(id) }),
    ]);
    if (version !== getVersion(getState)) return read(getState);
    if (answer.status === 'rejected') throw answer.reason;
    return answer.value;
  }

  /** Runs a request that may change the record. What it answers may lack what others change at the same time. */
  async function runChange(getState: GetState, request: (id: string) => Promise<Data>): Promise<Data> {
    beginningsAndEnds += 1;
    const version = getVersion(getState);
    const answer = request(getCurrentId(getState));
    running.add(answer);
    try {
      const data = await answer;
      if (version === getVersion(getState)) return data;
    } finally {
      running.delete(answer);
      beginningsAndEnds += 1;
    }
    return read(getState);
  }

  /** Returns the record of whoever is the shopper by then. */
  async function change(getState: GetState, wanted: Change<Data>): Promise<Data> {
    const { send, isDone, queryKey } = wanted;
    const guest = getGuestProfile(getState().user);
    let wasSent = false;
    const attempt = () =>
      runChange(getState, async id => {
        const data = wasSent ? await fetch(id) : undefined;
        if (data && isDone(data)) return data;
        wasSent = true;
        return send(id);
      });
    try {
      return await (queryKey ? querifyApiCall({ queryKey, queryFn: attempt }) : attempt());
    } catch (error) {
      const data = await fetch(getCurrentId(getState)).catch(() => undefined);
      const nextGuest = getGuestProfile(getState().user);
      // The platform had forgotten the guest, which one of these requests has found out.
      if (guest && nextGuest && nextGuest.id !== guest.id) return change(getState, wanted);
      if (data && isDone(data)) return read(getState);
      throw error;
    }
  }

  const waitForChanges = () => Promise.allSettled(running);

  return { getId, fetch, read, change, waitForChanges };
}

export type RemoteResource<Data> = ReturnType<typeof createRemoteResource<Data>>;
