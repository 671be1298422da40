import { sendCall } from './client';
import type { Call } from './client';
import { getToken } from './tokens/provider';

/**
 * Asks the platform in the name of the current shopper. The answer has the shape that the call names; any other
 * answer is a failure, and so is an error body under a success status.
 *
 *     export const fetchBagDetails = (bagId: string) =>
 *       request({ name: 'fetchBagDetails', path: bags.fetchBagDetails(bagId), answer: bagShape });
 */
export async function request<Answer = void>(call: Call<Answer>): Promise<Answer> {
  const { accessToken } = await getToken();
  return sendCall(call, accessToken);
}
