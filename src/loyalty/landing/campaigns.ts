import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import type { LoyaltyCampaign, LoyaltyUserDetails } from '../requests';

/** Matches rewards that are a discount, such as "$10 Off". */
export const regexDiscountOff = /\$\d+ Off/i;

/** The reward of a campaign, such as "50 points", "1 point" or "$15 Gift". */
export function getReward({ details, reward_text: reward }: LoyaltyCampaign) {
  const isMoney = regexDiscountOff.test(details);
  const amount = isMoney && Number(reward) ? `$${reward}` : reward;
  if (isMoney || reward.includes('$')) return { amount, unit: 'Gift' };
  return { amount, unit: reward === '1' ? 'point' : 'points' };
}

const isCompleted = ({ status }: LoyaltyCampaign) => !!status && status.customer_times_completed > 0;

/** In a leap year, as a birthday may be on 29 February. */
const getBirthday = ({ birth_day: day, birthday_month: month }: LoyaltyUserDetails) =>
  day && month ? new Date(2000, month - 1, day) : undefined;

const tellNext = (date: Date) => `NEXT BENEFIT REWARDED ${format(date, 'MMM d')}`.toUpperCase();

type Standing = { text: string; isDone?: boolean; isInvitation?: boolean };

/** The text on a campaign's card for this member. Only an invitation can be pressed. */
export function getStanding(campaign: LoyaltyCampaign, member: LoyaltyUserDetails): Standing | undefined {
  const { type, cta_text } = campaign;
  if (type === 'AnniversaryCampaign') {
    const joined = parseISO(member.opted_in_at);
    return isValid(joined) ? { text: tellNext(joined) } : undefined;
  }
  const birthday = type === 'BirthdayCampaign' ? getBirthday(member) : undefined;
  if (birthday) return { text: tellNext(birthday) };
  if (type !== 'BirthdayCampaign' && isCompleted(campaign)) return { text: 'CLAIMED', isDone: true };

  const usualText = type === 'PointsForPurchasesCampaign' ? 'SHOP NOW' : 'CLAIM POINTS';
  return { text: cta_text?.toUpperCase() || usualText, isInvitation: true };
}
