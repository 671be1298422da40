import { badRequest } from '../errors.ts';
import { randomCode } from '../ids.ts';
import { formatMoney, priceIn } from '../money.ts';
import type { Region, SandboxContext } from '../types.ts';
import { addPromoCode } from './promocodes.ts';

interface HistoryItem {
  action: string;
  points: number;
  /** "Approved", or the promo code that the points became. */
  status: string;
  created_at: string;
}

interface LoyaltyAccount {
  userId: number;
  points: number;
  /** US dollars, all orders together; decides the tier. */
  spent: number;
  optedInAt: string;
  birthday: { day: number; month: number; year: number } | undefined;
  history: HistoryItem[];
}

interface Campaign {
  type: string;
  title: string;
  reward_text: string;
  details: string;
  cta_text: string;
  action_name: string | null;
  extra_copy1: string | null;
  display_order?: number;
}

const campaign = (type: string, title: string, points: string, rest: Partial<Campaign> = {}): Campaign => ({
  type,
  title,
  reward_text: points,
  details: '',
  cta_text: 'CLAIM POINTS',
  action_name: null,
  extra_copy1: null,
  ...rest,
});

const CREATE_ACCOUNT = campaign('CreateAccountCampaign', 'Create an Account', '50', { display_order: 2 });

/** Not in the order of display, as clients have to sort them. */
export const CAMPAIGNS: Campaign[] = [
  CREATE_ACCOUNT,
  campaign('PointsForPurchasesCampaign', 'Orbisk Point for every $1', '1', { cta_text: 'SHOP NOW' }),
  campaign('CustomActionCampaign', 'Push Notification Signup', '100', {
    action_name: 'Push Notification Signup',
    display_order: 7,
  }),
  campaign('AnniversaryCampaign', 'Anniversary Award', '50', { display_order: 3 }),
  campaign('BirthdayCampaign', 'Birthday Award', '100', {
    display_order: 4,
    extra_copy1:
      'If your birthday is within the next 30 days, your reward will be granted in delay, up to 30 days.',
  }),
  campaign('CustomActionCampaign', 'Newsletter Signup', '25', {
    action_name: 'newsletterSignup',
    display_order: 6,
  }),
  campaign('CustomActionCampaign', 'Follow Us On Instagram', '5', {
    action_name: 'instagramFollow',
    display_order: 5,
  }),
];

/** What points buy: money off an order, in US dollars. */
const REWARDS = [1, 2, 3, 4].map(id => ({ id, points: id * 100, value: id * 10, minimum: id * 100 }));

const money = (region: Region, usd: number) => formatMoney(region, priceIn(region, usd));
const rewardName = (region: Region, value: number) => `${money(region, value)} Off`;

export const redemptionOptions = (region: Region) =>
  REWARDS.map(({ id, points, value, minimum }) => ({
    id,
    name: rewardName(region, value),
    amount: points,
    cost_text: `${points} Orbisk Points`,
    description: `Minimum spend ${money(region, minimum)}`,
  }));

const accounts = ({ store }: SandboxContext) => store.collection<LoyaltyAccount>('loyalty');

export const joinLoyalty = (context: SandboxContext, userId: number): void => {
  accounts(context).put(userId, {
    userId,
    points: 0,
    spent: 0,
    optedInAt: context.now().toISOString().slice(0, 10),
    birthday: undefined,
    history: [],
  });
  earnPoints(context, userId, CREATE_ACCOUNT.title, Number(CREATE_ACCOUNT.reward_text));
};

export const loyaltyAccount = (context: SandboxContext, userId: number): LoyaltyAccount => {
  const account = accounts(context).get(userId);
  if (!account) throw badRequest('This account is not in the loyalty programme.');
  return account;
};

export const changeLoyalty = (
  context: SandboxContext,
  userId: number,
  changes: Partial<LoyaltyAccount>,
): void => {
  accounts(context).put(userId, { ...loyaltyAccount(context, userId), ...changes });
};

/** Adds an entry of the history and its points; the newest entry stands first. */
const earnPoints = (
  context: SandboxContext,
  userId: number,
  action: string,
  points: number,
  status = 'Approved',
): void => {
  const account = loyaltyAccount(context, userId);
  const entry = { action, points, status, created_at: context.now().toISOString() };
  changeLoyalty(context, userId, { points: account.points + points, history: [entry, ...account.history] });
};

/** One point for every dollar. */
export const rewardPurchase = (
  context: SandboxContext,
  userId: number,
  action: string,
  dollars: number,
): void => {
  earnPoints(context, userId, action, Math.floor(dollars));
  changeLoyalty(context, userId, { spent: loyaltyAccount(context, userId).spent + dollars });
};

/** An action earns its points once. */
export const completeAction = (context: SandboxContext, userId: number, actionName: string): void => {
  const done = CAMPAIGNS.find(({ action_name }) => action_name !== null && action_name === actionName);
  if (!done) throw badRequest('There is no such action.');
  if (timesCompleted(loyaltyAccount(context, userId), done) > 0) return;
  earnPoints(context, userId, done.title, Number(done.reward_text));
};

export const timesCompleted = ({ history }: LoyaltyAccount, { title }: Campaign): number =>
  history.filter(({ action }) => action === title).length;

/** Turns points into a promo code of this member. */
export const redeemPoints = (
  context: SandboxContext,
  userId: number,
  { rewardId, region }: { rewardId: number; region: Region },
): string => {
  const reward = REWARDS.find(({ id }) => id === rewardId);
  if (!reward) throw badRequest('There is no such reward.');
  const { points, value, minimum } = reward;
  if (loyaltyAccount(context, userId).points < points) throw badRequest('You do not have enough points.');
  const { code } = addPromoCode(context, {
    code: `ORBISK-${randomCode(6)}`,
    amount: value,
    minimum,
    ownerId: userId,
  });
  earnPoints(context, userId, rewardName(region, value), -points, code);
  return code;
};

export const tierOf = ({ spent }: LoyaltyAccount): string =>
  spent > 1000 ? 'Gold' : spent > 500 ? 'Silver' : 'Bronze';
