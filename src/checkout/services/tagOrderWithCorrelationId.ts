import { platformAnalytics } from '@/analytics/platformAnalytics';
import { request } from '@/api/request';

import { ORDER_TAGS_PATH } from '../../../config/localPlatform';

const postOrderTags = (orderId: number, tags: string[]) =>
  request({ name: 'postOrderTags', method: 'POST', path: ORDER_TAGS_PATH, body: { orderId, tags } });

/** Links an order to the tracked events of this installation. Runs in the background; failures are ignored. */
export async function tagOrderWithCorrelationId(orderId: number): Promise<void> {
  const localId = await platformAnalytics.user('localId');
  await postOrderTags(orderId, [`TrackingCorrelationID|${localId}`]).catch(() => undefined);
}
