import { platformAnalytics } from '@/analytics/platformAnalytics';
import { postOrderTags } from '@/analytics/tracking/postOrderTags';

/** Ties an order to what the shopper was seen doing before. Nobody waits for it, and it never fails. */
export async function tagOrderWithCorrelationId(orderId: number): Promise<void> {
  const localId = await platformAnalytics.user('localId');
  await postOrderTags(orderId, [`TrackingCorrelationID|${localId}`]).catch(() => undefined);
}
