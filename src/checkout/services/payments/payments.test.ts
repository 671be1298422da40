/*
 * Pays orders through the app's own code against a platform that is started once for all tests,
 * and compares what the app tells with what the platform says was paid. A test opens a shop with a
 * guest and a shoe in the bag, makes an order, then sets rules for how the platform answers
 * certain requests, and pays. Rules and orders outlive a test, so opening a shop clears the rules,
 * and a rule must be set after that. The clock stands still except when the app pauses, so
 * deadlines pass by pauses alone.
 */
import { getToken } from '@/api/tokens/provider';
import { doFetchBagDetails } from '@/bag/operations';
import { deleteBagItem, fetchBagDetails, postBagItem } from '@/bag/requests';
import { getInitialInputState } from '@/checkout/services/addressForm';
import { startLocalPlatform } from '@/checkout/testing/localPlatform';
import { settings } from '@/platform/settings';
import { turns } from '@/platform/turns';
import { doLoginSuccess, doSetCredentials } from '@/session/actions';
import { doPostRegisteredUser } from '@/session/operations/account';
import { doPostGuestUser } from '@/session/operations/guest';
import { getActiveUserProfile } from '@/session/slices/profile';
import { MEMBER, openApp } from '@/testing/openApp';

import { getPaymentDetails, postAndVerifyPaymentInstrument } from '../instruments';
import type { CheckoutResponse } from '../order';
import { patchCheckoutWithForm, postCheckout } from '../orderRequests';
import type { OrderedItem } from '../orderRequests';
import { findMissedPayment, settleCharge } from './earlierPayments';
import { findKeptPayment, forgetPayment, getKeptPayments } from './keptPayments';
import { explainFailure, payOrder } from './payOrder';
import type { PaymentResult } from './payOrder';

/** The half minute for which the app waits goes by in half a second. */
jest.mock('@/utils/pause', () => ({
  // Code that compares Date.now() with a deadline sees the full wait go by. Thanks noted just now,
  // for instance, are out of date after six pauses of 500 ms, because 3000 is no longer less than
  // LONGEST_THANKS.
  pause: (ms: number) =>
    new Promise<void>(resolve => {
      jest.setSystemTime(Date.now() + ms);
      // A real timer, which leaves room for answers to arrive between two questions.
      setTimeout(resolve, 25);
    }),
}));
beforeEach(() => {
  // The clock has to be faked for setSystemTime. The timers listed stay real: nobody advances
  // faked ones here, so a faked setTimeout would leave each pause waiting for ever.
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate', 'nextTick', 'queueMicrotask'],
  });
});
afterEach(() => void jest.useRealTimers());

/**
 * Assigned in beforeAll, so it can be read inside tests and hooks, but not while the tests are
 * being declared.
 */
let platform: Awaited<ReturnType<typeof startLocalPlatform>>;
beforeAll(async () => {
  platform = await startLocalPlatform();
});
afterAll(() => platform.stop());

const SHOE = { productId: 1001, merchantId: 11218, size: 28, scale: 16319, quantity: 1 };
/**
 * Another productId is all it takes: hasAnyOf compares nothing else, so an order of this shoe has
 * no product in common with one of SHOE.
 */
const OTHER_SHOE = { ...SHOE, productId: 1002 };
const ADDRESS = {
  ...getInitialInputState(),
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  zipCode: '10001',
  city: 'New York',
  state: { id: 46, name: 'New York', code: 'NY', countryId: 216 },
  phone: '5550100',
  email: 'robin@shop.example',
};

/** A guest with a shoe in the bag, and the orders that are made of it. */
async function openShop() {
  // A rule with `times: 99` is seldom used up, and the rest of it would disturb the next test.
  await platform.control('DELETE', 'rules');
  // The platform also knows the orders of other tests. These ids limit listPaid to the ones made
  // here.
  const orderIds: number[] = [];
  const { store } = openApp({
    '**': platform.answer,
    // As with an ad blocker.
    [`GET ${settings.IP_ECHO_URL}`]: 'no answer',
  });
  await store.dispatch(doPostGuestUser({ forcePost: true }));
  // Looked up at each call, because logIn and register change who the shopper is.
  const getShopper = () => getActiveUserProfile(store.getState().user);
  // Taken once, while the guest is the shopper, so that `ask` still speaks for the guest after
  // logIn or register.
  const { accessToken } = await getToken();
  const ask = (id: number) =>
    platform.answer({
      method: 'PATCH',
      path: `/checkout/v1/orders/${id}`,
      query: {},
      headers: { Authorization: `Bearer ${accessToken}` },
      body: {},
    });

  // The methods reach each other through `shop` and not through `this`, so one can be handed over
  // by itself, as `shop.removeShoe` is to `pay`.
  const shop = {
    fetchBag: () => store.dispatch(doFetchBagDetails()),
    /** Another phone does that too. */
    addShoe: () => postBagItem(getShopper().bagId, SHOE),

    /** Another phone has done so, or has bought it. */
    async removeShoe() {
      // Uses the requests directly and dispatches nothing, so the app goes on with the bag it read
      // before. The bag must have an item, since the first one is taken unchecked.
      const { bagId } = getShopper();
      const { items } = await fetchBagDetails(bagId);
      await deleteBagItem(bagId, items[0]!.id);
    },

    // The old shoe goes first, because removeShoe takes whatever is first in the bag. The final
    // fetch matters: closeAbandonedPayments goes by the bag in the store, which would otherwise
    // still show the old shoe.
    async exchangeShoe() {
      await shop.removeShoe();
      await postBagItem(getShopper().bagId, OTHER_SHOE);
      await shop.fetchBag();
    },

    // Orders the current bag, or a list of items that needn't be in it. The id is noted before the
    // address is sent, so listPaid knows the order even if that second step fails.
    async order(bagIdOrItemList: string | OrderedItem[] = getShopper().bagId): Promise<CheckoutResponse> {
      const { id: orderId } = await postCheckout({ bagIdOrItemList });
      orderIds.push(orderId);
      const addresses = { shippingFormData: ADDRESS, billingFormData: ADDRESS };
      return patchCheckoutWithForm({ orderId, ...addresses, isLoggedIn: false });
    },

    pay: (
      order: CheckoutResponse,
      method: 'CreditCard' | 'PayPal' = 'CreditCard',
      whileAttaching?: () => Promise<void>,
    ): Promise<PaymentResult> =>
      payOrder({
        order,
        caller: 'test',
        // Runs after the first look at earlier payments and before the bag is compared with the
        // order. What `whileAttaching` does is therefore a change at the last moment, which only
        // the later check can notice.
        async attach() {
          await whileAttaching?.();
          const { email } = ADDRESS;
          const userId = getShopper().id;
          const instrument = await postAndVerifyPaymentInstrument({
            ...getPaymentDetails({ order, userId, billingEmail: email }),
            // The local platform charges it at once, as it does a card.
            paymentMethodCode: method === 'CreditCard' ? 'ApplePay' : method,
          });
          // payOrder goes by this `method`, not by the code sent with the instrument. A
          // "CreditCard" is thus treated as a card throughout, with a deadline for charges that
          // get no answer.
          return { order, userId, email, paidWith: { method, instrument } };
        },
      }),

    /** The orders that were paid, as their guest is told. */
    async listPaid(): Promise<number[]> {
      // Promise.all keeps the order of the ids, so each answer is found by its index, and the paid
      // orders are listed in the order in which they were made.
      const answers = await Promise.all(orderIds.map(ask));
      return orderIds.filter((_, index) => JSON.stringify(answers[index]).includes('10016'));
    },
    async register() {
      const form = { email: 'kim@shop.example', password: 'Sneakers-1', firstName: 'Kim', lastName: 'Lee' };
      await store.dispatch(doPostRegisteredUser({ ...form, name: 'Kim Lee' }));
      await shop.fetchBag();
    },
    /** In another browser tab. */
    logIn() {
      // Dispatched without waiting for anything, so the shopper changes at once, even in the
      // middle of a payment.
      store.dispatch(doSetCredentials({ email: MEMBER.email, password: 'Sneakers-1' }));
      store.dispatch(doLoginSuccess(MEMBER));
    },
  };
  // The new guest's empty bag is there before the shoe is in it, and not after.
  await shop.fetchBag();
  await shop.addShoe();
  await shop.fetchBag();
  return shop;
}

const setRule = (rule: object, path = 'POST /checkout/v1/orders/*/charges') => {
  const [method, pattern] = path.split(' ');
  return platform.control('POST', 'rules', { method, path: pattern, times: 1, ...rule });
};

/**
 * Carries the code that listPaid looks for.
 */
const ORDER_PAID = { status: 400, body: { errors: [{ code: 10016, message: 'It is paid.' }] } };

const DECLINED = { status: 500, body: { errors: [{ code: 1, message: 'Your card was declined.' }] } };

type Shop = Awaited<ReturnType<typeof openShop>>;
const nothing = () => undefined;

/** What becomes of the charge, and what else happens before the app asks. */
test.each<[string, object, (shop: Shop) => unknown]>([
  ['whose answer is lost', { lost: true }, nothing],
  ['that is carried out after a gateway has given up', { status: 504, late: 200 }, nothing],
  ['that is carried out after the connection has broken', { lost: true, late: 200 }, nothing],
  ['that is carried out, and told as failed', { ...DECLINED, overlay: true }, nothing],
  ['for a shoe that another phone puts into the bag again', { lost: true }, shop => shop.addShoe()],
  ['during which somebody logs in from another tab', { lost: true, delay: 50 }, shop => shop.logIn()],
])('a charge %s is told as paid, and paid once', async (_, rule, act) => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule(rule);
  const paying = shop.pay(order);
  // A payment is kept just before its charge is sent. Waiting for that makes `act` happen after
  // the last checks, while payOrder is still busy.
  while (getKeptPayments().length === 0) await new Promise(setImmediate);
  await act(shop);
  expect(await paying).toMatchObject({ kind: 'placed', payment: { order: { id: order.id } } });
  expect(await shop.listPaid()).toEqual([order.id]);
});

test('a bag that another phone buys at the last moment is not charged', async () => {
  const shop = await openShop();
  const order = await shop.order();
  // The bag no longer matches the order when it is compared, and no earlier payment explains that,
  // so the result is "closed" and not a failure.
  expect(await shop.pay(order, 'CreditCard', shop.removeShoe)).toEqual({ kind: 'closed' });
  expect(await shop.listPaid()).toEqual([]);
});

test('a payment page whose address is lost on the way opens at the next press, and takes the money once', async () => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule({ lost: true });
  expect(await shop.pay(order, 'PayPal')).toMatchObject({ kind: 'failed', reason: 'unreachable' });
  const result = await shop.pay(order, 'PayPal');
  // Narrows the type for the lines below, and names the actual kind if the test fails here.
  if (result.kind !== 'redirected') throw new Error(result.kind);
  await platform.visit(`${new URL(result.charge.redirectUrl!).pathname}/pay`);
  expect(await settleCharge(result.payment)).toMatchObject({ state: 'paid' });
});

test('a tab that was stopped for so long that another one may have paid charges nothing', async () => {
  const shop = await openShop();
  const order = await shop.order();
  // Takes the place of one turn only. `isOver` is asked right before the charge, after the
  // instrument is attached, and its `true` ends the attempt there.
  jest.spyOn(turns, 'inTurn').mockImplementationOnce((_, work) => work(() => true));
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed' });
  expect(await shop.listPaid()).toEqual([]);
});

test('a payment method that a busy platform doesn’t take is not to blame', async () => {
  const shop = await openShop();
  // This fails while the instrument is attached, before any charge. The error is no PaymentError,
  // so payOrder itself has to choose "unreachable" over "other".
  await setRule({ status: 429 }, 'POST /payment/v1/intents/*/instruments');
  expect(await shop.pay(await shop.order())).toMatchObject({ kind: 'failed', reason: 'unreachable' });
});

test.each([
  ['never arrived', 502],
  ['arrived with a token that has just run out', 401],
])('a charge that %s is a failure, and can be made again', async (_, status) => {
  const shop = await openShop();
  // Both are made before either is charged, and have the same shoe. Paying the second therefore
  // first has to settle what became of the first.
  const [order, other] = [await shop.order(), await shop.order()];
  await setRule({ status });
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'unreachable' });
  expect(await findMissedPayment()).toBeUndefined();
  expect(await shop.pay(other)).toMatchObject({ kind: 'placed' });
  expect(await shop.listPaid()).toEqual([other.id]);
  // A placed payment stays in the list until its thanks have been seen, which nobody does here.
  // The failed one has to be gone.
  expect(getKeptPayments().map(({ order: { id } }) => id)).toEqual([other.id]);
});

test('a card that is declined with status 500 and a reason is told at once, and the next one charged at once', async () => {
  const shop = await openShop();
  await setRule(DECLINED);
  const begin = Date.now();
  const result = await shop.pay(await shop.order());
  expect(result.kind === 'failed' && explainFailure(result)).toBe('Your card was declined.');
  expect(await shop.pay(await shop.order())).toMatchObject({ kind: 'placed' });
  // Only pauses move this clock, so the limit is on how long the app chose to wait, not on how
  // fast the test runs.
  expect(Date.now() - begin).toBeLessThan(5000);
});

test('an order whose first charge is carried out after a second one was refused is paid', async () => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule({ status: 502 });
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'unreachable' });
  // When this charge is refused, the payment kept for the first one is put back, because its
  // `unansweredUntil` isn't 0. If it were forgotten instead, findMissedPayment would have nothing
  // to ask about.
  await setRule({ status: 400 });
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'refused' });
  await setRule(ORDER_PAID, 'PATCH /checkout/v1/orders/*');
  expect(await findMissedPayment()).toMatchObject({ order: { id: order.id } });
});

test('an order whose first charge is carried out while the shopper is on a payment page is paid', async () => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule({ status: 502 });
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'unreachable' });
  // The wallet charge adds no deadline of its own, but `keep` takes the larger of 0 and the
  // earlier `unansweredUntil`. The unanswered card charge thus stays on record while the page is
  // open.
  const result = await shop.pay(order, 'PayPal');
  if (result.kind !== 'redirected') throw new Error(result.kind);
  await setRule(ORDER_PAID, 'PATCH /checkout/v1/orders/*');
  expect(await settleCharge(result.payment)).toMatchObject({ state: 'paid' });
});

test('a payment whose provider tells the platform later than the shopper is paid', async () => {
  const shop = await openShop();
  const order = await shop.order();
  const result = await shop.pay(order, 'PayPal');
  if (result.kind !== 'redirected') throw new Error(result.kind);
  await platform.visit(`${new URL(result.charge.redirectUrl!).pathname}/pay`);
  // Used up by the first question, which finds the charge still open. As the page has finished,
  // settleCharge pauses for a second and asks again; without `true` it would return "open" at
  // once.
  await setRule({ overlay: true, body: { status: 'Processing' } }, 'GET /checkout/v1/orders/*/charges/*');
  expect(await settleCharge(result.payment, true)).toMatchObject({ state: 'paid' });
});

describe('an order whose payment page was left', () => {
  async function leavePage() {
    const shop = await openShop();
    const order = await shop.order();
    const result = await shop.pay(order, 'PayPal');
    if (result.kind !== 'redirected') throw new Error(result.kind);
    // Handed out as a function, so that each test decides whether the shopper pays before or after
    // the next order.
    const payThere = () => platform.visit(`${new URL(result.charge.redirectUrl!).pathname}/pay`);
    return { shop, order, payThere };
  }

  test('can’t be paid there any more once another one is charged', async () => {
    const { shop, payThere } = await leavePage();
    const next = await shop.order();
    expect(await shop.pay(next)).toMatchObject({ kind: 'placed', payment: { order: { id: next.id } } });
    await payThere();
    expect(await shop.listPaid()).toEqual([next.id]);
  });

  test('and that was paid there after all is thanked for, in place of another charge', async () => {
    const { shop, order, payThere } = await leavePage();
    const next = await shop.order();
    await payThere();
    // The earlier order turns out to be paid when it is about to be closed. The result names that
    // one, and `next` is never charged.
    expect(await shop.pay(next)).toMatchObject({
      kind: 'placed',
      payment: { order: { id: order.id } },
    });
    expect(await shop.listPaid()).toEqual([order.id]);
  });

  test.each([
    ['by the same guest', nothing],
    ['with a new account', (shop: Shop) => shop.register()],
  ])('can’t be paid there once its shoe has left the bag and another one is bought %s', async (_, act) => {
    const { shop, order, payThere } = await leavePage();
    await act(shop);
    await shop.exchangeShoe();
    const next = await shop.order();
    expect(await shop.pay(next)).toMatchObject({ kind: 'placed', payment: { order: { id: next.id } } });
    // The two orders share no product, so the left one is closed in the background and payOrder
    // doesn't wait for it. Visiting the page sooner might still get it paid.
    while (findKeptPayment(order.id)) await new Promise(setImmediate);
    await payThere();
    // Says nothing of `next`: listPaid asks as the guest, while that order may belong to the new
    // account.
    expect(await shop.listPaid()).not.toContain(order.id);
  });

  test.each([400, 500])(
    'hinders nobody when its instrument stays by refusal %d, and may be paid',
    async status => {
      const { shop, order, payThere } = await leavePage();
      const next = await shop.order();
      // `status` comes after the spread, so it replaces the 500 of DECLINED while the message
      // stays.
      await setRule({ ...DECLINED, status, times: 9 }, 'DELETE /payment/v1/intents/*');
      expect(await shop.pay(next)).toMatchObject({ kind: 'placed', payment: { order: { id: next.id } } });
      // Otherwise findMissedPayment would wait until these thanks are out of date and then return
      // `next`, as the newest paid one.
      forgetPayment(next.id);
      await payThere();
      expect((await findMissedPayment())?.order.id).toBe(order.id);
    },
  );

  test('hinders nobody from buying another shoe when it can’t be closed, and is thanked for when it is paid', async () => {
    const { shop, order, payThere } = await leavePage();
    await shop.exchangeShoe();
    const next = await shop.order();
    // Closing fails only in the background here, because the shoes differ. The payment isn't known
    // to be unpaid, so it is kept and can be found later.
    await setRule({ status: 503, times: 9 }, 'DELETE /payment/v1/intents/*');
    expect(await shop.pay(next)).toMatchObject({ kind: 'placed', payment: { order: { id: next.id } } });
    forgetPayment(next.id);
    await payThere();
    expect((await findMissedPayment())?.order.id).toBe(order.id);
  });

  test('can still be paid there while its shoe is in the bag and another one is bought without the bag', async () => {
    const { shop, order, payThere } = await leavePage();
    const { productId, merchantId, size, quantity } = OTHER_SHOE;
    // The bag still has the first shoe, so its payment isn't abandoned, and the products differ,
    // so it isn't settled before this charge either. The variant reads "1002-28".
    const next = await shop.order([{ productId, merchantId, quantity, variantId: `${productId}-${size}` }]);
    expect(await shop.pay(next)).toMatchObject({ kind: 'placed', payment: { order: { id: next.id } } });
    await payThere();
    expect(await shop.listPaid()).toEqual([order.id, next.id]);
  });

  test('hinders nobody when the platform has forgotten its charge', async () => {
    const { shop } = await leavePage();
    const next = await shop.order();
    await setRule({ status: 404, times: 9 }, 'GET /checkout/v1/orders/*/charges/*');
    expect(await shop.pay(next)).toMatchObject({ kind: 'placed' });
  });

  test.each([
    ['asked for', 'PATCH /checkout/v1/orders/*'],
    ['closed', 'DELETE /payment/v1/intents/*'],
  ])('keeps the next one from being charged while it can’t be %s', async (_, path) => {
    const { shop } = await leavePage();
    const next = await shop.order();
    await setRule({ status: 404, times: 9 }, 'GET /checkout/v1/orders/*/charges/*');
    await setRule({ status: 503, times: 2 }, path);
    // Thrown while earlier payments are settled, before anything is attached or kept for `next`.
    // The same order can therefore be paid once the rules are gone.
    expect(await shop.pay(next)).toMatchObject({ kind: 'failed', reason: 'unreachable' });
    expect(await shop.listPaid()).toEqual([]);
    await platform.control('DELETE', 'rules');
    expect(await shop.pay(next)).toMatchObject({ kind: 'placed' });
  });
});

test('an order that was paid just before the bag is read for another attempt is thanked for', async () => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule({ lost: true });
  // The app can't find out what became of the charge however often it asks, so it gives up with
  // "unanswered" and keeps the payment with its deadline.
  await setRule({ status: 503, times: 99 }, 'PATCH /checkout/v1/orders/*');
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'unanswered' });
  await platform.control('DELETE', 'rules');
  // Answers one question as if nothing were paid, so the first look at earlier payments lets the
  // attempt go on. The bag then no longer matches, and the second look, with the rule used up,
  // finds the payment.
  await setRule({ status: 200, body: {} }, 'PATCH /checkout/v1/orders/*');
  expect(await shop.pay(order)).toMatchObject({ kind: 'placed', payment: { order: { id: order.id } } });
});

test('a first charge that is refused as if the order were paid is a failure', async () => {
  const shop = await openShop();
  await setRule(ORDER_PAID);
  // The same answer counts as success only if an earlier charge of this order was left unanswered.
  // Here there is none, so it is taken as an ordinary refusal.
  expect(await shop.pay(await shop.order())).toMatchObject({ kind: 'failed', reason: 'refused' });
});

test('an order that turns out to be paid while it is charged again is no failure', async () => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule({ lost: true });
  await setRule({ status: 503, times: 99 }, 'PATCH /checkout/v1/orders/*');
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'unanswered' });
  await platform.control('DELETE', 'rules');
  // The first charge is carried out only after the app has asked.
  await setRule({ status: 200, body: {} }, 'PATCH /checkout/v1/orders/*');
  // With the first look and the bag both silent, the charge is really sent. This refusal then
  // proves that the earlier one went through, since its `unansweredUntil` is still on record.
  await setRule(ORDER_PAID);
  // Its bag would tell too.
  await setRule({ status: 503, times: 9 }, 'GET /commerce/v1/bags/*');
  expect(await shop.pay(order)).toMatchObject({ kind: 'placed', payment: { order: { id: order.id } } });
});

test('a payment whose guest has logged in meanwhile is still thanked for, others are not hidden by it', async () => {
  const shop = await openShop();
  const order = await shop.order();
  await setRule({ lost: true });
  await setRule({ status: 503, times: 99 }, 'PATCH /checkout/v1/orders/*');
  expect(await shop.pay(order)).toMatchObject({ kind: 'failed', reason: 'unanswered' });
  // Comes after the attempt, so the payment was kept with the guest's `userId` and `isGuest`.
  // Those stay as they are when the shopper changes.
  shop.logIn();
  await platform.control('DELETE', 'rules');
  expect((await findMissedPayment())?.order.id).toBe(order.id);
});
