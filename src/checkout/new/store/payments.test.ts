/*
 * Checks how an order gets paid when answers are lost, late or refused, when the app is closed
 * halfway, and when a payment page is left. A test opens a fake platform, whose `answers` map a
 * request to its reply and can be swapped while the test runs, then initializes the checkout and
 * places the order. What the shopper was told is read from `outcomes`, and what reached the
 * platform from `orders` and `countCharges`. Long waits run on Jest's fake clock, which is
 * switched on only after the setup has finished with real timers.
 */
import { waitFor } from '@testing-library/react-native';

import { findMissedPayment } from '@/checkout/services/payments/earlierPayments';
import { forgetPayment } from '@/checkout/services/payments/keptPayments';
import { openCheckout } from '@/checkout/testing/openCheckout';
import { doLoginSuccess, doPostGuestUserSuccess, doSetCredentials } from '@/session/actions';
import { doEnterBackground, doEnterForeground } from '@/store/appState';
import { getStoreState, setWaitUntilKept } from '@/store/getStore';
import { GUEST, MEMBER } from '@/testing/openApp';
import { createDeferred, flushPromises } from '@/testing/promises';
import { pause } from '@/utils/pause';

import { checkout, hold, PATCH, place } from '../testing/placeOrder';

const CHARGE = 'POST /checkout/v1/orders/*/charges';

/** The platform may go on with a charge whose answer is lost, which is waited for. */
async function placeWithPatience(userId: number) {
  // The clock has to be fake before `place` starts, or its timeouts would run in real time. The
  // promise is not awaited until the clock has moved, since nothing else would move it.
  jest.useFakeTimers();
  const placing = place(userId);
  await jest.advanceTimersByTimeAsync(35000);
  jest.useRealTimers();
  return placing;
}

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
  // A promise that never settles leaves the request hanging for good, so only a time limit in the
  // checkout can end the wait. The 1000 ms allowed to this test are real time, while the 35
  // seconds pass on the fake clock.
  answers[PATCH] = () => new Promise(() => undefined);
  expect((await placeWithPatience(beginning.userId)).outcomes).toEqual(['failed']);
}, 1000);

test.each([
  ['what is in the bag', `GET /commerce/v1/bags/${MEMBER.bagId}`],
  ['how an earlier payment stands', 'GET /checkout/v1/orders/*/charges/*'],
])(
  'nothing is charged while the platform doesn’t say %s, and the shopper is soon told',
  async (_, question) => {
    // Read anew at each charge: with an address the payment stays 'Processing' and sends the
    // shopper to a page, and once the variable is cleared the next charge is 'Completed' at once.
    let redirectUrl: string | undefined = 'https://bank.example/1';
    const charge = () => ({ status: redirectUrl ? 'Processing' : 'Completed', redirectUrl });
    const { beginning, answers, countCharges } = openCheckout({ charge });
    await checkout().initialize(beginning);
    await place(beginning.userId);
    // Beginning again leaves a first payment behind whose outcome is open, so both the bag and
    // that payment have to be asked about before another charge.
    await checkout().initialize(beginning);
    redirectUrl = undefined;

    jest.useFakeTimers();
    const answer = answers[question]!;
    answers[question] = () => new Promise(() => undefined);
    const placeSoon = async () => {
      const placing = place(beginning.userId);
      await jest.advanceTimersByTimeAsync(15000);
      return (await placing).outcomes;
    };
    expect(await placeSoon()).toEqual(['failed']);
    // The one charge is that of the first `place`, so the refused attempt added none.
    expect(countCharges()).toBe(1);
    answers[question] = answer;
    expect(await placeSoon()).toEqual(['placed']);
    jest.useRealTimers();
  },
  2000,
);

test('a shop that answers nothing at all is soon told of', async () => {
  const { beginning, answers } = openCheckout();
  await checkout().initialize(beginning);
  Object.keys(answers).forEach(call => (answers[call] = () => new Promise(() => undefined)));
  jest.useFakeTimers();
  const placing = place(beginning.userId);
  await jest.advanceTimersByTimeAsync(15000);
  jest.useRealTimers();
  expect((await placing).outcomes).toEqual(['failed']);
}, 2000);

test('a slow line delays what has to be known before a charge, and refuses none', async () => {
  let redirectUrl: string | undefined = 'https://bank.example/1';
  const charge = () => ({ status: redirectUrl ? 'Processing' : 'Completed', redirectUrl });
  const { beginning, answers } = openCheckout({ charge });
  await checkout().initialize(beginning);
  await place(beginning.userId);
  await checkout().initialize(beginning);
  redirectUrl = undefined;

  jest.useFakeTimers();
  // `Object.entries` has copied the pairs before the loop starts, so each wrapper closes over the
  // original answer and not over itself.
  for (const [path, answer] of Object.entries(answers)) {
    answers[path] = async request => {
      await pause(10000);
      return typeof answer === 'function' ? answer(request) : answer;
    };
  }
  const placing = place(beginning.userId);
  // Room for 18 answers one after another, at 10 seconds each. A limit that gives up on a silent
  // platform must not cut off one that does answer.
  await jest.advanceTimersByTimeAsync(180000);
  jest.useRealTimers();
  expect((await placing).outcomes).toEqual(['placed']);
}, 2000);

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
  // The search has to be still undecided after the first second, because a payment forgotten at
  // that moment must no longer be reported. Another 3 seconds let it finish.
  await jest.advanceTimersByTimeAsync(1000);
  if (isRead) forgetPayment(100);
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  expect((await missed)?.order.id).toBe(isRead ? undefined : 100);
});

test('a payment that was missed is told of only when somebody looks at the app', async () => {
  const { beginning, store } = openCheckout();
  await checkout().initialize(beginning);
  await place(beginning.userId);
  jest.useFakeTimers();
  store.dispatch(doEnterBackground());
  const tell = jest.fn();
  void findMissedPayment().then(tell);
  await jest.advanceTimersByTimeAsync(10000);
  expect(tell).not.toHaveBeenCalled();
  store.dispatch(doEnterForeground());
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  await waitFor(() => expect(tell).toHaveBeenCalledWith(expect.objectContaining({ userId: MEMBER.id })));
});

test('an order is charged only when the device has kept that it will be', async () => {
  const { beginning, countCharges } = openCheckout();
  await checkout().initialize(beginning);
  const { promise, resolve: keep } = createDeferred();
  setWaitUntilKept(() => promise);
  const placing = place(beginning.userId);
  await waitFor(() => expect(getStoreState().keptPayments).toHaveLength(1));
  // By now the payment is in the store, but not yet confirmed as kept. Flushing gives a charge
  // that doesn't wait the chance to show up before the count is read.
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
  const { beginning, answers, changeBagElsewhere } = openCheckout();
  await checkout().initialize(beginning);
  // The bag is emptied while the charge is being answered, so a refusal and an empty bag coincide.
  // The refusal has to win, as an empty bag alone doesn't prove that the order was paid.
  answers[CHARGE] = () => {
    changeBagElsewhere(0);
    return { status: 400 };
  };
  expect((await place(beginning.userId)).outcomes).toEqual(['failed']);
});

test('a typed card that a payment in another tab has taken off the order has to be typed anew', async () => {
  const { beginning, answers, countCharges } = openCheckout();
  await checkout().initialize(beginning);
  const instrument = { id: 'typed', method: 'CreditCard', option: 'VISA', amounts: [] };
  // The card is held twice, as the newly typed one and as the selected one, and both have to go
  // once the platform no longer knows it.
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
  // `hold` keeps the charge unanswered until `letGo` is called, so the checkout can be begun again
  // in the middle of it, as after a restart.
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
    // The page was closed without paying. `outcomes` stays at 'redirected', because a cancelled
    // payment is neither a success nor an error to the handlers.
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
    // Paid only after the second `initialize`, so the checkout can learn of it no earlier than
    // while placing. It then reports the old order as placed and makes no second charge.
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
    // With the status unreadable, the checkout can tell neither success nor failure and stores
    // 'fetchCharges'. Once the status can be read again, `patchCheckout` discovers the payment and
    // calls `onPaidBefore`.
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
    // The guest takes the member's place in the session. The payment is kept but hidden, as the
    // second search shows by finding it once the member is back.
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
    // Here the payment is already made when the checkout begins, so `initialize` itself finds it,
    // shows the paid order and sets no error.
    await checkout().initialize({ ...beginning, onPaidBefore });
    expect(onPaidBefore).toHaveBeenCalledTimes(1);
    expect(checkout()).toMatchObject({ checkoutData: { id: orders[0]!.id }, error: undefined });
  });
});
