import { platformAnalytics } from '@/analytics/platformAnalytics';
import { request } from '@/api/request';

import { ORDER_TAGS_PATH } from '../../../config/localPlatform';

const postOrderTags = (orderId: number, tags: string[]) =>
  request({ name: 'postOrderTags', method: 'POST', path: ORDER_TAGS_PATH, body: { orderId, tags } });

/** Ties an order to what the shopper was seen doing before. Nobody waits for it, and it never fails. */
export async function tagOrderWithCorrelationId(orderId: number): Promise<void> {
  const localId = await platformAnalytics.user('localId');
  await postOrderTags(orderId, [`TrackingCorrelationID|${localId}`]).catch(() => undefined);
}
