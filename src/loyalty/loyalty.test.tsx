/*
 * Tests the loyalty programme without its pages: loading its data, buying a reward, keeping the
 * code until an order uses it, and finding a code whose answer was lost. Calling `redeem` books a
 * purchase straight on the fake account, as another device would, whereas `redeemHere` and
 * `redeemReward` go through the app. Tests compare the codes they get with `getBoughtCodes`, the
 * purchases in their order, so one comparison proves both the right code and the number of
 * payments. An answer may be a function, which runs when the request arrives and can change the
 * session or other answers at that moment.
 */
import { focusManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import { AppProviders, GUEST, MEMBER } from '@/testing/openApp';

import { doUseReward, redeemReward } from './redeemReward';
import * as requests from './requests';
import { openLoyalty, REDEEM, TEN_OFF, USER } from './testing/openLoyalty';
import { doJudgeReward, doRedeemReward, getUnusedRewardCode } from './unusedRewards';
import { useLoyaltyAPI } from './useLoyaltyAPI';

/** The programme, with its data and its codes as the checkouts use them. */
function open(options?: Parameters<typeof openLoyalty>[0]) {
  const app = openLoyalty(options);
  return {
    ...app,
    // The details are read anew before each redemption, because `redeemReward` needs the member as
    // they were before the purchase.
    redeemHere: async () => app.store.dispatch(doRedeemReward(TEN_OFF, await requests.fetchUserDetails())),
    getUnusedCode: () => getUnusedRewardCode(app.store.getState().user),
    draw: (isLoggedIn: boolean, enabled?: boolean) =>
      renderHook(() => useLoyaltyAPI(isLoggedIn, enabled), { wrapper: AppProviders }),
  };
}

test('members see their points, and the ways to earn in their order', async () => {
  const { draw, getRequests } = open();
  const { result } = await draw(true);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  // Arrays must match in length, so the two empty objects stand for exactly two more campaigns,
  // whatever they contain.
  expect(result.current).toMatchObject({
    isError: false,
    userDetails: { points_balance: 300 },
    redemptionOptions: [{ id: 1 }],
    campaigns: [{ title: 'Birthday' }, { title: 'Follow us' }, {}, {}],
  });
  expect(getRequests('GET /mk/loyalty/v1/campaigns')[0]!.query).toMatchObject({ with_status: 'true' });
});

test('points are read again when the shopper returns', async () => {
  const { draw, redeem } = open();
  const { result } = await draw(true);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  // Spends 100 of the 300 points without the app knowing. The 200 can appear only through the
  // refetch that React Query starts on focus.
  redeem();
  await act(async () => focusManager.onFocus());
  await waitFor(() => expect(result.current.userDetails?.points_balance).toBe(200));
});

// The columns are `enabled` and the number of requests. With undefined the hook uses its default.
// Loading has to end in both cases, also where nothing is requested, or a page would wait forever.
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
  const { redeemHere, getUnusedCode } = open({
    answers: { [REDEEM]: { status: 201, body: { status: 'Error', reward_text: 'X' } } },
  });
  // The error in the body has to reject although the status is 201, or "X" would be kept as a
  // code.
  await expect(redeemHere()).rejects.toThrow();
  expect(getUnusedCode()).toBe('');
});

test('a reward is paid for once, until an order has used it', async () => {
  const { store, redeemHere, getUnusedCode, getBoughtCodes } = open();
  const code = await redeemHere();
  // The second call returns the code that is still unused, so only one purchase is on the list.
  expect([await redeemHere(), ...getBoughtCodes()]).toEqual([code, code]);
  store.dispatch(doUseReward(code));
  const secondCode = await redeemHere();
  expect([getUnusedCode(), ...getBoughtCodes()]).toEqual([secondCode, code, secondCode]);
});

test('a reward waits for the member who has bought it, also when its code comes after the logout', async () => {
  const { store, answers, redeem, redeemHere, getUnusedCode, getBoughtCodes } = open();
  // The member logs out while the request is running, so the code arrives in a guest's session and
  // must still be kept for its buyer.
  answers[REDEEM] = () => {
    store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
    return redeem();
  };
  const code = await redeemHere();
  // Another member logs in first, then the buyer, each after a guest's session in which the code
  // is judged. Only the buyer may be offered it, and the guest never.
  const codes = [{ ...MEMBER, id: 2 }, MEMBER].map(member => {
    store.dispatch(doJudgeReward(code, true));
    const offeredToGuest = getUnusedCode();
    store.dispatch(doLoginSuccess(member));
    const offered = getUnusedCode();
    store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
    return [offeredToGuest, offered];
  });
  expect(codes).toEqual([
    ['', ''],
    ['', code],
  ]);
  store.dispatch(doLoginSuccess(MEMBER));
  expect([await redeemHere(), ...getBoughtCodes()]).toEqual([code, code]);
});

test('a reward is bought with points, whatever another device has bought meanwhile', async () => {
  const { answers, redeem, getBoughtCodes } = open();
  const member = await requests.fetchUserDetails();
  // Another device buys after `member` was read, and the details can't be read again. The code
  // must therefore come from the answer to the redemption itself.
  redeem();
  answers[USER] = 'no answer';
  const code = await redeemReward(TEN_OFF, member);
  expect(getBoughtCodes()).toEqual([expect.not.stringContaining(code), code]);
});

describe('a redemption whose answer gets lost', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  /** The code, or undefined for a failure. */
  const redeemInTime = async (member: requests.LoyaltyUserDetails) => {
    // Not awaited here, as the promise may settle only when the timers advance. The catch is
    // attached at once, so that a failure in the meantime isn't an unhandled rejection.
    const code = redeemReward(TEN_OFF, member).catch(() => undefined);
    await jest.advanceTimersByTimeAsync(10_000);
    return code;
  };
  // `open` is evaluated first, so the details come from its fake server. They hold the history
  // before the purchase, against which new codes are recognised.
  const openMember = async () => ({ ...open(), member: await requests.fetchUserDetails() });

  test('gives the code from the history, not that of another device', async () => {
    const { answers, redeem, member, getBoughtCodes } = await openMember();
    // The history now gains two codes that `member` doesn't have: this one and that of the lost
    // answer. Being new isn't enough to pick the right one.
    redeem();
    answers[REDEEM] = () => {
      redeem();
      return 'no answer';
    };
    const code = await redeemInTime(member);
    expect(getBoughtCodes()).toEqual([expect.not.stringContaining(code!), code]);
  });

  test('gives a code that the platform makes a little later', async () => {
    const { answers, redeem, member, getBoughtCodes } = await openMember();
    answers[REDEEM] = () => {
      // The code is made 3 seconds after the request, so a single look at the history straight
      // away would miss it.
      setTimeout(redeem, 3000);
      return 'no answer';
    };
    expect([await redeemInTime(member)]).toEqual(getBoughtCodes());
  });

  test('is not paid for twice when the history can’t be read before the next attempt', async () => {
    const { answers, redeem, member, getBoughtCodes } = await openMember();
    const healthy = { ...answers };
    answers[REDEEM] = () => {
      // The purchase goes through, but neither its answer nor the history can be read. The attempt
      // has to fail although the points are spent.
      answers[USER] = 'no answer';
      redeem();
      return 'no answer';
    };
    expect(await redeemInTime(member)).toBeUndefined();
    Object.assign(answers, healthy);
    // The next attempt must find the earlier purchase before it pays. Buying again would put two
    // codes on the list.
    expect([await redeemInTime(member)]).toEqual(getBoughtCodes());
    // What was found once is not found again.
    answers[REDEEM] = 'no answer';
    // `member` still dates from before the purchase, so a comparison with it alone would take the
    // same code for a new one.
    expect(await redeemInTime(member)).toBeUndefined();
  });

  test('is not looked for any more when an order was paid with its code', async () => {
    const { answers, store, member, getBoughtCodes } = await openMember();
    const healthy = { ...answers };
    answers[REDEEM] = () => {
      answers[USER] = 'no answer';
      (healthy[REDEEM] as () => object)();
      return 'no answer';
    };
    expect(await redeemInTime(member)).toBeUndefined();
    Object.assign(answers, healthy);
    const [usedCode] = getBoughtCodes();
    // An order has used the code that the failed attempt paid for, so the next attempt has to buy
    // another instead of returning it.
    store.dispatch(doUseReward(usedCode));
    const code = await redeemInTime(member);
    expect(getBoughtCodes()).toEqual([usedCode, code]);
  });

  test('is not looked for in the history of the next member, who pays nothing', async () => {
    const { answers, store, member, getBoughtCodes } = await openMember();
    const user = answers[USER] as () => object;
    answers[REDEEM] = 'no answer';
    // The member changes while the history is being read. What it contains must not be taken for
    // the reward of the one who asked.
    answers[USER] = () => {
      store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 }));
      return user();
    };
    expect(await redeemInTime(member)).toBeUndefined();
    expect(getBoughtCodes()).toEqual([]);
  });
});

test('two taps at once pay for one reward', async () => {
  const { getBoughtCodes } = open();
  const member = await requests.fetchUserDetails();
  // The second call starts before the first has an answer, so it has to share the running
  // purchase, not start its own.
  const codes = await Promise.all([redeemReward(TEN_OFF, member), redeemReward(TEN_OFF, member)]);
  expect(getBoughtCodes()).toEqual([codes[0]]);
  expect(codes[1]).toBe(codes[0]);
});

test('a birthday is that of the phone’s own calendar', async () => {
  const { getRequests } = open();
  // Late in the evening the date in UTC can already be 6 March, so the parts must be read in local
  // time. Months count from 0 here and from 1 in the request: 2 becomes 3. Only the request
  // matters, hence the ignored failure.
  await requests.recordBirthday(new Date(1990, 2, 5, 23, 30)).catch(() => undefined);
  expect(getRequests('POST /mk/loyalty/v1/birthday')[0]!.body).toEqual({ day: 5, month: 3, year: 1990 });
});
