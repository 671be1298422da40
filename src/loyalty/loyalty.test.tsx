import { renderHook, waitFor } from '@testing-library/react-native';

import { losing } from '@/checkout/testing/openCheckout';
import { doLoginSuccess } from '@/session/actions';
import { AppProviders, MEMBER } from '@/testing/openApp';

import { redeemReward } from './redeemReward';
import * as requests from './requests';
import { openLoyalty, REDEEM, TEN_OFF, USER } from './testing/openLoyalty';
import { doRedeemReward, doUseReward, getUnusedRewardCode } from './unusedRewards';
import { useLoyaltyAPI } from './useLoyaltyAPI';

/** The programme, with its data and its codes as the checkouts use them. */
function open(options?: Parameters<typeof openLoyalty>[0]) {
  const app = openLoyalty(options);
  return {
    ...app,
    redeem: async () => app.store.dispatch(doRedeemReward(TEN_OFF, await requests.fetchUserDetails())),
    getUnusedCode: () => getUnusedRewardCode(app.store.getState().user),
    draw: (isLoggedIn: boolean, enabled?: boolean) =>
      renderHook(() => useLoyaltyAPI(isLoggedIn, enabled), { wrapper: AppProviders }),
  };
}

test('members see their points, and the ways to earn in their order', async () => {
  const { draw, getRequests } = open();
  const { result } = await draw(true);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({
    isError: false,
    userDetails: { points_balance: 300 },
    redemptionOptions: [{ id: 1 }],
    campaigns: [{ title: 'Birthday' }, { title: 'Follow us' }, {}, {}],
  });
  expect(getRequests('GET /mk/loyalty/v1/campaigns')[0]!.query).toMatchObject({ with_status: 'true' });
});

test.each([
  ['a guest asks for no points', undefined, 2],
  ['a programme that is off for nothing', false, 0],
])('%s', async (_, enabled, count) => {
  const { draw, getRequests } = open({ isMember: false });
  const { result } = await draw(false, enabled);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current).toMatchObject({ isError: false, userDetails: undefined });
  expect(getRequests()).toHaveLength(count);
});

test('a refusal under a success status is a failure', async () => {
  const { redeem, getUnusedCode } = open({
    answers: { [REDEEM]: { status: 201, body: { status: 'Error', reward_text: 'X' } } },
  });
  await expect(redeem()).rejects.toThrow();
  expect(getUnusedCode()).toBe('');
});

test('a reward is paid for once, until an order has used it or another member comes', async () => {
  const { store, redeem, getUnusedCode, getBoughtCodes } = open();
  const code = await redeem();
  expect([await redeem(), ...getBoughtCodes()]).toEqual([code, code]);
  store.dispatch(doUseReward(code));
  const secondCode = await redeem();
  expect([getUnusedCode(), ...getBoughtCodes()]).toEqual([secondCode, code, secondCode]);
  store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 }));
  expect(getUnusedCode()).toBe('');
});

describe('a redemption whose answer got lost', () => {
  test('gives the code from the history', async () => {
    const { answers, redeem, getBoughtCodes } = open();
    const healthy = { ...answers };
    answers[REDEEM] = 'no answer';
    await expect(redeem()).rejects.toThrow();
    answers[REDEEM] = losing(healthy, REDEEM);
    expect([await redeem()]).toEqual(getBoughtCodes());
  });

  test('is not paid for twice when the history could not be read either, but later', async () => {
    const { answers, getBoughtCodes } = open();
    const healthy = { ...answers };
    answers[REDEEM] = async request => {
      answers[USER] = 'no answer';
      return losing(healthy, REDEEM)(request);
    };
    await expect(redeemReward(TEN_OFF, await requests.fetchUserDetails())).rejects.toThrow();
    Object.assign(answers, healthy);
    const member = await requests.fetchUserDetails();
    const code = await redeemReward(TEN_OFF, member);
    expect(getBoughtCodes()).toEqual([code]);
    // What was shown once is not found again: the next reward is a new one.
    expect(await redeemReward(TEN_OFF, member)).not.toBe(code);
  });
});

test('nobody pays for what another member has asked for', async () => {
  const { answers, store, getBoughtCodes } = open();
  const member = await requests.fetchUserDetails();
  const user = answers[USER] as () => object;
  answers[USER] = () => {
    store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 }));
    return user();
  };
  await expect(redeemReward(TEN_OFF, member)).rejects.toThrow();
  expect(getBoughtCodes()).toEqual([]);
});

test('a birthday is that of the phone’s own calendar', async () => {
  const { getRequests } = open();
  await requests.recordBirthday(new Date(1990, 2, 5, 23, 30)).catch(() => undefined);
  expect(getRequests('POST /mk/loyalty/v1/birthday')[0]!.body).toEqual({ day: 5, month: 3, year: 1990 });
});
