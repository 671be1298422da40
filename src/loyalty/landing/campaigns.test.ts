import type { LoyaltyCampaign, LoyaltyUserDetails } from '../requests';
import { getReward, getStanding } from './campaigns';

const MEMBER = { opted_in_at: '2022-03-20', birth_day: 0 } as LoyaltyUserDetails;
const campaign = (rest: object) =>
  ({ type: 'Other', details: '', reward_text: '', ...rest }) as LoyaltyCampaign;

test.each([
  ['1', '', '1 point'],
  ['50', '', '50 points'],
  ['15', 'Get $15 off your next order', '$15 Gift'],
  ['$5', '', '$5 Gift'],
  ['0', '$15 Off', '0 Gift'],
  ['A surprise', '$15 Off', 'A surprise Gift'],
])('a reward of "%s" with the terms "%s" is %s', (reward_text, details, expected) => {
  const { amount, unit } = getReward(campaign({ reward_text, details }));
  expect(`${amount} ${unit}`).toBe(expected);
});

const done = { status: { customer_times_completed: 2 } };
test.each([
  ['a campaign', {}, {}, 'CLAIM POINTS', true],
  ['one with words of its own', { cta_text: 'sign up' }, {}, 'SIGN UP', true],
  ['purchases', { type: 'PointsForPurchasesCampaign', cta_text: '' }, {}, 'SHOP NOW', true],
  ['one that is done', done, {}, 'CLAIMED', undefined],
  ['an anniversary', { type: 'AnniversaryCampaign' }, {}, 'NEXT BENEFIT REWARDED MAR 20', undefined],
  ['one of nobody knows when', { type: 'AnniversaryCampaign' }, { opted_in_at: '?' }, undefined, undefined],
  ['no birthday yet', { type: 'BirthdayCampaign' }, {}, 'CLAIM POINTS', true],
  [
    'a birthday in leap years',
    { type: 'BirthdayCampaign' },
    { birth_day: 29, birthday_month: 2 },
    'NEXT BENEFIT REWARDED FEB 29',
    undefined,
  ],
])('%s', (_, rest, member, text, isInvitation) => {
  const standing = getStanding(campaign(rest), { ...MEMBER, ...member });
  expect([standing?.text, standing?.isInvitation]).toEqual([text, isInvitation]);
});
