/*
 * Walks through the classic checkout on rendered screens while a stub answers for the platform,
 * and checks which orders, charges, alerts and routes come of it. openSteps leaves a test at the
 * delivery step, and goToReview goes on from there with a delivery and a payment. Tests steer the
 * flow by replacing entries of answers, mostly once the checkout is open, so that its first
 * requests still succeed. The web view's latest props and the store's alert serve to act for the
 * provider's page and the shopper.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { doFetchBagDetails } from '@/bag/operations';
import { emptyBagData } from '@/bag/slice';
import { makeBagLine } from '@/catalog/testing/products';
import { postCheckout } from '@/checkout/services/orderRequests';
import { checkoutUrls } from '@/checkout/services/redirectPage';
import { makeCard, makeShippingOption, openCheckout } from '@/checkout/testing/openCheckout';
import { hideAlert } from '@/components/organisms/alert/slice';
import { cartTexts } from '@/localization/texts/cartTexts';
import { openClassicCheckout } from '@/navigation/navigateToCheckout';
import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import type { WebViewProps } from '@/platform/webView/types';
import { doLoginSuccess, doPostGuestUserSuccess } from '@/session/actions';
import { doLogoutUser } from '@/session/operations/account';
import { getStoreState } from '@/store/getStore';
import { GUEST, MEMBER } from '@/testing/openApp';
import { logBranchEvent } from '@/testing/platform/deepLinks';
import { createDeferred } from '@/testing/promises';
import { press, renderScreens } from '@/testing/renderScreens';
import type { Answer, Request } from '@/testing/stubPlatform';

import { CheckoutStackNavigator } from './CheckoutStackNavigator';
import { CONTINUE, goToDelivery, goToReview, openFromBag, openSteps } from './testing/openSteps';

/**
 * Jest lifts the mock below above this declaration and accepts an outside variable in it only if
 * its name begins with mock. It holds the props of the web view that was rendered last.
 */
let mockPage: WebViewProps | undefined;
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const THANKS = 'Thank you for your order!';
const AUTHORIZE = 'AUTHORIZE PAYMENT WITH PAYPAL';
const SAME_ADDRESS = 'Use shipping address for billing';
const CREATE = 'POST /checkout/v1/orders';
/**
 * Answers a charge that has to be finished on the provider's page. openPayPal waits until the web
 * view shows this same address.
 */
const processing = () => ({ status: 'Processing', redirectUrl: 'https://pay.example/1' });

const goBack = () => act(() => rootNavigationRef.goBack());
const getAlert = () => getStoreState().alert;
/**
 * Presses the second button of the alert. It throws if the alert has no such button, so a test has
 * to wait for the alert first.
 */
const answerAlert = () => act(() => getAlert().button2Props!.onPress!({ inputValue: '', isValid: true }));

/** A provider's page leads somewhere, which the web view reports more than once. */
const leadTo = (url: string) =>
  act(() => {
    // Both reports carry the same url, so the code that reacts to a return or a cancellation has
    // to cope with hearing of it twice.
    const state = { url, loading: true, canGoBack: false, canGoForward: false };
    mockPage!.onNavigationStateChange!(state);
    mockPage!.onNavigationStateChange!({ ...state, loading: false });
  });

/**
 * Refuses new orders and makes the bag say that something in it was unavailable. The bag keeps its
 * id and one line, so it is not taken for an emptied one.
 */
function sellOut({ answers, beginning: { bagId: id } }: ReturnType<typeof openCheckout>) {
  answers[CREATE] = { status: 400, body: { errors: [{ code: 10023, message: 'Sold out' }] } };
  const bag = { ...emptyBagData, id, count: 1, items: [makeBagLine()], hadUnavailableItems: true };
  answers[`GET /commerce/v1/bags/${id}`] = { body: bag };
}

/**
 * Returns with the provider's page open and one charge already counted. Tests that expect no
 * further payment therefore look for a count of 1, not 0.
 */
async function openPayPal(options?: Parameters<typeof openSteps>[0]) {
  const app = await openSteps({ charge: processing, ...options });
  await goToReview('PayPal');
  await press(AUTHORIZE);
  await waitFor(() => expect(mockPage?.source.uri).toBe('https://pay.example/1'));
  return app;
}

test('a saved card pays the sum on the screen with one press, and nothing leads back to the order', async () => {
  const { countCharges, getRequests } = await openSteps();
  await goToReview('VISA Ending in 1111', 'Service 2: $20');
  // The bag costs 150 and Service 2 costs 20. The instrument and the Purchase event below have to
  // name the same 170.
  await screen.findByText('$170.00');
  await press('PLACE ORDER');
  await screen.findByText(THANKS);
  expect(countCharges()).toBe(1);
  const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
  expect(instrument!.body).toMatchObject({ token: 'visa', amounts: [{ value: 170 }] });
  await goBack();
  expect(getCurrentRouteName()).toBe('CartScreen');
  await waitFor(() => expect(getStoreState().keptPayments).toEqual([]));
  const params = expect.objectContaining({ revenue: 170, customData: { fromScreen: 'Checkout' } });
  await waitFor(() =>
    expect(logBranchEvent).toHaveBeenCalledWith(expect.objectContaining({ eventName: 'Purchase', params })),
  );
});

test('another press while the card form comes up doesn’t lay the choice of payments over it', async () => {
  await openSteps();
  await goToReview('Credit or Debit Card');
  await screen.findByText('SUBMIT');
  // This button belongs to the delivery step, which is still mounted under the card form, so a
  // late press can reach it.
  await press(CONTINUE);
  expect(screen.queryByText('Select Payment Option')).toBeNull();
});

test('a card that wants its security code can’t pay without it', async () => {
  // Only the token differs from the default card: the label still reads VISA Ending in 1111, which
  // is why the test looks for that text.
  const { getRequests, countCharges } = await openSteps({
    cards: [makeCard('amex', { forceCvvRequest: true })],
  });
  await goToReview('VISA Ending in 1111');
  await press('PLACE ORDER');
  expect(countCharges()).toBe(0);
  await fireEvent.changeText(screen.getByPlaceholderText('CVV*'), '123');
  await press('PLACE ORDER');
  await screen.findByText(THANKS);
  const instruments = getRequests('POST /payment/v1/intents/*/instruments');
  // Comparing the whole list also shows that the first press, without a code, attached no
  // instrument.
  expect(instruments.map(({ body }) => body)).toEqual([
    expect.objectContaining({ token: 'amex', data: { cardCvv: '123' } }),
  ]);
});

test.each([
  ['VISA Ending in 1111', 'PLACE ORDER'],
  ['PayPal', AUTHORIZE],
])(
  'while the shop doesn’t answer nothing is paid by %s, and the next press pays the same order',
  async (method, button) => {
    const { answers, beginning, countCharges, orders } = await openSteps();
    await goToReview(method);
    const BAG = `GET /commerce/v1/bags/${beginning.bagId}`;
    const answer = answers[BAG]!;
    // This promise does not settle, so nothing but the app's own time limit can end the request.
    answers[BAG] = () => new Promise(() => undefined);
    await press(button);
    // Moves the fake clock far enough for the app to give up waiting for the bag.
    await act(() => jest.advanceTimersByTimeAsync(15000));
    expect(getAlert().subtitle).toMatch(/couldn't reach the shop/);
    // It would begin a new order.
    expect(getAlert().button2Props).toBeUndefined();
    expect(countCharges()).toBe(0);
    answers[BAG] = answer;
    await press(button);
    await act(() => jest.advanceTimersByTimeAsync(15000));
    await screen.findByText(THANKS);
    // A second order here would mean that the failed attempt had thrown away the first one.
    expect(orders).toHaveLength(1);
  },
);

describe('a payment page', () => {
  test('that leads back paid ends in thanks', async () => {
    const { orders, payAtProvider, countCharges } = await openPayPal();
    // The review step is the current route after going back, yet the return that the page reports
    // afterwards still has to count.
    await goBack();
    expect(getCurrentRouteName()).toBe('ReviewOrderScreen');
    // The payment is recorded before the page leads back, because the outcome is read from the
    // platform and not taken from the return url.
    payAtProvider(orders[0]!);
    await leadTo(checkoutUrls.returnUrl);
    await screen.findByText(THANKS);
    expect(countCharges()).toBe(1);
  });

  test('ends in thanks also when the shopper has logged out in another tab', async () => {
    const { store, orders, payAtProvider } = await openPayPal();
    // Replaces the session with a guest's while the page is open, so the order being paid belongs
    // to the earlier one.
    await act(() => store.dispatch(doPostGuestUserSuccess({ res: GUEST })));
    payAtProvider(orders[0]!);
    await leadTo(checkoutUrls.returnUrl);
    await screen.findByText(THANKS);
    // Gives late reactions to the changed session the time to take the thanks away, if there were
    // any.
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(screen.getByText('Order Number: MK100')).toBeTruthy();
  });

  test('that was left unpaid gives way to a new order', async () => {
    const { orders, countCharges, getRequests } = await openPayPal();
    await leadTo(checkoutUrls.cancelUrl);
    // Leaving the page is no error, so the shopper gets no alert.
    expect(getAlert().visible).toBe(false);
    await press(AUTHORIZE);
    await waitFor(() => expect(countCharges()).toBe(2));
    expect(orders).toHaveLength(2);
    // Orders count up from 100, so intent-101 belongs to the second one. It asks for 155, which is
    // the bag at 150 and delivery at 5.
    const [instrument] = getRequests('POST /payment/v1/intents/intent-101/instruments');
    expect(instrument!.body).toMatchObject({ amounts: [{ value: 155 }] });
  });

  test('that was left unpaid shows first what a new order costs, if that is another sum', async () => {
    const { orders, answers, countCharges } = await openPayPal();
    await leadTo(checkoutUrls.cancelUrl);
    const create = answers[CREATE] as () => object;
    answers[CREATE] = () => {
      const answer = create();
      // The order exists only once create() has run, so its total is raised afterwards. With
      // delivery at 5 the sum becomes 205 instead of 155.
      orders.at(-1)!.total = 200;
      return answer;
    };
    await press(AUTHORIZE);
    await screen.findByText(CONTINUE);
    expect(screen.getByText('$205.00')).toBeTruthy();
    // The count is still that of the first attempt: the press that met a new price did not charge
    // it.
    expect(countCharges()).toBe(1);
  });

  test('that was left unpaid leads to the delivery of a new order, if the chosen one is not offered any more', async () => {
    const { answers } = await openPayPal();
    await leadTo(checkoutUrls.cancelUrl);
    const PATCH = 'PATCH /checkout/v1/orders/*';
    const patch = answers[PATCH] as (request: Request) => { body: { checkoutOrder: object } };
    const shipping = makeShippingOption(3, 9);
    // Set after the first order got its delivery, so only later patches are affected. They offer
    // Service 3 at 9 and nothing else, and the chosen Service 1 is gone.
    answers[PATCH] = request => {
      const { body } = patch(request);
      const checkoutOrder = { ...body.checkoutOrder, checkoutOrderMerchants: [{ merchantId: 1, shipping }] };
      return { body: { ...body, checkoutOrder, shippingOptions: [shipping] } };
    };
    await press(AUTHORIZE);
    expect(await screen.findByRole('radio', { name: /Service 3/, checked: true })).toBeTruthy();
  });

  test('that was paid after it was left is found, and nothing else is charged', async () => {
    const { orders, payAtProvider, countCharges } = await openPayPal();
    await leadTo(checkoutUrls.cancelUrl);
    // The payment comes in after the page was left, so the next press has to look at the old order
    // before it makes another.
    payAtProvider(orders[0]!);
    await press(AUTHORIZE);
    await screen.findByText(THANKS);
    expect(screen.getByText('Order Number: MK100')).toBeTruthy();
    expect(countCharges()).toBe(1);
  });

  test('of which nobody can say how it ended is asked for again', async () => {
    const READ = 'GET /checkout/v1/orders/*/charges/*';
    const { orders, answers, payAtProvider } = await openPayPal();
    const read = answers[READ]!;
    payAtProvider(orders[0]!);
    // The page leads back, but reading the charge fails, so the app knows neither success nor
    // refusal.
    answers[READ] = 'no answer';
    await leadTo(checkoutUrls.returnUrl);
    await waitFor(() => expect(getAlert().title).toBe('Something went wrong. Please try again.'));
    answers[READ] = read;
    // This is the alert's first button, which asks for the outcome again. The read works by now
    // and finds the payment.
    await act(() => getAlert().buttonProps!.onPress!(''));
    await screen.findByText(THANKS);
  });

  describe('of which nobody can say how it ended lets the next attempt follow the bag', () => {
    /** The shopper closes the alert that offers to ask again. */
    async function loseOutcome({ store, answers }: Awaited<ReturnType<typeof openSteps>>) {
      // Loads the bag into the store as it is before the test changes it.
      await act(() => store.dispatch(doFetchBagDetails()));
      answers['GET /checkout/v1/orders/*/charges/*'] = 'no answer';
      await leadTo(checkoutUrls.returnUrl);
      await waitFor(() => expect(getAlert().visible).toBe(true));
      // Hides the alert without pressing its button, so the outcome stays unknown when the next
      // payment is tried.
      await act(() => store.dispatch(hideAlert()));
    }

    test('which has changed', async () => {
      // With this answer a saved card also leads to the provider's page, so the case is not tied
      // to PayPal.
      const app = await openSteps({ charge: processing });
      await goToReview('VISA Ending in 1111');
      await press('PLACE ORDER');
      await waitFor(() => expect(mockPage?.source.uri).toBe('https://pay.example/1'));
      await loseOutcome(app);
      app.changeBagElsewhere(2);
      await press('PLACE ORDER');
      await waitFor(() => expect(getCurrentRouteName()).toBe('DomesticCheckoutFormScreen'));
      expect(getAlert()).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
    });

    test('in which something has sold out', async () => {
      const app = await openPayPal();
      await loseOutcome(app);
      // Has to come after openPayPal, which needs an order that can still be created.
      sellOut(app);
      await press(AUTHORIZE);
      await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
    });
  });

  test('that refuses leads to another payment of a new order', async () => {
    const { orders } = await openPayPal();
    // Changes the stored charge, so the read that follows the return finds a refusal.
    orders[0]!.charges[0]!.status = 'Error';
    await leadTo(checkoutUrls.returnUrl);
    await waitFor(() => expect(getAlert().title).toBe('Error Charging Order'));
    expect(screen.getByText('RETRY WITH PAYPAL')).toBeTruthy();
    // The second button turns down the retry with PayPal. It creates the second order and leads to
    // its delivery step, where another payment can be chosen.
    await answerAlert();
    await screen.findByText(CONTINUE);
    expect(getCurrentRouteName()).toBe('ShippingOptionsScreen');
    expect(orders).toHaveLength(2);
  });
});

describe('a delivery that the platform refuses', () => {
  const PATCH = 'PATCH /checkout/v1/orders/*';
  const refuse = (code: number) => ({ status: 400, body: { errors: [{ code, message: 'No' }] } });

  /** The first order takes no delivery any more. */
  async function refuseOnce(code: number, newOptions = [makeShippingOption(1, 7)]) {
    // The order has its address by now, so the refusal below hits only the delivery.
    const app = await openSteps();
    const answer = app.answers[PATCH] as (request: Request) => { body: object };
    app.answers[PATCH] = request => {
      // The id of the first order ends in 100. Patches to a later one succeed and offer
      // newOptions, by default Service 1 at 7 instead of 5.
      if (request.path.endsWith('100')) return refuse(code);
      return { body: { ...answer(request).body, shippingOptions: newOptions } };
    };
    await press('Service 1: $5');
    await press(CONTINUE);
    return app;
  }

  test('for a reason that a new order may not have is sent to one, at its new price', async () => {
    const { orders } = await refuseOnce(10023);
    await screen.findByText('Select Payment Option');
    // The shopper picked Service 1 at 5, and the new order has to carry the 7 that it asks itself.
    expect(orders[1]!.body.shippingOption).toMatchObject({ price: 7, shippingService: { id: 1 } });
  });

  // The last number is the count of orders. Code 99 leads to no new order, so it stays at 1. Code
  // 10023 creates a second, which offers only Service 3, so the chosen Service 1 can't be sent to
  // it. An undefined list falls back to the default options.
  test.each([
    ['for another reason', 99, undefined, 1],
    ['and a new order doesn’t offer', 10023, [makeShippingOption(3, 9)], 2],
  ])('%s is told, and no order has it', async (_, code, newOptions, count) => {
    const { orders } = await refuseOnce(code, newOptions);
    await waitFor(() => expect(getAlert().title).toBe('Shipping Method Unavailable'));
    expect(orders).toHaveLength(count);
    expect(orders.every(({ body }) => !body.shippingOption)).toBe(true);
  });
});

test('an address that the order doesn’t take any more goes to a new order', async () => {
  const PATCH = 'PATCH /checkout/v1/orders/*';
  const { orders, answers } = await openSteps();
  const patch = answers[PATCH] as (request: Request) => object;
  const refusal = { status: 404, body: { errors: [{ code: 10018, message: 'There is no such order.' }] } };
  // Refuses the first order only, so the address can reach the one that replaces it.
  answers[PATCH] = request => (request.path.endsWith('100') ? refusal : patch(request));
  await goBack();
  await press('CONTINUE TO SHIPPING OPTIONS');
  await waitFor(() => expect(orders).toHaveLength(2));
  // The refused press created the second order but stayed on the form. It takes another press to
  // send the address there.
  await goToDelivery();
  expect(orders[1]!.body.shippingAddress).toMatchObject({ addressLine1: '1 Main St' });
});

test.each([
  ['an address', 'CONTINUE TO SHIPPING OPTIONS'],
  ['a delivery', CONTINUE],
])('a login that ends while %s is sent is no failure of the order', async (_, button) => {
  const { store, answers } = await openSteps({
    answers: { 'POST /account/v1/guestusers': { body: { ...GUEST, id: 8 } } },
  });
  // The logout starts while the request is under way and is not awaited, so the refusal arrives in
  // a session that is already ending. The guest with the id 8 is the one that takes over.
  answers['PATCH /checkout/v1/orders/*'] = () => {
    void store.dispatch(doLogoutUser());
    return { status: 400, body: { errors: [{ message: 'invalid username or password' }] } };
  };
  // A delivery has to be selected before it can be sent, whereas the address is sent from the form
  // one step back.
  if (button === CONTINUE) await press(/^Service 1/);
  else await goBack();
  await press(button);
  await waitFor(() => expect(getCurrentRouteName()).toBe('DomesticCheckoutFormScreen'));
  await screen.findByText('CONTINUE TO SHIPPING OPTIONS');
  // The refusal belongs to the ended login, so it must not be shown as a failure of the order.
  expect(getAlert().visible).toBe(false);
});

const PUT = 'PUT /checkout/v1/orders/*/promocodes';
const enterCode = async (inputValue: string) => {
  await press('Enter Promo Code');
  await act(() => getAlert().button2Props!.onPress!({ inputValue, isValid: true }));
};

test('a promo code is put on the order, and comes off with a new one', async () => {
  const { orders, answers } = await openSteps();
  const accept = answers[PUT]!;
  answers[PUT] = { status: 409, body: { errors: [{ message: 'It has expired.' }] } };
  await enterCode('OLD');
  await screen.findByText('It has expired.');

  answers[PUT] = accept;
  // The space at the end is deliberate: the order has to hold TEN without it.
  await enterCode('TEN ');
  // No delivery has been sent yet, so the sum is the bag's 150 less 10.
  await screen.findByText('$140.00');
  await press('Remove');
  await screen.findByText('$150.00');
  // The code stays on the first order. Removing it creates a second order without one, which gets
  // the address again.
  expect(orders.map(({ promocode }) => promocode)).toEqual(['TEN', undefined]);
  expect(orders[1]!.body.shippingAddress).toMatchObject({ addressLine1: '1 Main St' });
});

test('a promo code that has ended is left out of the order that replaces a refused one', async () => {
  const { orders, answers } = await openSteps();
  await enterCode('TEN');
  await screen.findByText('$140.00');
  await goToReview('PayPal');
  const expired = { status: 400, body: { errors: [{ code: 180001, message: 'TEN has expired.' }] } };
  // Both answers are needed. The refused charge brings up the alert, and the refused code keeps
  // TEN off the new order.
  Object.assign(answers, { [PUT]: expired, 'POST /checkout/v1/orders/*/charges': expired });
  await press(AUTHORIZE);
  await waitFor(() => expect(getAlert().subtitle).toBe('TEN has expired.'));
  await answerAlert();
  await screen.findByText(CONTINUE);
  expect(screen.getByText('TEN has expired.')).toBeTruthy();
  // Without the code the new order costs the full 150 and 5 for delivery.
  expect(screen.getByText('$155.00')).toBeTruthy();
  expect(orders).toHaveLength(2);
});

test('a card that was deleted on another phone gives way to the next one', async () => {
  const ATTACH = 'POST /payment/v1/intents/*/instruments';
  const cards = [makeCard('visa'), makeCard('amex', { cardLast4Numbers: '0005' })];
  const { answers } = await openSteps({ cards });
  const attach = answers[ATTACH]!;
  answers[ATTACH] = { status: 400 };
  // This is the same array that openSteps was given, so the card is gone the next time the cards
  // are read, though the screen may still list it.
  cards.shift();
  await goToReview('VISA Ending in 1111');
  // Attaching works again, so the second card can reach the review step.
  answers[ATTACH] = attach;
  await goToReview('VISA Ending in 0005');
  await screen.findByText('PLACE ORDER');
});

test('a delivery can’t be exchanged while the chosen one is being sent', async () => {
  const { orders, answers } = await openSteps();
  const PATCH = 'PATCH /checkout/v1/orders/*';
  const patch = answers[PATCH] as (request: Request) => Answer;
  // Holds back the answer to the patch, so that the test can press another delivery while the
  // first one is being sent.
  const { promise, resolve: letGo } = createDeferred();
  answers[PATCH] = request => promise.then(() => patch(request));
  await press('Service 2: $20');
  await press(CONTINUE);
  // Fires the event directly and looks among hidden elements too, since the option may not be
  // accessible while the request runs.
  await fireEvent.press(screen.getByText('Service 1: $5', { includeHiddenElements: true }));
  await act(letGo);
  await screen.findByText('Select Payment Option');
  expect(screen.getByRole('radio', { name: /Service 2/, checked: true })).toBeTruthy();
  // The order and the screen have to agree on Service 2, or the shopper would pay for another
  // delivery than the one shown.
  expect(orders[0]!.body.shippingOption).toMatchObject({ shippingService: { id: 2 } });
});

test('a bag that is bought on another phone during the last step is not bought again', async () => {
  const { store, changeBagElsewhere, countCharges } = await openSteps();
  await act(() => store.dispatch(doFetchBagDetails()));
  await goToReview('VISA Ending in 1111');
  // Zero stands for a bag that was emptied by a purchase elsewhere. It changes only at the review
  // step, so the check has to happen on the last press.
  changeBagElsewhere(0);
  await press('PLACE ORDER');
  await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
  expect(countCharges()).toBe(0);
});

test('a bag that changes on another phone is ordered anew, with its code and delivery, from the address on', async () => {
  const { store, orders, countCharges, changeBagElsewhere } = await openSteps();
  await act(() => store.dispatch(doFetchBagDetails()));
  await enterCode('TEN');
  await goToReview('PayPal', 'Service 2: $20');
  changeBagElsewhere(2);
  await press(AUTHORIZE);
  await waitFor(() => expect(getCurrentRouteName()).toBe('DomesticCheckoutFormScreen'));
  expect(getAlert()).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
  // The press that finds the changed bag must not pay for the old order.
  expect(countCharges()).toBe(0);
  await goToDelivery();
  await waitFor(() => expect(orders).toHaveLength(2));
  expect(orders[1]).toMatchObject({
    promocode: 'TEN',
    body: { shippingAddress: { addressLine1: '1 Main St' } },
  });
  expect(screen.getByRole('radio', { name: /Service 2/, checked: true })).toBeTruthy();
  // The stubbed order still costs 150: less 10 for TEN and plus 20 for Service 2 makes 160, so the
  // code and the delivery both came along.
  expect(screen.getByText('$160.00')).toBeTruthy();
});

describe('a checkout that opens', () => {
  test('from the bag once more makes a new order, also where one lies open', async () => {
    const { orders } = await openSteps();
    await openFromBag();
    expect(getCurrentRouteName()).toBe('DomesticCheckoutFormScreen');
    await goToDelivery();
    expect(orders).toHaveLength(2);
    expect(orders[1]!.body.shippingAddress).toBeDefined();
    // The first step back leads from delivery to the address, and the second to the bag. The
    // checkout that lay open before must not turn up in between.
    await goBack();
    await goBack();
    expect(getCurrentRouteName()).toBe('CartScreen');
  });

  test('once more sends the bill where it was to go', async () => {
    await openSteps();
    await goBack();
    // Switches off the shared address, so the form for the bill shows. Opening the checkout again
    // has to remember that choice.
    await press(SAME_ADDRESS);
    await openFromBag();
    expect(screen.getByText(/^Billing/i)).toBeTruthy();
  });

  test('with a bag that was paid for after all shows that order', async () => {
    const { orders, payAtProvider, countCharges } = await openPayPal();
    await leadTo(checkoutUrls.cancelUrl);
    // The payment arrives after the page was left and before the bag is opened again, so opening
    // has to find it instead of creating an order.
    payAtProvider(orders[0]!);
    await openFromBag();
    await screen.findByText(THANKS);
    expect(countCharges()).toBe(1);
  });

  test('with a bag that was bought elsewhere tells that it is empty', async () => {
    const { changeBagElsewhere } = await openSteps();
    changeBagElsewhere(0);
    await openFromBag();
    await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
    expect(getAlert().title).toBe(cartTexts.emptiedMeanwhile.title);
  });

  test('with something sold out shows the bag', async () => {
    // The first order is created before things sell out, so only the second opening is refused.
    sellOut(await openSteps());
    await openFromBag();
    await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
    // Unlike a bag that was emptied elsewhere, this one opens without an alert.
    expect(getAlert().visible).toBe(false);
  });

  test('for another bag than before asks for the address again', async () => {
    const { store } = await openSteps();
    // The login brings a bag with another id, so the order that is open no longer belongs to the
    // current bag.
    await act(() => store.dispatch(doLoginSuccess({ ...MEMBER, bagId: 'other-bag' })));
    expect(getCurrentRouteName()).toBe('DomesticCheckoutFormScreen');
  });

  test('with an order that was paid in the bag thanks for it', async () => {
    // This sets up the platform's answers without walking through the steps. The order is posted
    // directly and handed to the confirmation screen as a parameter.
    const { beginning } = openCheckout();
    const patchedCheckout = await postCheckout({ bagIdOrItemList: beginning.bagId });
    // The empty CartScreen lies under the checkout, so that going back from the thanks has
    // somewhere to land.
    await renderScreens({ CartScreen: () => null, CheckoutStackNavigator });
    const params = { patchedCheckout, email: 'kim@shop.example', checkoutContext: 'Cart' } as const;
    await act(() => openClassicCheckout('OrderConfirmationScreen', params));
    await screen.findByText(THANKS);
    expect(screen.getByText('Order Number: MK100')).toBeTruthy();
    expect(screen.getByText(/kim@shop\.example/)).toBeTruthy();
    await goBack();
    expect(getCurrentRouteName()).toBe('CartScreen');
  });
});
