import { useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { toFailure } from '@/api/errors/failure';
import { planMerges } from '@/bag/merge';
import { doFetchBagDetailsFailure, doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { openConfirmation } from '@/checkout/chunk';
import { forgetPayment, keepPayment, notePayment } from '@/checkout/services/payments/keptPayments';
import type { KeptPayment } from '@/checkout/services/payments/keptPayments';
import { useKeepGuest } from '@/checkout/services/useKeepGuest';
import { hideAlert, setAlertProps } from '@/components/organisms/alert/slice';
import { turns } from '@/platform/turns';
import { doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '@/session/actions';
import { useIsUserInitialized } from '@/session/hooks';
import { doPostGuestUser, OPEN_CHECKOUT } from '@/session/operations/guest';
import { getIsUserInitialized } from '@/session/slices/profile';
import { doBecomeInactive, doEnterBackground, doEnterForeground } from '@/store/appState';
import { getStoreState } from '@/store/getStore';
import { AppProviders, GUEST, MEMBER, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { networkReports } from '@/testing/platform/network';
import { pushDevice } from '@/testing/platform/push';

import { useSetOneSignalAppStateTags, useSetOneSignalUserTags } from './appLoader/pushRoutines';
import {
  useAppStateForEffects,
  useRefetchAfterLoss,
  useReplaceGuestInTime,
  useThankForMissedPayments,
} from './appLoader/shopperRoutines';
import { untilCheckoutIsLeft, untilPaid } from './payingShopper';

jest.mock('@/checkout/chunk', () => ({ openConfirmation: jest.fn() }));
let mockIsPaying = false;
jest.mock('./useDisableNav', () => ({ isNavDisabled: () => mockIsPaying }));
jest.mock('./appLoader/useOpenAboveHome', () => ({ useOpenAboveHome: () => (open: () => void) => open() }));

afterEach(() => void jest.useRealTimers());

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60 * 1000).toISOString();

async function run(useRoutine: () => void, answers?: Answers) {
  const { store, ...platform } = openApp(answers);
  await renderHook(useRoutine, { wrapper: AppProviders });
  const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(async () => actions.forEach(action => store.dispatch(action)));
  return { dispatch, ...platform };
}

test('the push service knows a member by the account, and forgets the rest at logout', async () => {
  const { dispatch } = await run(useSetOneSignalUserTags);
  await dispatch(doPostRegisteredUserSuccess({ ...MEMBER, password: '' }));
  expect(pushDevice.externalUserId).toBe('1');
  pushDevice.tags = {
    ...pushDevice.tags,
    email: MEMBER.email,
    firstName: 'Robin',
    lastName: 'Lee',
    cartItemName: 'Shoe',
  };
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  expect(pushDevice.externalUserId).toBeUndefined();
  expect(pushDevice.tags).toEqual({ externalUserId: '1', cartItemName: 'Shoe' });
});

test('a former member gets no more messages when the login has expired before the start', async () => {
  pushDevice.externalUserId = '1';
  await run(useSetOneSignalUserTags);
  expect(pushDevice.externalUserId).toBeUndefined();
});

test('campaigns see since when the app is in the background', async () => {
  pushDevice.tags = {};
  const { dispatch } = await run(useSetOneSignalAppStateTags);
  await dispatch(doBecomeInactive());
  await dispatch(doEnterForeground());
  expect(pushDevice.tags).toEqual({});
  await dispatch(doEnterBackground());
  expect(pushDevice.tags).toEqual({ appBackgroundedAt: expect.stringMatching(/^\d{10}$/) });
  await dispatch(doEnterForeground());
  expect(pushDevice.tags).toEqual({});
});

test('a guest that ran out meanwhile is replaced before the wishlist is fetched again', async () => {
  const { dispatch, getRequests } = await run(useAppStateForEffects, {
    'POST /account/v1/guestusers': { body: GUEST },
    'GET /commerce/v1/bags/*': { body: { ...emptyBagData, id: GUEST.bagId } },
    'GET /commerce/v1/wishlists/*': { body: { items: [], count: 0 } },
  });
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(60), wishlistId: 'old' } }));
  expect(getRequests()).toEqual([]);
  await dispatch(doEnterBackground());
  await dispatch(doEnterForeground());
  await waitFor(() => expect(getRequests().at(-1)?.path).toMatch(/guest-wishlist$/));
  expect(getRequests('GET /commerce/v1/wishlists/old')).toEqual([]);
});

test.each([
  ['ask again', { body: { ...emptyBagData, id: GUEST.bagId } }, 2],
  ['keep what they have if the bag can not be fetched', { status: 500 }, 1],
])('after a return the screens %s', async (_, bag, times) => {
  const queryFn = jest.fn(async () => 'list');
  const useScreen = () => {
    useAppStateForEffects();
    useQuery({ queryKey: ['list'], queryFn });
  };
  const { dispatch } = await run(useScreen, { [`GET /commerce/v1/bags/${GUEST.bagId}`]: bag });
  await dispatch(doEnterBackground());
  await dispatch(doEnterForeground());
  await waitFor(() => expect(getStoreState().user.wishlist.error).toBeTruthy());
  await act(async () => undefined);
  expect(queryFn).toHaveBeenCalledTimes(times);
});

test('a guest that is running out is replaced before the shop would close, by the tab that is looked at', async () => {
  jest.useFakeTimers();
  const getGuestId = () => getStoreState().user.ovcProfile.guest?.id;
  const waitForCheck = () => act(() => jest.advanceTimersByTimeAsync(61000));
  const { dispatch } = await run(useReplaceGuestInTime, {
    'POST /account/v1/guestusers': { body: { ...GUEST, id: 8 } },
  });
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(63.5) } }));
  expect(getGuestId()).toBe(GUEST.id);
  await waitForCheck();
  expect(getGuestId()).toBe(8);

  await dispatch(doEnterBackground());
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(62.5) } }));
  await waitForCheck();
  expect(getGuestId()).toBe(GUEST.id);
  await dispatch(doEnterForeground());
  expect(getGuestId()).toBe(8);
});

test('a guest in a checkout stays, and is replaced when the checkout closes', async () => {
  jest.useFakeTimers();
  const getGuestId = () => getStoreState().user.ovcProfile.guest?.id;
  const { dispatch } = await run(useReplaceGuestInTime, {
    'POST /account/v1/guestusers': { body: { ...GUEST, id: 8 } },
  });
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(63) } }));
  const checkout = await renderHook(useKeepGuest);
  await act(() => jest.advanceTimersByTimeAsync(300000));
  expect([getGuestId(), getIsUserInitialized(getStoreState().user)]).toEqual([GUEST.id, true]);
  await checkout.unmount();
  await act(() => jest.advanceTimersByTimeAsync(61000));
  expect(getGuestId()).toBe(8);
});

test('a guest that runs out in a checkout while the app is away leaves it open, and is replaced at the return', async () => {
  const isReady = () => getIsUserInitialized(getStoreState().user);
  const expired = { ...GUEST, id: 6, expiryDate: inMinutes(-30) };
  const { dispatch } = await run(useAppStateForEffects, {
    'POST /authentication/v1/guesttokens': ({ body }) =>
      (body as { guestUserId: number }).guestUserId === expired.id
        ? { status: 400 }
        : { body: { accessToken: 'new', expiresIn: 3600 } },
    'POST /account/v1/guestusers': { body: { ...GUEST, id: 8 } },
  });
  await dispatch(doPostGuestUserSuccess({ res: expired }));
  const checkout = await renderHook(useKeepGuest);
  expect(isReady()).toBe(true);
  await dispatch(doEnterBackground());
  await dispatch(doEnterForeground());
  await waitFor(() => expect(getStoreState().user.ovcProfile.guest?.id).toBe(8));
  expect(isReady()).toBe(true);
  await checkout.unmount();
});

test('a browser tab that starts leaves the guest to a checkout in another one', async () => {
  const { store, getRequests } = openApp();
  store.dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(30) } }));
  const endOtherCheckout = turns.startUse(OPEN_CHECKOUT);
  const { result: isReady } = await renderHook(useIsUserInitialized, { wrapper: AppProviders });
  expect(isReady.current).toBe(false);
  await act(() => store.dispatch(doPostGuestUser()));
  expect(isReady.current).toBe(true);
  expect(getRequests()).toEqual([]);
  endOtherCheckout();
});

test('a bag that could not be fetched is fetched when the network is back', async () => {
  const BAG = 'GET /commerce/v1/bags/guest-bag';
  const { dispatch, getRequests } = await run(useRefetchAfterLoss, {
    '* /commerce/**': { body: emptyBagData },
  });
  await act(() => networkReports.report(true));
  expect(getRequests(BAG)).toEqual([]);
  await dispatch(doFetchBagDetailsFailure(toFailure(new Error('No network'))));
  await act(() => networkReports.report(true));
  await waitFor(() => expect(getStoreState().bag.error).toBe(''));
  expect(getRequests(BAG)).toHaveLength(1);
});

test.each([
  ['the network is back', useRefetchAfterLoss, []],
  ['the shopper returns', useAppStateForEffects, [doEnterBackground(), doEnterForeground()]],
])('categories that could not be fetched come when %s', async (_, useRoutine, steps) => {
  const { dispatch, getRequests } = await run(useRoutine, {
    'GET /commerce/v1/categories/**': { body: [] },
  });
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  for (const step of steps) await dispatch(step);
  await act(() => networkReports.report(true));
  await waitFor(() => expect(getRequests('GET /commerce/v1/categories/top')).toHaveLength(1));
});

test('what a guest has left comes to the account when the network is back', async () => {
  const { dispatch, getRequests } = await run(useRefetchAfterLoss, {
    '* /commerce/**': { body: emptyBagData },
  });
  await dispatch(
    planMerges(getStoreState(), MEMBER),
    doPostRegisteredUserSuccess({ ...MEMBER, password: '' }),
  );
  const MERGE = 'POST /commerce/v1/bags/member-bag/merge/guest-bag';
  await act(() => networkReports.report(false));
  expect(getRequests(MERGE)).toEqual([]);
  await act(() => networkReports.report(true));
  await waitFor(() => expect(getRequests(MERGE)).toHaveLength(1));
});

test('a payment that was missed is found as soon as there is a network', async () => {
  const READ = 'GET /checkout/v1/orders/5/charges/charge';
  const { dispatch, answers, getRequests } = await run(useThankForMissedPayments, { [READ]: 'no answer' });
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  keepPayment({ order: { id: 5 }, userId: GUEST.id, isGuest: true, chargeId: 'charge' } as KeptPayment);
  await act(() => networkReports.report(false));
  await waitFor(() => expect(getRequests(READ)).toHaveLength(1));
  answers[READ] = { body: { id: 'charge', status: 'Completed' } };
  await act(() => networkReports.report(true));
  await waitFor(() => expect(getStoreState().keptPayments[0]!.thankedAt).toBeGreaterThan(0));
});

test('a charge that the platform still carries out at the start is asked for again', async () => {
  jest.useFakeTimers();
  const ASK = 'PATCH /checkout/v1/orders/5';
  const { dispatch, answers } = await run(useThankForMissedPayments, { [ASK]: { body: {} } });
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  const unansweredUntil = Date.now() + 30000;
  keepPayment({ order: { id: 5 }, userId: GUEST.id, isGuest: true, unansweredUntil } as KeptPayment);
  await act(() => networkReports.report(true));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(getStoreState().keptPayments[0]!.thankedAt).toBeUndefined();
  answers[ASK] = { status: 400, body: { errors: [{ code: 10016 }] } };
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(getStoreState().keptPayments[0]!.thankedAt).toBeGreaterThan(0);
});

test('a payment whose outcome can not be read is looked for while the bag is empty, but not for ever', async () => {
  jest.useFakeTimers();
  const READ = 'GET /checkout/v1/orders/5/charges/charge';
  const { dispatch, answers, getRequests } = await run(useThankForMissedPayments, {
    [READ]: { status: 429 },
  });
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  keepPayment({ order: { id: 5 }, userId: GUEST.id, isGuest: true, chargeId: 'charge' } as KeptPayment);
  const waitForLooks = () => act(() => jest.advanceTimersByTimeAsync(120000));
  await act(() => networkReports.report(true));
  await waitForLooks();
  expect(getRequests(READ)).toHaveLength(1);

  await dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, id: GUEST.bagId }));
  await waitForLooks();
  expect(getRequests(READ)).toHaveLength(12);
  await act(() => networkReports.report(true));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  answers[READ] = { body: { id: 'charge', status: 'Completed' } };
  await waitForLooks();
  expect(getStoreState().keptPayments[0]!.thankedAt).toBeGreaterThan(0);
});

test('thanks wait while an alert is open, which may ask again how the payment ended', async () => {
  jest.useFakeTimers();
  const READ = 'GET /checkout/v1/orders/5/charges/charge';
  const paid = { body: { id: 'charge', status: 'Completed' } };
  const { dispatch } = await run(useThankForMissedPayments, { [READ]: paid });
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  keepPayment({ order: { id: 5 }, userId: GUEST.id, isGuest: true, chargeId: 'charge' } as KeptPayment);
  const getThankedAt = () => getStoreState().keptPayments[0]!.thankedAt;
  await dispatch(setAlertProps({ title: 'Something went wrong' }));
  await act(() => networkReports.report(true));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(getThankedAt()).toBeUndefined();
  await dispatch(hideAlert());
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(getThankedAt()).toBeGreaterThan(0);
});

test('an earlier payment is thanked for when the one that is running has ended', async () => {
  // Thanks that were read.
  jest
    .mocked(openConfirmation)
    .mockReset()
    .mockImplementation(({ order }) => forgetPayment(order.id));
  jest.useFakeTimers();
  const charge = (orderId: number) => `GET /checkout/v1/orders/${orderId}/charges/charge`;
  const { dispatch, answers } = await run(useThankForMissedPayments, {
    [charge(5)]: { body: { id: 'charge', status: 'Completed' } },
    [charge(6)]: { body: { id: 'charge', status: 'Processing' } },
  });
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  for (const id of [5, 6]) {
    keepPayment({ order: { id }, userId: GUEST.id, isGuest: true, chargeId: 'charge' } as KeptPayment);
  }
  notePayment(6);
  mockIsPaying = true;
  const thankedFor = () => jest.mocked(openConfirmation).mock.calls.map(([{ order }]) => order.id);
  const waitForLook = () => act(() => jest.advanceTimersByTimeAsync(7000));
  await act(() => networkReports.report(true));
  await waitForLook();
  expect(thankedFor()).toEqual([]);
  answers[charge(6)] = { body: { id: 'charge', status: 'Completed' } };
  await waitForLook();
  expect(thankedFor()).toEqual([6]);

  mockIsPaying = false;
  await waitForLook();
  expect(thankedFor()).toEqual([6, 5]);
});

describe('what has to wait for the shopper', () => {
  const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
  beforeEach(() => jest.useFakeTimers());

  test('does not come between the alert of a payment and its next attempt', async () => {
    const { store } = openApp();
    const goOn = jest.fn();
    store.dispatch(setAlertProps({ title: 'Error Charging Order' }));
    void untilPaid().then(goOn);
    await wait(250);
    store.dispatch(hideAlert());
    await wait(100);
    mockIsPaying = true;
    await wait(1000);
    expect(goOn).not.toHaveBeenCalled();
    mockIsPaying = false;
    await wait(300);
    expect(goOn).toHaveBeenCalled();
  });

  test('does not take away what is typed in a checkout', async () => {
    openApp();
    const goOn = jest.fn();
    const closeCheckout = turns.startUse(OPEN_CHECKOUT);
    void untilCheckoutIsLeft().then(goOn);
    await wait(1000);
    expect(goOn).not.toHaveBeenCalled();
    closeCheckout();
    await wait(300);
    expect(goOn).toHaveBeenCalled();
  });
});
