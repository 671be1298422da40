import type { QueryKey } from '@tanstack/react-query';

import { querifyApiCall, queryClient } from '@/api/queryClient';
import type { UserState } from '@/session/userState';
import type { RootState } from '@/store/rootState';

type GetState = () => RootState;

type Options<Data> = {
  name: string;
  /** Whose record is the current one. */
  getId: (user: UserState) => string;
  fetch: (id: string) => Promise<Data>;
};

type Change<Data> = {
  send: (id: string) => Promise<Data>;
  /** Whether the record shows the change: one whose answer was lost may have been carried out. */
  isDone: (data: Data) => boolean;
  /** With a key, equal changes that run at once are one, and a failed one is sent up to three times. */
  queryKey?: QueryKey;
};

/** Within this time nobody else is expected to have changed a record that was just answered. */
const FRESH = 5000;

/**
 * What the platform keeps for a shopper and answers whole to every request: the bag, the wishlist. All requests for
 * it go through here, so that no answer can undo a later one, and none reaches another shopper.
 */
export function createPlatformRecord<Data>({ name, getId, fetch }: Options<Data>) {
  let lastTurn: Promise<unknown> = Promise.resolve();
  let changes = 0;

  const getCurrentId = (getState: GetState) => getId(getState().user);
  /** Another key means that an answer asked for under the old one is out of date. */
  const getKey = (getState: GetState) => [name, getCurrentId(getState), changes];

  /** Changes go out one after another: each answer then shows all changes before it. */
  function inTurn<Result>(run: () => Promise<Result>): Promise<Result> {
    const result = lastTurn.then(run);
    const end = () => {
      changes += 1;
    };
    lastTurn = result.then(end, end);
    return result;
  }

  /** The record of whoever is the shopper when the answer comes. */
  async function read(getState: GetState, staleTime = 0): Promise<Data> {
    const queryKey = getKey(getState);
    const id = getCurrentId(getState);
    const [answer] = await Promise.allSettled([
      querifyApiCall({ queryKey, queryFn: () => fetch(id), staleTime }),
    ]);
    if (String(queryKey) !== String(getKey(getState))) return read(getState);
    if (answer.status === 'rejected') throw answer.reason;
    return answer.value;
  }

  /** Answers with the record as it is for the current shopper, whoever that was at the start. */
  async function change(getState: GetState, { queryKey, send, isDone }: Change<Data>): Promise<Data> {
    const idAtStart = getCurrentId(getState);
    const findDone = async () => {
      const data = await fetch(getCurrentId(getState));
      return isDone(data) ? data : undefined;
    };
    let wasSent = false;
    const attempt = () =>
      inTurn(async () => {
        const done = wasSent && (await findDone());
        wasSent = true;
        return done || send(getCurrentId(getState));
      });

    let data: Data | undefined;
    try {
      data = await (queryKey ? querifyApiCall({ queryKey, queryFn: attempt }) : attempt());
    } catch (error) {
      data = await inTurn(findDone).catch(() => undefined);
      if (!data) throw error;
    }
    if (idAtStart !== getCurrentId(getState)) return read(getState);
    queryClient.setQueryData(getKey(getState), data);
    return data;
  }

  /** For a change that counts from what is there: another device may have been at work since the last answer. */
  const readFresh = (getState: GetState) => read(getState, FRESH);

  return { read, readFresh, change };
}
