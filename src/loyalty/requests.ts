import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';

const { loyalty } = constants.url_paths;

/** An entry of the points history. When points were spent, `status` is the promo code that they bought. */
const historyItemShape = record({
  action: text,
  points: number,
  status: orElse(text, ''),
  created_at: text,
});
export type LoyaltyHistoryItem = ValueOf<typeof historyItemShape>;

/** The promo code of a redemption, "" for points that were earned. */
export const getRewardCode = ({ points, status }: LoyaltyHistoryItem) =>
  points < 0 && status !== 'Approved' ? status : '';

/** The member's account in the programme. Days and months count from 1; day 0 means that no birthday is known. */
const userDetailsShape = record({
  first_name: orElse(text, ''),
  last_name: orElse(text, ''),
  vip_tier_name: orElse(text, ''),
  points_balance: maybe(number),
  birth_day: maybe(number),
  birthday_month: maybe(number),
  opted_in_at: orElse(text, ''),
  history_items: list(historyItemShape),
});
export type LoyaltyUserDetails = ValueOf<typeof userDetailsShape>;

/** A reward that `amount` points buy. */
const redemptionOptionShape = record({
  id: number,
  name: text,
  amount: number,
  cost_text: orElse(text, ''),
  description: orElse(text, ''),
});
export type LoyaltyRedemptionOption = ValueOf<typeof redemptionOptionShape>;

/** A way to earn points. */
export const campaignShape = record({
  type: text,
  title: text,
  reward_text: text,
  details: orElse(text, ''),
  cta_text: maybe(text),
  /** The action that a "CustomActionCampaign" rewards. */
  action_name: maybe(text),
  display_order: orElse(number, 0),
  extra_copy1: maybe(text),
  status: maybe(record({ customer_times_completed: number })),
});
export type LoyaltyCampaign = ValueOf<typeof campaignShape>;

export const fetchUserDetails = () =>
  request({
    name: 'loyalty_fetchUserDetails',
    path: loyalty.userDetails,
    query: { with_history: true },
    answer: userDetailsShape,
  });

export const fetchRedemptionOptions = () =>
  request({
    name: 'loyalty_fetchRedemptionOptions',
    path: loyalty.redemptionOptions,
    answer: list(redemptionOptionShape),
  });

/** For members the answer includes how often they have completed each campaign. */
export const fetchCampaigns = (isLoggedIn: boolean) =>
  request({
    name: 'loyalty_fetchCampaigns',
    path: loyalty.campaigns,
    query: isLoggedIn ? { withUserEmail: true, with_status: true } : undefined,
    answer: list(campaignShape),
  });

export const recordAction = (actionName: string) =>
  request({
    name: 'loyalty_recordAction',
    method: 'POST',
    path: loyalty.actions,
    body: { type: 'CustomAction', action_name: actionName },
  });

/** Spends points on a promo code, which is the answer's `reward_text`. */
export const createRedemption = ({ id, amount }: LoyaltyRedemptionOption) =>
  request({
    name: 'loyalty_createRedemption',
    method: 'POST',
    path: loyalty.redeem,
    body: { redemption_option_id: id, points_to_redeem: amount },
    answer: record({ reward_text: orElse(text, '') }),
  });

export const recordBirthday = (date: Date) =>
  request({
    name: 'loyalty_recordBirthday',
    method: 'POST',
    path: loyalty.birthday,
    body: { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() },
  });

type Feedback = { feedback: string; rating: number; email: string };

export const submitLoyaltyFeedbackForm = (feedback: Feedback) =>
  request({
    name: 'loyalty_submitFeedbackForm',
    method: 'POST',
    path: loyalty.feedbackForm,
    body: { formData: { ...feedback, origin: 'app' } },
  });
