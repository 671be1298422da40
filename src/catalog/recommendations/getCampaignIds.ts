import type { DYResponse } from '@/analytics/personalisation/types';

/** What a tap on a recommended product reports; nothing unless the campaign names both. */
export function getCampaignIds(screenContent: DYResponse | undefined, productId: number) {
  const choice = screenContent?.choices?.[0];
  const slots = choice?.variations?.[0]?.payload.data.slots;
  const slotId = slots?.find(({ sku }) => sku === String(productId))?.slotId;
  return choice?.decisionId && slotId ? { decisionId: choice.decisionId, slotId } : undefined;
}
