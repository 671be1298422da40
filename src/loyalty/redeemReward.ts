import { isOutcomeUnknown } from '@/api/errors/failureKinds';
import { list, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { getRegisteredProfile } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';
import { createAction, createReducer, on } from '@/store/slice';
import { pause } from '@/utils/pause';

import { createRedemption, fetchUserDetails, getRewardCode } from './requests';
import type { LoyaltyRedemptionOption, LoyaltyUserDetails } from './requests';

/**
 * A redemption without an answer so far. Its points may have been spent, with the promo code only in the member's
 * history. It is kept over restarts, so that the next attempt looks there first.
 */
const openRedemptionShape = record({
  memberId: number,
  optionId: number,
  /** The codes that the member had for this reward before. A newer one comes from the redemption. */
  olderCodes: list(text),
});
type OpenRedemption = ValueOf<typeof openRedemptionShape>;
type Redemption = Omit<OpenRedemption, 'olderCodes'>;

declare module '@/session/userState' {
  interface UserState {
    openRedemptions: OpenRedemption[];
  }
}

const doBeginRedemption = createAction<OpenRedemption>('LOYALTY/BEGIN_REDEMPTION');
const doEndRedemption = createAction<Redemption>('LOYALTY/END_REDEMPTION');

/** An order was paid with this promo code. */
export const doUseReward = createAction<string | undefined>('LOYALTY/USE_REWARD');

const isSame = (a: Redemption, b: Redemption) => a.memberId === b.memberId && a.optionId === b.optionId;

export const openRedemptionsReducer = createReducer<OpenRedemption[]>(
  [],
  [
    on(doBeginRedemption, (open, redemption) => [...open, redemption]),
    on(doEndRedemption, (open, ended) => open.filter(redemption => !isSame(redemption, ended))),
    // Whoever has found the code in the history may have used it before the next attempt looks there.
    on(doUseReward, (open, usedCode) =>
      usedCode ? open.map(each => ({ ...each, olderCodes: [...each.olderCodes, usedCode] })) : open,
    ),
  ],
);

export const transformOpenRedemptions = list(openRedemptionShape);

/** The codes that were handed out since the app started. The record on the screen may be older. */
const givenCodes = new Set<string>();

/** The promo codes that the member has bought with this reward, the latest first. */
const getCodes = ({ history_items: entries }: LoyaltyUserDetails, { name }: LoyaltyRedemptionOption) =>
  entries
    .filter(entry => entry.action === name && getRewardCode(entry))
    .sort((a, b) => b.created_at.localeCompare(a.created_at))
    .map(getRewardCode);

/** The history is read this often, with a pause in ms, since the platform may still be working on a redemption. */
const LOOKS = 3;
const PAUSE = 2000;

const getMemberId = () => getRegisteredProfile(getStoreState().user)?.id ?? 0;

async function redeem(
  redemption: Redemption,
  option: LoyaltyRedemptionOption,
  member: LoyaltyUserDetails,
): Promise<string> {
  const { dispatch, getState } = getStore();
  const end = () => dispatch(doEndRedemption(redemption));

  /** Finds the code of a redemption without an answer. "" means that no points were spent. */
  const findLostCode = async ({ olderCodes }: OpenRedemption) => {
    let code: string | undefined;
    for (let look = 1; !code && look <= LOOKS; look += 1) {
      if (look > 1) await pause(PAUSE);
      const current = await fetchUserDetails();
      if (getMemberId() !== redemption.memberId) throw new Error('These are the points of another member');
      code = getCodes(current, option).find(each => !olderCodes.includes(each));
    }
    end();
    return code ?? '';
  };

  const buy = async () => {
    const open = { ...redemption, olderCodes: [...getCodes(member, option), ...givenCodes] };
    dispatch(doBeginRedemption(open));
    let code = '';
    let failure: unknown;
    try {
      code = (await createRedemption(option)).reward_text;
    } catch (error) {
      failure = error;
    }
    if (code || (failure && !isOutcomeUnknown(failure))) end();
    else code = await findLostCode(open);
    if (!code && failure) throw failure;
    return code;
  };

  const earlier = getState().user.openRedemptions.find(open => isSame(open, redemption));
  const code = (earlier && (await findLostCode(earlier))) || (await buy());
  givenCodes.add(code);
  return code;
}

/** By member and reward. */
const running = new Map<string, Promise<string>>();

/**
 * Spends points on a reward and returns its promo code, "" when the platform has none. `member` is the record that the
 * shopper sees. While a redemption is running, another one of the same reward gets its code.
 */
export function redeemReward(option: LoyaltyRedemptionOption, member: LoyaltyUserDetails): Promise<string> {
  const redemption = { memberId: getMemberId(), optionId: option.id };
  const key = JSON.stringify(redemption);
  const code = running.get(key) ?? redeem(redemption, option, member).finally(() => running.delete(key));
  running.set(key, code);
  return code;
}
