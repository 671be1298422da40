import { sendCall } from './client';
import type { Call } from './client';
import { getToken } from './tokens/provider';

/**
 * Sends a request to the platform with the current shopper's token. It rejects if the answer doesn't have the given
 * shape, and also for an error body under a success status.
 *
 *     export const fetchBagDetails = (bagId: string) =>
 *       request({ name: 'fetchBagDetails', path: bags.fetchBagDetails(bagId), answer: bagShape });
 */
export async function request<Answer = void>(call: Call<Answer>): Promise<Answer> {
  const { accessToken } = await getToken();
  return sendCall(call, accessToken);
}

/** What sends a call: `request`, or something that does it for another shopper than the current one. */
export type Send = typeof request;
