import { waitFor } from '@testing-library/react-native';

import { doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { makeBagLine } from '@/catalog/testing/products';
import { makeCard, makeShippingOption, openCheckout } from '@/checkout/testing/openCheckout';
import { findMissedPayment } from '@/checkout/services/payments/earlierPayments';
import { forgetPayment } from '@/checkout/services/payments/keptPayments';
import { resetFlagCache, stringFlags } from '@/featureFlags/flags';
import { getStoreState, setWaitUntilKept } from '@/store/getStore';
import { doLoginSuccess, doPostGuestUserSuccess, doSetCredentials } from '@/session/actions';
import { GUEST, MEMBER } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { createDeferred, flushPromises } from '@/testing/promises';
import type { Answer, Request } from '@/testing/stubPlatform';

import { useCheckoutStore } from './useCheckoutStore';

jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));

const CHARGE = 'POST /checkout/v1/orders/*/charges';
const PATCH = 'PATCH /checkout/v1/orders/*';
const UNKNOWN_ORDER = {
  status: 404,
  body: { errors: [{ code: 10018, message: 'There is no such order.' }] },
};

const checkout = () => useCheckoutStore.getState();
const total = () => checkout().checkoutData?.checkoutOrder.grandTotal;

/** The platform doesn't answer the next request of that kind until it is let go on. */
function hold(answers: Answers, call: string) {
  const answer = answers[call] as (request: Request) => Answer;
  const { promise, resolve: letGo } = createDeferred();
  answers[call] = async request => {
    answers[call] = answer;
    await promise;
    return answer(request);
  };
  return letGo;
}

async function place(userId: number) {
  const outcomes: string[] = [];
  const note = (outcome: string) => () => void outcomes.push(outcome);
  const handlers = { onSuccess: note('placed'), onError: note('failed') };
  await checkout().placeOrder({ userId, ...handlers, onWebViewRedirect: note('redirected') });
  return { outcomes, handlers };
}

/** The platform may go on with a charge whose answer is lost, which is waited for. */
async function placeWithPatience(userId: number) {
  jest.useFakeTimers();
  const placing = place(userId);
  await jest.advanceTimersByTimeAsync(35000);
  jest.useRealTimers();
  return placing;
}

test('a member finds everything chosen, and one press pays what the page shows', async () => {
  const { beginning, orders, countCharges, getRequests } = openCheckout({
    cards: [makeCard('old', { tokenExpired: true, usedDate: '2025' }), makeCard('visa')],
  });
  await checkout().initialize(beginning);
  expect(checkout()).toMatchObject({
    shippingAddress: { addressLine1: '1 Main St', email: beginning.email },
    shippingOption: { shippingService: { id: 1 } },
    selectedPaymentMethod: { method: 'CreditCardEnding', paymentToken: { id: 'visa' } },
    isLoading: false,
    isInitializing: false,
  });
  expect(total()).toBe(155);

  expect((await place(beginning.userId)).outcomes).toEqual(['placed']);
  expect(countCharges()).toBe(1);
  const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
  expect(instrument!.body).toMatchObject({ token: 'visa', amounts: [{ value: 155 }] });
  expect(orders).toHaveLength(1);
});

test('a choice that is made while the order is being changed is ordered too', async () => {
  const { beginning, answers, orders } = openCheckout();
  await checkout().initialize(beginning);
  const patch = answers[PATCH]!;
  answers[PATCH] = request => {
    answers[PATCH] = patch;
    checkout().setShippingOption(makeShippingOption(2, 20));
    return typeof patch === 'function' ? patch(request) : patch;
  };
  const patching = checkout().patchCheckout(true);
  const coding = checkout().applyPromoCode('TEN');
  await patching;
  expect(checkout().isLoading).toBe(true);
  await coding;
  expect(orders[0]!.body.shippingOption).toMatchObject({ shippingService: { id: 2 } });
  expect(total()).toBe(160);
  expect(checkout()).toMatchObject({ isLoading: false, isPromoCodeProcessing: false });
});

test('the automatic code is on the order exactly while Apple Pay is chosen, however fast the shopper is', async () => {
  stringFlags.applePayAutoPromoCode.value = 'APPLE';
  resetFlagCache();
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  const choose = (method: 'ApplePay' | 'PayPal') => {
    checkout().setSelectedPaymentMethod({ method });
    return checkout().autoApplyOrRemovePromoCode();
  };
  await choose('ApplePay');
  expect(total()).toBe(145);
  await choose('PayPal');
  expect(total()).toBe(155);

  const letGo = hold(answers, 'PUT /checkout/v1/orders/*/promocodes');
  const applying = choose('ApplePay');
  await flushPromises();
  const removing = choose('PayPal');
  letGo();
  await Promise.all([applying, removing]);
  expect(total()).toBe(155);
  expect(checkout().isPromoCodeProcessing).toBe(false);
});

test('an order that can’t be changed says so, and can be tried again', async () => {
  const { beginning, answers } = openCheckout();
  const patch = answers[PATCH]!;
  answers[PATCH] = { status: 400 };
  await checkout().initialize(beginning);
  expect(checkout()).toMatchObject({ error: 'patch', isLoading: false, flashBannerProps: { visible: true } });
  answers[PATCH] = patch;
  await checkout().patchCheckout(true);
  expect(checkout().error).toBeUndefined();
  expect(total()).toBe(155);
});

test('an order that takes no more changes gives way to a new one with the same choices', async () => {
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  const patch = answers[PATCH] as (request: Request) => Answer;
  answers[PATCH] = request => (request.path.endsWith('100') ? UNKNOWN_ORDER : patch(request));
  checkout().setShippingOption(makeShippingOption(2, 20));
  await checkout().patchCheckout(true);
  expect(checkout()).toMatchObject({ checkoutData: { id: 101 }, error: undefined, isLoading: false });
  expect(total()).toBe(170);
});

test('a charge that never arrived can be made again, for the same order', async () => {
  const { beginning, answers, orders } = openCheckout();
  await checkout().initialize(beginning);
  const charge = answers[CHARGE]!;
  answers[CHARGE] = 'no answer';
  expect((await placeWithPatience(beginning.userId)).outcomes).toEqual(['failed']);
  answers[CHARGE] = charge;
  expect((await place(beginning.userId)).outcomes).toEqual(['placed']);
  expect(orders).toHaveLength(1);
});

test('a charge without an answer is told of also when the platform answers nothing else either', async () => {
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  answers[CHARGE] = 'no answer';
  answers[PATCH] = () => new Promise(() => undefined);
  expect((await placeWithPatience(beginning.userId)).outcomes).toEqual(['failed']);
}, 1000);

test('a bag that has changed in another tab is ordered anew, and its total shown before it is charged', async () => {
  const { beginning, store, orders, countCharges } = openCheckout();
  const fetchBag = (count: number) => {
    const items = [makeBagLine({ quantity: count })];
    store.dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, id: beginning.bagId, count, items }));
  };
  await checkout().initialize(beginning);
  // After a login the order can be there before the bag.
  fetchBag(1);
  expect(await checkout().followBag()).toBe(false);

  fetchBag(2);
  expect((await place(beginning.userId)).outcomes).toEqual([]);
  expect([orders.length, countCharges()]).toEqual([2, 0]);
  expect((await place(beginning.userId)).outcomes).toEqual(['placed']);
  expect(orders[0]!.charges).toEqual([]);
});

test('a promo code that the changed bag is too small for is left out, which is told', async () => {
  const { beginning, store, answers } = openCheckout({ isMember: false });
  const setBag = (quantity: number) => {
    const items = [makeBagLine({ quantity })];
    store.dispatch(
      doFetchBagDetailsSuccess({ ...emptyBagData, id: beginning.bagId, count: quantity, items }),
    );
  };
  setBag(2);
  await checkout().initialize(beginning);
  await checkout().applyPromoCode('TEN');
  setBag(1);
  const message = 'Only for larger orders.';
  answers['PUT /checkout/v1/orders/*/promocodes'] = { status: 400, body: { errors: [{ message }] } };
  expect(await checkout().followBag()).toBe(true);
  expect(checkout()).toMatchObject({
    checkoutData: { id: 101, checkoutOrder: { grandTotal: 150 } },
    error: undefined,
    flashBannerProps: { visible: true, text: message },
  });
});

test.each([
  ['read by now is not told of again', true],
  ['never read is told of at the next start', false],
])('a payment whose thanks are %s', async (_, isRead) => {
  const { beginning } = openCheckout();
  const { userId } = beginning;
  await checkout().initialize(beginning);
  await place(userId);
  jest.useFakeTimers();
  // Another window, or the next run, looks for payments that were missed.
  const missed = findMissedPayment();
  await jest.advanceTimersByTimeAsync(1000);
  if (isRead) forgetPayment(100);
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  expect((await missed)?.order.id).toBe(isRead ? undefined : 100);
});

test('an order is charged only when the device has kept that it will be', async () => {
  const { beginning, countCharges } = openCheckout();
  await checkout().initialize(beginning);
  const { promise, resolve: keep } = createDeferred();
  setWaitUntilKept(() => promise);
  const placing = place(beginning.userId);
  await waitFor(() => expect(getStoreState().keptPayments).toHaveLength(1));
  await flushPromises();
  expect(countCharges()).toBe(0);
  keep();
  expect((await placing).outcomes).toEqual(['placed']);
  expect(countCharges()).toBe(1);
});

test('a wallet that gives no page to pay on is no placed order', async () => {
  const { beginning } = openCheckout({ charge: () => ({ status: 'Processing' }) });
  await checkout().initialize(beginning);
  checkout().setSelectedPaymentMethod({ method: 'PayPal' });
  expect((await place(beginning.userId)).outcomes).toEqual(['failed']);
});

test('a refused charge is a failure, even if the bag was emptied on another phone', async () => {
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  answers[CHARGE] = { status: 400 };
  answers[`GET /commerce/v1/bags/${beginning.bagId}`] = { body: { ...emptyBagData, id: beginning.bagId } };
  expect((await place(beginning.userId)).outcomes).toEqual(['failed']);
});

test('a typed card that a payment in another tab has taken off the order has to be typed anew', async () => {
  const { beginning, answers, countCharges } = openCheckout();
  await checkout().initialize(beginning);
  const instrument = { id: 'typed', method: 'CreditCard', option: 'VISA', amounts: [] };
  checkout().setNewlyAddedCreditCard(instrument);
  checkout().setSelectedPaymentMethod({ method: 'CreditCard', instrument });
  answers['PUT /payment/v1/intents/*/instruments/*'] = { status: 404 };
  expect((await place(beginning.userId)).outcomes).toEqual(['failed']);
  expect(countCharges()).toBe(0);
  expect(checkout().newlyAddedCreditCard).toBeUndefined();
  expect(checkout().selectedPaymentMethod).toBeUndefined();
});

test('a charge that was under way when the app was closed is not made again', async () => {
  const { beginning, answers, orders, countCharges } = openCheckout();
  await checkout().initialize(beginning);
  const letGo = hold(answers, CHARGE);
  void place(beginning.userId);
  await waitFor(() => expect(countCharges()).toBe(1));
  await checkout().initialize(beginning);
  const placing = place(beginning.userId);
  await flushPromises();
  letGo();
  expect((await placing).outcomes).toEqual(['placed']);
  expect(countCharges()).toBe(1);
  expect(checkout().checkoutData!.id).toBe(orders[0]!.id);
});

describe('a payment page', () => {
  const redirect = () => ({ status: 'Processing', redirectUrl: 'https://bank.example/1' });

  test('that was left gives way to a new order, with a typed card forgotten', async () => {
    const { beginning, orders } = openCheckout({ charge: redirect });
    await checkout().initialize(beginning);
    checkout().setSelectedPaymentMethod({ method: 'PayPal' });
    const { outcomes, handlers } = await place(beginning.userId);
    expect(checkout()).toMatchObject({ isLoading: true, paymentWebViewIsVisible: true });

    checkout().setPaymentWebViewIsVisible(false);
    await checkout().verifyCheckoutChargeStatus(handlers);
    await checkout().patchCheckout(true);
    expect(outcomes).toEqual(['redirected']);
    expect(orders).toHaveLength(2);
    expect(checkout()).toMatchObject({ checkoutData: { id: 101 }, isLoading: false });
  });

  test('that was paid after it was left is found before anything else is charged', async () => {
    const { beginning, orders, payAtProvider, countCharges } = openCheckout({ charge: redirect });
    await checkout().initialize(beginning);
    await place(beginning.userId);
    await checkout().initialize(beginning);
    payAtProvider(orders[0]!);
    expect((await place(beginning.userId)).outcomes).toEqual(['placed']);
    expect(countCharges()).toBe(1);
    expect(checkout().checkoutData!.id).toBe(orders[0]!.id);
  });

  test('that was paid and whose outcome could not be read is thanked for when the order can’t be changed', async () => {
    const { beginning, answers, orders, payAtProvider } = openCheckout({ charge: redirect });
    const onPaidBefore = jest.fn();
    await checkout().initialize({ ...beginning, onPaidBefore });
    const { handlers } = await place(beginning.userId);
    payAtProvider(orders[0]!);
    const READ = 'GET /checkout/v1/orders/*/charges/*';
    const read = answers[READ]!;
    answers[READ] = 'no answer';
    await checkout().verifyCheckoutChargeStatus(handlers);
    expect(checkout().error).toBe('fetchCharges');
    answers[READ] = read;
    await checkout().patchCheckout(true);
    expect(onPaidBefore).toHaveBeenCalledTimes(1);
    expect(checkout()).toMatchObject({ checkoutData: { id: orders[0]!.id }, error: undefined });
  });

  test('that a member has paid late is not told of to whoever comes after the logout', async () => {
    const { beginning, orders, payAtProvider, store } = openCheckout({ charge: redirect });
    await checkout().initialize(beginning);
    await place(beginning.userId);
    payAtProvider(orders[0]!);
    store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
    expect(await findMissedPayment()).toBeUndefined();
    store.dispatch(doSetCredentials({ email: MEMBER.email, password: 'Sneakers-1' }));
    store.dispatch(doLoginSuccess(MEMBER));
    expect((await findMissedPayment())?.order.id).toBe(orders[0]!.id);
  });

  test('that was paid leaves nothing to order, which is no failure', async () => {
    const { beginning, orders, payAtProvider } = openCheckout({ charge: redirect });
    await checkout().initialize(beginning);
    await place(beginning.userId);
    payAtProvider(orders[0]!);
    const onPaidBefore = jest.fn();
    await checkout().initialize({ ...beginning, onPaidBefore });
    expect(onPaidBefore).toHaveBeenCalledTimes(1);
    expect(checkout()).toMatchObject({ checkoutData: { id: orders[0]!.id }, error: undefined });
  });
});

describe('a checkout that was left', () => {
  test('leaves the thanks for a later purchase by Apple Pay as they are', async () => {
    const { beginning, answers } = openCheckout();
    await checkout().initialize(beginning);
    await place(beginning.userId);
    const [payment] = getStoreState().keptPayments;
    const letGo = hold(answers, 'POST /checkout/v1/orders');
    const left = checkout().initialize(beginning);
    await flushPromises();
    checkout().showPaidOrder(payment!, 'Cart');
    letGo();
    await left;
    expect(checkout()).toMatchObject({ checkoutData: { id: 100 }, isLoading: false, isInitializing: false });
  });

  test('never gives its order to the next shopper', async () => {
    const { beginning, answers } = openCheckout();
    const letGo = hold(answers, 'POST /checkout/v1/orders');
    const left = checkout().initialize(beginning);
    await flushPromises();
    await checkout().initialize({ bagId: GUEST.bagId, userId: GUEST.id });
    const order = checkout().checkoutData;
    letGo();
    await left;
    expect(order).toBeDefined();
    expect(checkout()).toMatchObject({ checkoutData: order, shippingAddress: undefined, isLoading: false });
  });

  test('doesn’t renew the next order when it learns that its own takes no more changes', async () => {
    const redirect = () => ({ status: 'Processing', redirectUrl: 'https://bank.example/1' });
    const { beginning, answers, orders } = openCheckout({ charge: redirect });
    await checkout().initialize(beginning);
    await place(beginning.userId);
    await checkout().initialize(beginning);
    const patch = answers[PATCH] as (request: Request) => Answer;
    answers[PATCH] = request => (request.path.endsWith('101') ? UNKNOWN_ORDER : patch(request));
    const letGo = hold(answers, 'GET /checkout/v1/orders/*/charges/*');
    const left = checkout().patchCheckout(true);
    await flushPromises();
    await checkout().initialize(beginning);
    letGo();
    await left;
    expect(orders).toHaveLength(3);
    expect(checkout()).toMatchObject({ checkoutData: { id: 102 }, error: undefined });
  });

  test('doesn’t mix its changes with those of the next order', async () => {
    const { beginning, answers } = openCheckout();
    const letGo = hold(answers, PATCH);
    const left = checkout().initialize(beginning);
    await waitFor(() => expect(checkout().checkoutData).toBeDefined());
    await flushPromises();
    const next = checkout().initialize(beginning);
    await waitFor(() => expect(checkout().checkoutData?.id).toBe(101));
    letGo();
    await Promise.all([left, next]);
    expect(checkout()).toMatchObject({ checkoutData: { id: 101 }, error: undefined, isLoading: false });
    expect(total()).toBe(155);
  });
});

test('a guest without a known address has an order and nothing that is sent with it', async () => {
  const { beginning, getRequests } = openCheckout({ isMember: false, cards: [] });
  await checkout().initialize(beginning);
  expect(checkout()).toMatchObject({ shippingAddress: undefined, isLoading: false, error: undefined });
  expect(getRequests(PATCH)).toHaveLength(0);
});
