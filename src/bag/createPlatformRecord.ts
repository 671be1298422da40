import type { QueryKey } from '@tanstack/react-query';

import { querifyApiCall } from '@/api/queryClient';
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
 * it goes through here, so that no answer undoes a later one or reaches another shopper.
 */
export function createPlatformRecord<Data>({ name, getId, fetch }: Options<Data>) {
  let lastTurn: Promise<unknown> = Promise.resolve();
  let numberOfChanges = 0;

  const getCurrentId = (getState: GetState) => getId(getState().user);
  /** What was asked for under another version is out of date when it comes. */
  const getVersion = (getState: GetState) => `${getCurrentId(getState)}/${numberOfChanges}`;

  /** Changes go out one after another: each answer then shows all changes before it. */
  function inTurn<Result>(run: () => Promise<Result>): Promise<Result> {
    const result = lastTurn.then(run);
    const end = () => {
      numberOfChanges += 1;
    };
    lastTurn = result.then(end, end);
    return result;
  }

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

  /** Answers with the record of whoever is the shopper by then. */
  async function change(getState: GetState, { send, isDone, queryKey }: Change<Data>): Promise<Data> {
    const idAtStart = getCurrentId(getState);
    const findDone = async () => {
      const data = await fetch(getCurrentId(getState));
      return isDone(data) ? data : undefined;
    };
    let wasSent = false;
    const attempt = () =>
      inTurn(async () => {
        const done = wasSent ? await findDone() : undefined;
        wasSent = true;
        return done ?? send(getCurrentId(getState));
      });

    let data: Data | undefined;
    try {
      data = await (queryKey ? querifyApiCall({ queryKey, queryFn: attempt }) : attempt());
    } catch (error) {
      data = await inTurn(findDone).catch(() => undefined);
      if (!data) throw error;
    }
    return idAtStart === getCurrentId(getState) ? data : read(getState);
  }

  return { fetch, read, change };
}

export type PlatformRecord<Data> = ReturnType<typeof createPlatformRecord<Data>>;
