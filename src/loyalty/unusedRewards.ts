import { list, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { doLoginSuccess, doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '@/session/actions';
import { getRegisteredProfile } from '@/session/slices/profile';
import type { UserState } from '@/session/userState';
import type { Operation } from '@/store/actions';
import { createAction, createReducer, on } from '@/store/slice';

import { redeemReward } from './redeemReward';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from './requests';

/**
 * Promo codes that were bought with points in a checkout, until an order has been paid with them. If something fails
 * after the redemption, the code can still be used, and no points are spent on the same reward twice.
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

/** The code that was bought last. */
export const getUnusedRewardCode = (user: UserState) => user.unusedRewards.at(-1)?.code ?? '';

/** Returns the promo code of a reward. Points are spent only if there is no unused code for it. */
export const doRedeemReward =
  (option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Operation<string> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const unused = user.unusedRewards.find(({ optionId }) => optionId === option.id);
    if (unused) return unused.code;

    const code = await redeemReward(option, member);
    if (!code) throw new Error(`No code for the reward ${option.name}`);
    const isSameMember = getRegisteredProfile(getState().user)?.id === getRegisteredProfile(user)?.id;
    if (isSameMember) dispatch(doKeepReward({ optionId: option.id, code }));
    return code;
  };
