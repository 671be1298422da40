import { createSelector } from 'reselect';

import { flag, list, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { getRegisteredProfile } from '@/session/slices/profile';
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
  /** Whose points have paid for it. */
  memberId: number,
  optionId: number,
  code: text,
  /** By the platform: the order was too small, say, or the code was used on another device. */
  isRefused: orElse(flag, false),
  /** The shopper has emptied its field after that. It gets another chance when the same reward is redeemed. */
  isRemoved: orElse(flag, false),
});
type UnusedReward = ValueOf<typeof unusedRewardShape>;

declare module '@/session/userState' {
  interface UserState {
    /** Of all members who have redeemed something on this device. */
    unusedRewards: UnusedReward[];
  }
}

const doKeepReward = createAction<UnusedReward>('LOYALTY/KEEP_REWARD');
const doForgetReward = createAction<string>('LOYALTY/FORGET_REWARD');

const without = (rewards: UnusedReward[], code?: string) => rewards.filter(reward => reward.code !== code);

export const unusedRewardsReducer = createReducer<UnusedReward[]>(
  [],
  [
    on(doKeepReward, (rewards, reward) => [...without(rewards, reward.code), reward]),
    on([doForgetReward, doUseReward], without),
  ],
);

export const transformUnusedRewards = list(unusedRewardShape);

/** Those of the member who is signed in, the latest last. */
export const getOwnRewards = createSelector(
  [(user: UserState) => getRegisteredProfile(user)?.id, (user: UserState) => user.unusedRewards],
  (id, rewards) => rewards.filter(({ memberId }) => memberId === id),
);

const getOfferedReward = (user: UserState) => getOwnRewards(user).findLast(({ isRemoved }) => !isRemoved);

/** The code that is offered for the next order. */
export const getUnusedRewardCode = (user: UserState) => getOfferedReward(user)?.code ?? '';

/** The platform has accepted or refused this promo code. */
export const doJudgeReward =
  (judgedCode: string, isRefused: boolean): Operation =>
  async (dispatch, getState) => {
    const reward = getOwnRewards(getState().user).find(({ code }) => code === judgedCode);
    if (!reward) return;
    const isLastChance = isRefused && reward.isRemoved;
    dispatch(
      isLastChance ? doForgetReward(judgedCode) : doKeepReward({ ...reward, isRefused, isRemoved: false }),
    );
  };

/** The shopper has removed the offered code from its field. */
export const doDeclineReward = (): Operation => async (dispatch, getState) => {
  const reward = getOfferedReward(getState().user);
  if (reward?.isRefused) dispatch(doKeepReward({ ...reward, isRemoved: true }));
};

/** Returns the promo code of a reward. Points are spent only if there is no unused code for it. */
export const doRedeemReward =
  (option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Operation<string> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const unused = getOwnRewards(user).find(({ optionId }) => optionId === option.id);
    const code = unused?.code ?? (await redeemReward(option, member));
    if (!code) throw new Error(`No code for the reward ${option.name}`);
    const memberId = getRegisteredProfile(user)!.id;
    const bought = { memberId, optionId: option.id, code, isRefused: false, isRemoved: false };
    dispatch(doKeepReward(unused ?? bought));
    return code;
  };
