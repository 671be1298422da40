import { request } from '@/api/request';

import { ORDER_TAGS_PATH } from '../../../config/localPlatform';

/** Ties an order to what the shopper was seen doing. */
export const postOrderTags = (orderId: number, tags: string[]) =>
  request({ name: 'postOrderTags', method: 'POST', path: ORDER_TAGS_PATH, body: { orderId, tags } });
