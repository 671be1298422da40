import type { Answers } from '@/testing/openApp';
import { createDeferred } from '@/testing/promises';
import type { Answer, Request } from '@/testing/stubPlatform';

import { useCheckoutStore } from '../store/useCheckoutStore';

export const PATCH = 'PATCH /checkout/v1/orders/*';
export const checkout = () => useCheckoutStore.getState();

/** The platform doesn't answer the next request of that kind until it is let go on. */
export function hold(answers: Answers, call: string) {
  const answer = answers[call] as (request: Request) => Answer;
  const { promise, resolve: letGo } = createDeferred();
  answers[call] = async request => {
    answers[call] = answer;
    await promise;
    return answer(request);
  };
  return letGo;
}

export async function place(userId: number) {
  const outcomes: string[] = [];
  const note = (outcome: string) => () => void outcomes.push(outcome);
  const handlers = { onSuccess: note('placed'), onError: note('failed') };
  await checkout().placeOrder({ userId, ...handlers, onWebViewRedirect: note('redirected') });
  return { outcomes, handlers };
}
