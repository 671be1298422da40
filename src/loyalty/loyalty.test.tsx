import { renderHook, waitFor } from '@testing-library/react-native';

import { losing } from '@/checkout/testing/openCheckout';
import { doLoginSuccess } from '@/session/actions';
import { AppProviders, MEMBER, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';

import * as requests from './requests';
import { doRedeemReward, doUseReward, getUnusedRewardCode } from './unusedRewards';
import { useLoyaltyAPI } from './useLoyaltyAPI';

const REDEEM = 'POST /mk/loyalty/v1/redeem';
const TEN_OFF = { id: 1, name: '$10 Off', amount: 100, cost_text: '', description: '' };

/** A programme that keeps the member's points. */
function openLoyalty({ isMember = true, answers = {} }: { isMember?: boolean; answers?: Answers } = {}) {
  const history: object[] = [];
  const getMember = () => ({ points_balance: 300 - history.length * 100, history_items: [...history] });
  const app = openApp(
    {
      'GET /mk/loyalty/v1/user': () => ({ body: getMember() }),
      'GET /mk/loyalty/v1/redemption-options': { body: [TEN_OFF] },
      'GET /mk/loyalty/v1/campaigns': {
        body: [
          { type: 'A', title: 'second', reward_text: '1', display_order: 2 },
          { type: 'B', title: 'first', reward_text: '1', display_order: null },
        ],
      },
      [REDEEM]: () => {
        const code = `CODE-${history.length}`;
        history.push({ action: TEN_OFF.name, points: -100, status: code, created_at: '2024-01-01' });
        return { body: { reward_text: code } };
      },
      ...answers,
    },
    { isMember },
  );
  return {
    ...app,
    redeem: async () => app.store.dispatch(doRedeemReward(TEN_OFF, await requests.fetchUserDetails())),
    getUnusedCode: () => getUnusedRewardCode(app.store.getState().user),
    draw: (isLoggedIn: boolean, enabled?: boolean) =>
      renderHook(() => useLoyaltyAPI(isLoggedIn, enabled), { wrapper: AppProviders }),
  };
}

test('members see their points, and the ways to earn in their order', async () => {
  const { draw, getRequests } = openLoyalty();
  const { result } = await draw(true);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({
    isError: false,
    userDetails: { points_balance: 300 },
    redemptionOptions: [{ id: 1 }],
    campaigns: [{ title: 'first' }, { title: 'second' }],
  });
  expect(getRequests('GET /mk/loyalty/v1/campaigns')[0]!.query).toMatchObject({ with_status: 'true' });
});

test.each([
  ['a guest asks for no points', undefined, 2],
  ['a programme that is off for nothing', false, 0],
])('%s', async (_, enabled, count) => {
  const { draw, getRequests } = openLoyalty({ isMember: false });
  const { result } = await draw(false, enabled);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({ isError: false, userDetails: undefined });
  expect(getRequests()).toHaveLength(count);
});

test('a refusal under a success status is a failure', async () => {
  const { redeem, getUnusedCode } = openLoyalty({
    answers: { [REDEEM]: { status: 201, body: { status: 'Error', reward_text: 'X' } } },
  });
  await expect(redeem()).rejects.toThrow();
  expect(getUnusedCode()).toBe('');
});

test('a reward is paid for once, until an order has used it or another member comes', async () => {
  const { store, redeem, getUnusedCode } = openLoyalty();
  expect([await redeem(), await redeem()]).toEqual(['CODE-0', 'CODE-0']);
  store.dispatch(doUseReward('CODE-0'));
  expect([await redeem(), getUnusedCode()]).toEqual(['CODE-1', 'CODE-1']);
  store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 }));
  expect(getUnusedCode()).toBe('');
});

test('the code of a redemption whose answer got lost is found', async () => {
  const { answers, redeem } = openLoyalty();
  const healthy = { ...answers };
  answers[REDEEM] = 'no answer';
  await expect(redeem()).rejects.toThrow();
  answers[REDEEM] = losing(healthy, REDEEM);
  expect(await redeem()).toBe('CODE-0');
});

test('a birthday is that of the phone’s own calendar', async () => {
  const { getRequests } = openLoyalty();
  await requests.recordBirthday(new Date(1990, 2, 5, 23, 30)).catch(() => undefined);
  expect(getRequests('POST /mk/loyalty/v1/birthday')[0]!.body).toEqual({ day: 5, month: 3, year: 1990 });
});
