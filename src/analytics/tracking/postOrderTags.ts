import { oAuthInterceptor } from '@/api/tokens/oAuthInterceptor';

import { ORDER_TAGS_PATH } from '../../../config/localPlatform';
import { platformHttpClient } from './platformHttpClient';

let isSigned = false;

/**
 * Ties an order to what the shopper was seen doing. From the first call on, the client signs all its requests
 * with the shopper's token.
 */
export function postOrderTags(orderId: number, tags: string[]): Promise<unknown> {
  if (!isSigned) platformHttpClient.interceptors.request.use(oAuthInterceptor());
  isSigned = true;
  return platformHttpClient.post(ORDER_TAGS_PATH, { orderId, tags });
}
