import { isRefused } from '@/api/errors/failureKinds';

import { createRedemption, fetchUserDetails, getRewardCode } from './requests';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from './requests';

/** The codes that the shopper has seen since the app started. */
const givenCodes = new Set<string>();

/** When the answer to a redemption got lost, its code is only in the member's history. */
async function findLostCode({ name }: LoyaltyRedemptionOption, { history_items: known }: LoyaltyUserDetails) {
  const { history_items: entries } = await fetchUserDetails();
  const seenCodes = known.map(getRewardCode);
  return entries
    .filter(({ action }) => action === name)
    .map(getRewardCode)
    .find(code => code && !givenCodes.has(code) && !seenCodes.includes(code));
}

async function buyCode(option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Promise<string> {
  // An earlier try may have spent the points, and only its answer got lost.
  const lostCode = await findLostCode(option, member);
  if (lostCode) return lostCode;

  let failure: unknown;
  try {
    const { reward_text: code } = await createRedemption(option);
    if (code) return code;
  } catch (error) {
    if (isRefused(error)) throw error;
    failure = error;
  }
  const code = await findLostCode(option, member);
  if (!code && failure) throw failure;
  return code ?? '';
}

/**
 * Spends points on a reward and returns its promo code, "" when the platform has none. `member` is the record that the
 * shopper sees.
 */
export async function redeemReward(option: LoyaltyRedemptionOption, member: LoyaltyUserDetails) {
  const code = await buyCode(option, member);
  givenCodes.add(code);
  return code;
}
