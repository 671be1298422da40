import { isRefused } from '@/api/errors/failureKinds';
import { getRegisteredProfile } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import { createRedemption, fetchUserDetails, getRewardCode } from './requests';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from './requests';

/** The codes that were handed out since the app started. */
const givenCodes = new Set<string>();

/**
 * The codes that existed before a redemption that has not returned one yet, by member and reward. Any newer code in the
 * member's history must come from that redemption.
 */
const olderCodes = new Map<string, string[]>();

const getMemberId = () => getRegisteredProfile(getStoreState().user)?.id;

async function buyCode(option: LoyaltyRedemptionOption, oldCodes: string[]): Promise<string> {
  const memberId = getMemberId();
  /** Finds the code of a redemption whose answer was lost: it is only in the member's history. */
  const findLostCode = async () => {
    const { history_items: entries } = await fetchUserDetails();
    if (getMemberId() !== memberId) throw new Error('These are the points of another member');
    return entries
      .filter(({ action }) => action === option.name)
      .map(getRewardCode)
      .find(code => code && !givenCodes.has(code) && !oldCodes.includes(code));
  };

  // An earlier attempt may have spent the points already, with only its answer lost.
  const lostCode = await findLostCode();
  if (lostCode) return lostCode;

  let failure: unknown;
  try {
    const { reward_text: code } = await createRedemption(option);
    if (code) return code;
  } catch (error) {
    if (isRefused(error)) throw error;
    failure = error;
  }
  const code = await findLostCode();
  if (!code && failure) throw failure;
  return code ?? '';
}

/**
 * Spends points on a reward and returns its promo code, "" when the platform has none. `member` is the record that the
 * shopper sees.
 */
export async function redeemReward(option: LoyaltyRedemptionOption, member: LoyaltyUserDetails) {
  const redemption = `${getMemberId()}/${option.id}`;
  const oldCodes = olderCodes.get(redemption) ?? member.history_items.map(getRewardCode);
  olderCodes.set(redemption, oldCodes);
  const code = await buyCode(option, oldCodes);
  olderCodes.delete(redemption);
  givenCodes.add(code);
  return code;
}
