import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import type { ContentComponent } from '@/storefront/content/requests';
import { custom, media, page, value } from '@/storefront/testing/content';

import type { LoyaltyHistoryItem, LoyaltyRedemptionOption } from '../requests';

export const CONTENT = 'GET /content/v1/search/contents';
export const USER = 'GET /mk/loyalty/v1/user';
export const REDEEM = 'POST /mk/loyalty/v1/redeem';
export const ACTIONS = 'POST /mk/loyalty/v1/actions';
export const BIRTHDAY = 'POST /mk/loyalty/v1/birthday';

export const TEN_OFF: LoyaltyRedemptionOption = {
  id: 1,
  name: '$10 Off',
  amount: 100,
  cost_text: '100 Orbisk Points',
  description: 'Minimum spend $100',
};

export const makeCampaign = (type: string, title: string, rest: object = {}) => ({
  type,
  title,
  reward_text: '50',
  details: '',
  ...rest,
});

export const section = (name: string, texts: Record<string, string>, rest: ContentComponent['fields'] = {}) =>
  custom(name, {
    ...Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, value(text)])),
    ...rest,
  });

const PAGE = page(
  section('loyalty-footer-feedback', { title: 'Tell us', header: 'Better', ctaButtonText: 'FEEDBACK' }),
  section('loyalty-footer-content', { header: 'Join', ctaButtonText: 'CREATE ACCOUNT' }),
  section('loyalty-faq', { title: 'Questions', webUrl: 'https://shop.example/faq' }),
  section('loyalty-how-to-redeem-rewards', { header: 'Rewards' }),
  section('loyalty-vip-tiers-content', { header: 'Tiers' }),
  section('loyalty-ways-to-earn-points', { header: 'Earn' }),
  section(
    'loyalty-header-content',
    { header: 'Vantrel', subHeader: 'Hello', subHeaderLoggedIn: 'Welcome back,', ctaButtonText: 'JOIN' },
    { image: media(['/a.webp', 1000, 600]) },
  ),
);

/** Counts for all tests: the app remembers the codes that it has shown. */
let codeCount = 0;

/** The app with a loyalty programme that keeps the member's points. */
export function openLoyalty({
  isMember = true,
  answers = {},
}: { isMember?: boolean; answers?: Answers } = {}) {
  const history: LoyaltyHistoryItem[] = [];
  const done = new Set<string>();
  const earn = (action: string, points: number, status = 'Approved') =>
    void history.push({ action, points, status, created_at: `2024-01-0${history.length + 1}T12:00:00Z` });
  const getStatus = (title: string) => ({ customer_times_completed: Number(done.has(title)) });
  const custom = (title: string, action_name: string) =>
    makeCampaign('CustomActionCampaign', title, { action_name, status: getStatus(title) });

  const redeem = () => {
    codeCount += 1;
    earn(TEN_OFF.name, -TEN_OFF.amount, `CODE-${codeCount}`);
    return { body: { reward_text: `CODE-${codeCount}` } };
  };

  const platform: Answers = {
    [CONTENT]: { body: PAGE },
    [USER]: () => ({
      body: {
        first_name: 'Robin',
        last_name: 'Lee',
        vip_tier_name: 'Gold',
        points_balance: history.reduce((sum, { points }) => sum + points, 300),
        birth_day: done.has('birthday') ? 5 : 0,
        birthday_month: 3,
        history_items: [...history],
      },
    }),
    'GET /mk/loyalty/v1/redemption-options': { body: [TEN_OFF] },
    'GET /mk/loyalty/v1/campaigns': () => ({
      body: [
        { ...custom('Follow us', 'instagramFollow'), display_order: 2 },
        { ...custom('Newsletter', 'newsletterSignup'), display_order: 3 },
        { ...custom('Messages', 'Push Notification Signup'), display_order: 4 },
        { ...makeCampaign('BirthdayCampaign', 'Birthday'), display_order: null, extra_copy1: 'Soon!' },
      ],
    }),
    [ACTIONS]: ({ body }) => {
      const { action_name } = body as { action_name: string };
      const title =
        { instagramFollow: 'Follow us', newsletterSignup: 'Newsletter' }[action_name] ?? 'Messages';
      done.add(title);
      earn(title, 50);
      return { body: {} };
    },
    [BIRTHDAY]: () => {
      done.add('birthday');
      return { body: {} };
    },
    [REDEEM]: redeem,
  };
  const app = openApp({ ...platform, ...answers }, { isMember });
  return {
    ...app,
    /** Without this app: on another device, or late. */
    redeem,
    /** The codes that points were spent on, from the first on. */
    getBoughtCodes: () => history.filter(({ points }) => points < 0).map(({ status }) => status),
  };
}
