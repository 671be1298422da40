import { isRecord, recordIn, requiredText, textIn, wholeNumberIn } from '../input.ts';
import { badRequest } from '../errors.ts';
import {
  CAMPAIGNS,
  changeLoyalty,
  completeAction,
  loyaltyAccount,
  redeemPoints,
  redemptionOptions,
  tierOf,
  timesCompleted,
} from '../model/loyalty.ts';
import type { Router } from '../router.ts';
import type { SandboxContext } from '../types.ts';
import { callingMember } from './users.ts';

/** Points, what earns them and what they buy. The token names the member; guests may look at the offers. */
export const registerLoyalty = (router: Router, context: SandboxContext): void => {
  const members = router.under('/mk/loyalty/v1', { access: 'member' });

  members.get('/user', request => {
    const member = callingMember(context, request);
    const account = loyaltyAccount(context, member.id);
    return {
      first_name: member.firstName,
      last_name: member.lastName,
      vip_tier_name: tierOf(account),
      points_balance: account.points,
      opted_in_at: account.optedInAt,
      ...(account.birthday && { birth_day: account.birthday.day, birthday_month: account.birthday.month }),
      ...(request.query.get('with_history') === 'true' && { history_items: account.history }),
    };
  });

  members.post('/actions', request => {
    completeAction(context, callingMember(context, request).id, requiredText(request.body, 'action_name'));
    return { success: true };
  });

  members.post('/redeem', request => {
    const { id } = callingMember(context, request);
    const rewardId = wholeNumberIn(request.body, 'redemption_option_id');
    return { reward_text: redeemPoints(context, id, { rewardId, region: request.locale.region }) };
  });

  members.post('/birthday', request => {
    const { body } = request;
    const birthday = {
      day: wholeNumberIn(body, 'day', { min: 1, max: 31 }),
      month: wholeNumberIn(body, 'month', { min: 1, max: 12 }),
      year: wholeNumberIn(body, 'year', { min: 1900, max: context.now().getFullYear() }),
    };
    changeLoyalty(context, callingMember(context, request).id, { birthday });
    return { success: true };
  });

  router.get('/mk/loyalty/v1/redemption-options', ({ locale }) => redemptionOptions(locale.region));

  router.get('/mk/loyalty/v1/campaigns', ({ caller, query }) => {
    const account =
      caller?.kind === 'member' && query.get('with_status') === 'true'
        ? loyaltyAccount(context, caller.userId)
        : undefined;
    return CAMPAIGNS.map(campaign => ({
      ...campaign,
      // Purchases never end, so they have no status.
      ...(account &&
        campaign.type !== 'PointsForPurchasesCampaign' && {
          status: { customer_times_completed: timesCompleted(account, campaign) },
        }),
    }));
  });

  router.post('/communication/v1/forms/feedback-loyalty/data', ({ body }) => {
    if (!isRecord(body['formData'])) throw badRequest('"formData" is missing.');
    const form = recordIn(body, 'formData');
    context.store.collection('feedback').put(context.store.nextId('feedback', 1), {
      feedback: textIn(form, 'feedback'),
      rating: wholeNumberIn(form, 'rating', { min: 1, max: 5 }),
      email: textIn(form, 'email'),
      origin: textIn(form, 'origin'),
      at: context.now().toISOString(),
    });
    return { success: true };
  });
};
