import type { QueryKey } from '@tanstack/react-query';

import { isGone, isOutcomeUnknown } from '@/api/errors/failureKinds';
import { querifyApiCall, queryClient } from '@/api/queryClient';
import { endWithLogin, LoginEndedError } from '@/session/signedInMember';
import type { UserState } from '@/session/userState';
import type { RootState } from '@/store/rootState';

import { renewShopper } from './renewShopper';

type GetState = () => RootState;

export type Listing = { items: readonly { productName: string }[] };

/** The platform promises the details of products only to who fetches the record. */
const isDetailed = ({ items }: Listing) => items.every(({ productName }) => productName);

type Options<Data> = {
  name: string;
  /** The id of the current shopper's record. */
  getId: (user: UserState) => string;
  fetch: (id: string) => Promise<Data>;
};

export type Change<Data> = {
  send: (id: string) => Promise<Data>;
  /** Whether the record already contains the change. Needed when an answer was lost. */
  isDone: (data: Data) => boolean;
  /** With a key, simultaneous equal changes share one request, which is sent up to three times. */
  queryKey?: QueryKey;
};

/** After any other failure, the same change in the record is another device's. */
const mayBeDoneAfter = (error: unknown) => isOutcomeUnknown(error) || isGone(error);

/**
 * A record that the platform stores for a shopper and returns completely with every answer: the bag or the wishlist.
 * All requests for it go through here, which prevents races: an answer can neither overwrite a newer one nor reach
 * another shopper.
 */
export function createRemoteResource<Data extends Listing>({ name, getId, fetch }: Options<Data>) {
  const running = new Set<Promise<unknown>>();
  let endedChanges = 0;

  const getCurrentId = (getState: GetState) => getId(getState().user);
  /** Answers to requests of an earlier version are outdated. */
  const getVersion = (getState: GetState, changes = endedChanges) => `${getCurrentId(getState)}/${changes}`;

  /** If the platform no longer knows the record, the shopper may have got another one by the time this fails. */
  async function fetchOrRenew(getState: GetState): Promise<Data> {
    const id = getCurrentId(getState);
    try {
      return await fetch(id);
    } catch (error) {
      if (isGone(error) && id === getCurrentId(getState)) await renewShopper().catch(() => undefined);
      throw error;
    }
  }

  /** Fetches the record of the current shopper, also if that changes during the request. */
  async function read(getState: GetState, staleTime?: number): Promise<Data> {
    const version = getVersion(getState);
    const [answer] = await Promise.allSettled([
      querifyApiCall({ queryKey: [name, version], queryFn: () => fetchOrRenew(getState), staleTime }),
    ]);
    if (version !== getVersion(getState)) return read(getState, staleTime);
    if (answer.status === 'rejected') throw answer.reason;
    return answer.value;
  }

  /** What relative changes start from: another device may have changed the record, but hardly in the last 5 s. */
  const readLatest = (getState: GetState) => read(getState, 5000);

  /** Runs a request that may change the record. Its answer may lack other changes that run at the same time. */
  async function runChange(getState: GetState, request: (id: string) => Promise<Data>): Promise<Data> {
    const version = getVersion(getState);
    const answer = request(getCurrentId(getState));
    running.add(answer);
    try {
      const data = await answer;
      if (version === getVersion(getState) && isDetailed(data))
        queryClient.setQueryData([name, getVersion(getState, endedChanges + 1)], data);
    } finally {
      running.delete(answer);
      endedChanges += 1;
    }
    return readLatest(getState);
  }

  async function carryOut(getState: GetState, wanted: Change<Data>, hasEnded: () => boolean): Promise<Data> {
    const { send, isDone, queryKey } = wanted;
    const firstId = getCurrentId(getState);
    let mayBeDone = false;
    const attempt = () =>
      runChange(getState, async id => {
        const data = mayBeDone ? await fetch(id) : undefined;
        if (data && isDone(data)) return data;
        try {
          const answer = await send(id);
          mayBeDone = true;
          return answer;
        } catch (error) {
          mayBeDone ||= mayBeDoneAfter(error);
          throw error;
        }
      });
    try {
      return await (queryKey ? querifyApiCall({ queryKey, queryFn: attempt }) : attempt());
    } catch (error) {
      if (hasEnded()) throw error;
      const data = await fetchOrRenew(getState).catch(() => undefined);
      // The platform no longer knew the guest or the record, and there is a new one by now.
      if (!isOutcomeUnknown(error) && getCurrentId(getState) !== firstId)
        return carryOut(getState, wanted, hasEnded);
      // An equal change may have been sent for both.
      mayBeDone ||= mayBeDoneAfter(error);
      if (mayBeDone && data && isDone(data)) return read(getState);
      throw error;
    }
  }

  /** Returns the record of the shopper who is current at the end. A member's change ends with the login. */
  async function change(getState: GetState, wanted: Change<Data>): Promise<Data> {
    try {
      return await endWithLogin(hasEnded => carryOut(getState, wanted, hasEnded));
    } catch (error) {
      if (error instanceof LoginEndedError) {
        // Nothing of the next shopper waits for these requests, or shares them.
        running.clear();
        if (wanted.queryKey) queryClient.removeQueries({ queryKey: wanted.queryKey, exact: true });
      }
      throw error;
    }
  }

  const waitForChanges = () => Promise.allSettled(running);

  return { fetch, read, readLatest, change, waitForChanges };
}

export type RemoteResource<Data extends Listing> = ReturnType<typeof createRemoteResource<Data>>;
