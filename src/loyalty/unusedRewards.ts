import { list, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { getStatus } from '@/platform/http';
import { doLoginSuccess, doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '@/session/actions';
import { getRegisteredProfile } from '@/session/slices/profile';
import type { UserState } from '@/session/userState';
import type { Operation } from '@/store/actions';
import { createAction, createReducer, on } from '@/store/slice';

import { createRedemption, fetchUserDetails } from './requests';
import type { LoyaltyHistoryItem, LoyaltyRedemptionOption, LoyaltyUserDetails } from './requests';

/**
 * The promo codes that points were spent on in a checkout, until an order is paid with them: whatever fails after the
 * redemption, the code is still there, and the same reward isn't paid for twice.
 */
const unusedRewardShape = record({ optionId: number, code: text });
type UnusedReward = ValueOf<typeof unusedRewardShape>;

declare module '@/session/userState' {
  interface UserState {
    unusedRewards: UnusedReward[];
  }
}

const doKeepReward = createAction<UnusedReward>('LOYALTY/KEEP_REWARD');
/** An order was paid with this promo code. */
export const doUseReward = createAction<string | undefined>('LOYALTY/USE_REWARD');

export const unusedRewardsReducer = createReducer<UnusedReward[]>(
  [],
  [
    on(doKeepReward, (rewards, reward) => [...rewards, reward]),
    on(doUseReward, (rewards, usedCode) => rewards.filter(({ code }) => code !== usedCode)),
    on([doPostGuestUserSuccess, doLoginSuccess, doPostRegisteredUserSuccess], () => []),
  ],
);

export const transformUnusedRewards = list(unusedRewardShape);

/** The one that was redeemed last. */
export const getUnusedRewardCode = (user: UserState) => user.unusedRewards.at(-1)?.code ?? '';

/** The answer got lost, but not the points: the code then stands in the member's history. */
async function findLostCode(option: LoyaltyRedemptionOption, { history_items: known }: LoyaltyUserDetails) {
  const { history_items: entries } = await fetchUserDetails();
  const isNew = ({ status }: LoyaltyHistoryItem) => !known.some(entry => entry.status === status);
  return entries.find(entry => entry.action === option.name && entry.points < 0 && isNew(entry))?.status;
}

async function redeem(option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Promise<string> {
  try {
    return (await createRedemption(option)).reward_text;
  } catch (error) {
    const code = getStatus(error) === 0 ? await findLostCode(option, member) : undefined;
    if (code) return code;
    throw error;
  }
}

/** Returns the promo code of a reward. Points are spent only when there is none from before. */
export const doRedeemReward =
  (option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Operation<string> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const unused = user.unusedRewards.find(({ optionId }) => optionId === option.id);
    if (unused) return unused.code;

    const code = await redeem(option, member);
    const isSameMember = getRegisteredProfile(getState().user)?.id === getRegisteredProfile(user)?.id;
    if (isSameMember) dispatch(doKeepReward({ optionId: option.id, code }));
    return code;
  };
