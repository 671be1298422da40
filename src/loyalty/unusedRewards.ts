import { flag, list, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { doLoginSuccess, doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '@/session/actions';
import { rememberMember } from '@/session/signedInMember';
import type { UserState } from '@/session/userState';
import type { Operation } from '@/store/actions';
import { createAction, createReducer, on } from '@/store/slice';

import { doUseReward, redeemReward } from './redeemReward';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from './requests';

/**
 * Promo codes that were bought with points in a checkout, until an order has been paid with them. If something fails
 * after the redemption, the code can still be used, and no points are spent on the same reward twice.
 */
const unusedRewardShape = record({
  optionId: number,
  code: text,
  /** By the platform: the order was too small, say, or the code was used on another device. */
  isRefused: orElse(flag, false),
});
type UnusedReward = ValueOf<typeof unusedRewardShape>;

declare module '@/session/userState' {
  interface UserState {
    unusedRewards: UnusedReward[];
  }
}

const doOfferReward = createAction<UnusedReward>('LOYALTY/OFFER_REWARD');
/** The platform has refused this promo code. */
export const doRefuseReward = createAction<string>('LOYALTY/REFUSE_REWARD');
/** The shopper has removed the offered code from its field. If it was refused, the next one is bought anew. */
export const doDeclineReward = createAction('LOYALTY/DECLINE_REWARD');

export const unusedRewardsReducer = createReducer<UnusedReward[]>(
  [],
  [
    on(doOfferReward, (rewards, reward) => [...rewards.filter(({ code }) => code !== reward.code), reward]),
    on(doRefuseReward, (rewards, refusedCode) =>
      rewards.map(reward => (reward.code === refusedCode ? { ...reward, isRefused: true } : reward)),
    ),
    on(doDeclineReward, rewards => (rewards.at(-1)?.isRefused ? rewards.slice(0, -1) : rewards)),
    on(doUseReward, (rewards, usedCode) => rewards.filter(({ code }) => code !== usedCode)),
    on([doPostGuestUserSuccess, doLoginSuccess, doPostRegisteredUserSuccess], () => []),
  ],
);

export const transformUnusedRewards = list(unusedRewardShape);

/** The code that is offered for the next order. */
export const getUnusedRewardCode = (user: UserState) => user.unusedRewards.at(-1)?.code ?? '';

/** Returns the promo code of a reward. Points are spent only if there is no unused code for it. */
export const doRedeemReward =
  (option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Operation<string> =>
  async (dispatch, getState) => {
    const isSameMember = rememberMember();
    const unused = getState().user.unusedRewards.find(({ optionId }) => optionId === option.id);
    const code = unused?.code ?? (await redeemReward(option, member));
    if (!code) throw new Error(`No code for the reward ${option.name}`);
    if (isSameMember()) dispatch(doOfferReward(unused ?? { optionId: option.id, code, isRefused: false }));
    return code;
  };
