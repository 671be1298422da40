import { badRequest } from '../errors.ts';
import { isRecord } from '../input.ts';
import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';

/** Who wants to be told what, such as that a size is back in stock. */
export const registerSubscriptions = (router: Router, context: SandboxContext): void => {
  router.put('/marketing/v1/subscriptions', ({ body }) => {
    const { topics } = body;
    if (!Array.isArray(topics) || topics.length === 0 || !topics.every(isRecord)) {
      throw badRequest('"topics" must be a list of records.');
    }
    const subscription = { ...body, createdDate: context.now().toISOString() };
    return context.store
      .collection('subscriptions')
      .put(context.store.nextId('subscription', 1), subscription);
  });
};
