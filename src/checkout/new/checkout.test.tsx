/*
 * Plays whole checkouts against a stubbed platform, from the bag to the thanks, to a failure or
 * back to the bag. `openCheckout` prepares the platform and `enterFromBag` starts the checkout;
 * `open` does both. Tests then replace entries of `answers`, or call `changeBagElsewhere` and
 * `payAtProvider`, to change the platform while the app runs. Results are read from the screen,
 * the current route, the stores and the recorded requests. Steps that start new loading have to be
 * awaited by a sign of their own before `settle`, which only waits for the loading to stop.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { ORDER_TAGS_PATH } from '../../../config/localPlatform';
import { doFetchBagDetails } from '@/bag/operations';
import { doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { makeBagLine } from '@/catalog/testing/products';
import { checkoutUrls } from '@/checkout/services/redirectPage';
import { makeCard, openCheckout } from '@/checkout/testing/openCheckout';
import { openNewCheckout } from '@/navigation/navigateToCheckout';
import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import type { WebViewProps } from '@/platform/webView/types';
import { doFetchRegisteredUserDetailsSuccess } from '@/session/actions';
import { doLogoutUser } from '@/session/operations/account';
import { doEnterBackground, doEnterForeground } from '@/store/appState';
import { getStoreState } from '@/store/getStore';
import { GUEST, MEMBER } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { logBranchEvent } from '@/testing/platform/deepLinks';
import { createDeferred } from '@/testing/promises';
import { press, renderScreens } from '@/testing/renderScreens';
import type { Answer, Request } from '@/testing/stubPlatform';

import { NewCheckoutStackNavigator } from './NewCheckoutStackNavigator';
import { useCheckoutStore } from './store/useCheckoutStore';

/**
 * Holds the props of the latest render of the web view, through which tests read the page's
 * address and report navigation. The name has to begin with `mock`: jest lifts the factory below
 * above the imports and lets it refer only to outside variables named that way.
 */
let mockPage: WebViewProps | undefined;
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const THANKS = 'Thank you for your order!';

/**
 * `count` and `items` aren't derived from each other, so whoever overrides one has to keep the
 * other in step.
 */
const makeBag = (bag: Partial<typeof emptyBagData>) => ({
  ...emptyBagData,
  count: 1,
  items: [makeBagLine()],
  ...bag,
});

/**
 * `CartScreen` and `HomeTabs` render nothing, as the tests ask only for the names of these routes.
 */
async function enterFromBag() {
  await renderScreens({ CartScreen: () => null, NewCheckoutStackNavigator, HomeTabs: () => null });
  await act(() => openNewCheckout('CheckoutRootScreen'));
}

/**
 * The checkout asks for its order as soon as it is entered. Tests that need other answers for that
 * first request call `openCheckout` and `enterFromBag` themselves and change the answers in
 * between.
 */
async function open(options?: Parameters<typeof openCheckout>[0]) {
  const app = openCheckout(options);
  await enterFromBag();
  return app;
}

const goBack = () => act(() => rootNavigationRef.goBack());

const isBusy = () => useCheckoutStore.getState().isLoading;
/**
 * Passes at once when nothing is loading, so it can't prove that an expected reload has begun.
 */
const settle = () => waitFor(() => expect(isBusy()).toBe(false));

async function placeOrder() {
  await settle();
  await press('PLACE ORDER');
}

/** The platform after a logout: the new guest can't change the member's order. */
const REFUSING_GUESTS: Answers = {
  'POST /account/v1/guestusers': { body: GUEST },
  'PATCH /checkout/v1/orders/*': { status: 404, body: { errors: [{ code: 10018, message: 'Unknown' }] } },
};

/** A provider's page leads somewhere, which the web view reports more than once. */
const leadTo = (url: string) =>
  act(() => {
    // Both reports carry the same address, first while it loads and then when it has loaded. The
    // second must not count as another outcome.
    const state = { url, loading: true, canGoBack: false, canGoForward: false };
    mockPage!.onNavigationStateChange!(state);
    mockPage!.onNavigationStateChange!({ ...state, loading: false });
  });

test('a member pays what the page says with one press, and nothing leads back to the order', async () => {
  const { countCharges, getRequests, store } = await open();
  await settle();
  expect(screen.getByText('$155.00')).toBeTruthy();
  const { shippingAddress, setShippingAddress, patchCheckout } = useCheckoutStore.getState();
  // The thanks have to show this name as `陈美`, with the family name first and no space.
  await act(() => setShippingAddress({ ...shippingAddress!, firstName: '美', lastName: '陈' }));
  await act(() => patchCheckout(true));
  await placeOrder();
  await screen.findByText(THANKS);
  expect(countCharges()).toBe(1);
  expect(screen.getByText('陈美')).toBeTruthy();
  expect(screen.getByText('Amount: $155.00')).toBeTruthy();
  await waitFor(() => expect(getStoreState().bag.data?.items).toEqual([]));
  // Whoever puts the phone away now has hardly seen it. If the app ends meanwhile, they have to be thanked again.
  await act(() => store.dispatch(doEnterBackground()));
  // Five seconds in the background don't count as reading time, so the payment is still kept. One
  // more second in the foreground is then enough to drop it.
  await act(() => jest.advanceTimersByTime(5000));
  expect(getStoreState().keptPayments).toHaveLength(1);
  await act(() => store.dispatch(doEnterForeground()));
  await act(() => jest.advanceTimersByTime(1000));
  expect(getStoreState().keptPayments).toEqual([]);
  // The checkout's pages must be gone from the history by now, so a single step back reaches the
  // bag.
  await goBack();
  expect(getCurrentRouteName()).toBe('CartScreen');

  const [tag] = getRequests(`POST ${ORDER_TAGS_PATH}`);
  expect(tag!.body).toEqual({ orderId: 100, tags: [expect.stringMatching(/^TrackingCorrelationID\|.+/)] });
  // Comparing the whole filtered list also catches a purchase that is reported twice. This report
  // carries the order number `MK100`, whereas the Branch event below carries the order's id as the
  // text `100`.
  const purchases = loggedCalls.logEvent.mock.calls.filter(([name]) => name === 'purchase');
  expect(purchases).toEqual([['purchase', expect.objectContaining({ transaction_id: 'MK100', value: 155 })]]);
  const params = expect.objectContaining({ transactionID: '100', customData: { fromScreen: 'Checkout' } });
  await waitFor(() =>
    expect(logBranchEvent).toHaveBeenCalledWith(expect.objectContaining({ eventName: 'Purchase', params })),
  );
});

test('a bag that the platform empties only after the thanks have come is empty when they are left', async () => {
  // Without a `redirectUrl` there is no page to visit, so the thanks come while the charge is
  // still processing and the bag still holds its piece.
  const { changeBagElsewhere } = await open({ charge: () => ({ status: 'Processing' }) });
  await placeOrder();
  await screen.findByText(THANKS);
  // The bag must have been read to the end, with its one piece, before it is emptied. Otherwise a
  // reading still under way could fetch the empty bag, and the test wouldn't show that leaving the
  // thanks reads it again.
  await waitFor(() => expect(getStoreState().bag).toMatchObject({ isLoading: false, data: { count: 1 } }));
  changeBagElsewhere(0);
  await press('CONTINUE SHOPPING');
  await waitFor(() => expect(getStoreState().bag.data?.count).toBe(0));
});

test('a method of payment is reported when it is chosen, and not again when it has paid', async () => {
  await open();
  await settle();
  const { checkoutData, setSelectedPaymentMethod, showPaidOrder } = useCheckoutStore.getState();
  const reported = () => loggedCalls.logEvent.mock.calls.filter(([name]) => name === 'add_payment_info');
  // Drops what was reported while the checkout opened, so that only the choices below are
  // compared.
  loggedCalls.logEvent.mockClear();
  const instrument = { id: 'sheet', method: 'ApplePay', option: '', amounts: [] };
  const paidWith = { method: 'ApplePay', instrument };
  await act(() => {
    setSelectedPaymentMethod({ method: 'PayPal' });
    setSelectedPaymentMethod({ method: 'ApplePay' });
    showPaidOrder({ order: checkoutData!, userId: MEMBER.id, email: '', paidWith }, 'Checkout');
  });
  // The array has to match in length too: a third report, made by `showPaidOrder` for the method
  // that was already chosen, would fail here.
  expect(reported()).toMatchObject([
    ['add_payment_info', { payment_type: 'PayPal' }],
    ['add_payment_info', { payment_type: 'ApplePay' }],
  ]);
});

describe('a payment page', () => {
  const charge = () => ({ status: 'Processing', redirectUrl: 'https://pay.example/1' });

  async function openPage() {
    const app = await open({ charge });
    await placeOrder();
    // The page counts as open once the web view has been given the address from the charge;
    // `leadTo` needs its props.
    await waitFor(() => expect(mockPage?.source.uri).toBe('https://pay.example/1'));
    return app;
  }

  test('whoever presses again and again on the way to the thanks still gets to read them', async () => {
    await open();
    await placeOrder();
    await screen.findByText(THANKS);
    // This bare press, right after the thanks appear, is expected to do nothing. The `press`
    // helper below is expected to get through.
    await fireEvent.press(screen.getByText('CONTINUE SHOPPING'));
    expect(getCurrentRouteName()).toBe('NewOrderConfirmationScreen');
    await press('CONTINUE SHOPPING');
    expect(getCurrentRouteName()).toBe('HomeTabs');
  });

  test('keeps the shopper in the checkout until it is known how the payment ended', async () => {
    const { orders, payAtProvider, countCharges } = await openPage();
    await goBack();
    // The page may hide the row beneath it, and `includeHiddenElements` finds it all the same.
    // Neither this press nor the step back may leave the page.
    await fireEvent.press(screen.getByText('3. PAYMENT DETAILS', { includeHiddenElements: true }));
    expect(getCurrentRouteName()).toBe('CheckoutRootScreen');
    // The return address is only a parameter here, so a check that merely searched the address for
    // it would close the page too early.
    await leadTo(`https://pay.example/2?back=${checkoutUrls.returnUrl}`);
    expect(useCheckoutStore.getState().paymentWebViewIsVisible).toBe(true);
    await leadTo(checkoutUrls.returnUrl);
    // The provider tells the platform later than the shopper.
    payAtProvider(orders[0]!);
    await screen.findByText(THANKS);
    expect(countCharges()).toBe(1);
  });

  test('whose outcome can’t be read is asked for again, also when the bag has changed meanwhile', async () => {
    const READ = 'GET /checkout/v1/orders/*/charges/*';
    const { store, answers, orders, payAtProvider, beginning } = await openPage();
    // Kept so that the reading can work again for the retry.
    const read = answers[READ]!;
    answers[READ] = 'no answer';
    await leadTo(checkoutUrls.returnUrl);
    await waitFor(() => expect(useCheckoutStore.getState().error).toBe('fetchCharges'));
    payAtProvider(orders[0]!);
    // The bag first grows to two pieces and then becomes empty, under the id of the bag that was
    // ordered. While the outcome is unknown, neither change may start another order or lead away,
    // so `orders` still has one entry at the end.
    for (const count of [2, 0]) {
      const bag = makeBag({
        id: beginning.bagId,
        count,
        items: count ? [makeBagLine({ quantity: count })] : [],
      });
      await act(() => store.dispatch(doFetchBagDetailsSuccess(bag)));
    }
    answers[READ] = read;
    await press('RETRY');
    await screen.findByText(THANKS);
    expect(orders).toHaveLength(1);
  });

  test('whose outcome can’t be read doesn’t hold a shopper whose bag is empty by the next attempt', async () => {
    const { store, answers, changeBagElsewhere, countCharges } = await openPage();
    // The app reads the bag while it is still full. When it is emptied below, only the platform
    // knows, until the app asks again.
    await act(() => store.dispatch(doFetchBagDetails()));
    answers['GET /checkout/v1/orders/*/charges/*'] = 'no answer';
    await leadTo(checkoutUrls.returnUrl);
    await screen.findByText('RETRY');
    // Once the reading has failed, the shopper can move about in the checkout again, unlike while
    // the page is open.
    await press('2. DELIVERY METHOD');
    await goBack();
    changeBagElsewhere(0);
    await placeOrder();
    await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
    expect(countCharges()).toBe(1);
  });

  test('is paid by whom the billing address names, and the thanks name the account', async () => {
    const { orders, payAtProvider, getRequests } = await open({ charge });
    await settle();
    const { shippingAddress, setBillingAddress, setShippingAddress } = useCheckoutStore.getState();
    // The two addresses differ only in their e-mail, so the request shows which one was used. The
    // payer gets the one of the shipping address, while the thanks name the account's.
    await act(() => {
      setShippingAddress({ ...shippingAddress!, email: 'typed@shop.example' });
      setBillingAddress({ ...shippingAddress!, email: 'unused@shop.example' });
    });
    await placeOrder();
    await waitFor(() => expect(mockPage?.source.uri).toBe('https://pay.example/1'));
    const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
    expect(instrument!.body).toMatchObject({ payer: { email: 'typed@shop.example' } });
    payAtProvider(orders[0]!);
    await leadTo(checkoutUrls.returnUrl);
    await screen.findByText(new RegExp(`sent to ${MEMBER.email}`));
  });

  test('whose way back was lost gives way to the thanks, not to the empty bag', async () => {
    const { store, orders, payAtProvider } = await openPage();
    payAtProvider(orders[0]!);
    await act(() => store.dispatch(doFetchBagDetails()));
    // The page never reports a return here. The payment kept in the store is shown instead,
    // together with the route to the thanks, although the bag has been read again and an empty bag
    // otherwise leads to `CartScreen`.
    await act(() => {
      useCheckoutStore.getState().showPaidOrder(store.getState().keptPayments[0]!, 'Checkout');
      openNewCheckout('NewOrderConfirmationScreen');
    });
    await screen.findByText(THANKS);
    expect(getCurrentRouteName()).toBe('NewOrderConfirmationScreen');
  });

  test('stays open when the shopper logs out in another tab', async () => {
    const { store, answers, orders, payAtProvider } = await openPage();
    // Has to be in place before the logout, since the new guest's requests start with it.
    Object.assign(answers, REFUSING_GUESTS);
    await act(() => store.dispatch(doLogoutUser()));
    expect(useCheckoutStore.getState().paymentWebViewIsVisible).toBe(true);
    payAtProvider(orders[0]!);
    await leadTo(checkoutUrls.returnUrl);
    await screen.findByText('Order Number: MK100');
  });

  // The last column is the number of times the charge is read. The cancel address already tells
  // the outcome, so nothing is read; closing the page tells nothing about the payment, so the
  // platform is asked once.
  test.each([
    ['cancelled', () => leadTo(checkoutUrls.cancelUrl), 0],
    ['left unpaid', () => fireEvent.press(screen.getByTestId('closeX')), 1],
  ])('that is %s gives way to one new order with the same choices', async (_, leave, reads) => {
    const { orders, getRequests } = await openPage();
    await leave();
    // Waiting for the second order's id comes first, because `settle` alone could pass before that
    // order has been started.
    await waitFor(() => expect(useCheckoutStore.getState().checkoutData?.id).toBe(101));
    await settle();
    expect(orders).toHaveLength(2);
    expect(getRequests('GET /checkout/v1/orders/*/charges/*')).toHaveLength(reads);
    expect(screen.getByText('$155.00')).toBeTruthy();
    expect(getStoreState().alert.visible).toBe(false);
  });
});

// The columns are the end of the title, the expected text of the alert and the options for `open`.
// In the first case the platform answers the charge with an error; in the second the request
// before it gets no answer. Both keep the one order.
test.each<[string, RegExp, Parameters<typeof open>[0]]>([
  ['is refused', /error with the payment method/, { charge: () => ({ status: 'Error' }) }],
  [
    'gets lost before the charge',
    /couldn't reach the shop/,
    { answers: { 'POST /payment/v1/intents/*/instruments': 'no answer' } },
  ],
])('a payment that %s is told as that, and the order stays as it was', async (_, told, platform) => {
  const { orders } = await open(platform);
  await placeOrder();
  await waitFor(() => expect(getStoreState().alert.subtitle).toMatch(told));
  expect(getCurrentRouteName()).toBe('CheckoutRootScreen');
  await settle();
  expect(orders).toHaveLength(1);
});

test('without an order there is a way to try again, and a change that fails can be repeated', async () => {
  const { answers } = openCheckout();
  // A copy, because the entries of `answers` itself are replaced below and have to be put back
  // later.
  const healthy = { ...answers };
  answers['POST /checkout/v1/orders'] = { status: 500 };
  // Creating the order and changing it fail separately. `TRY AGAIN` meets a repaired creation but
  // still a failing change, which then offers `RETRY`.
  answers['PATCH /checkout/v1/orders/*'] = { status: 400 };
  await enterFromBag();
  await screen.findByText('Sorry...');
  answers['POST /checkout/v1/orders'] = healthy['POST /checkout/v1/orders']!;
  await press('TRY AGAIN');
  await screen.findByText('RETRY');
  Object.assign(answers, healthy);
  await press('RETRY');
  await settle();
  expect(useCheckoutStore.getState().flashBannerProps.visible).toBe(false);
  await placeOrder();
  await screen.findByText(THANKS);
});

test('a checkout that was opened without a network has an order as soon as that is back', async () => {
  const { answers } = openCheckout();
  const { 'POST /checkout/v1/orders': healthy } = answers;
  answers['POST /checkout/v1/orders'] = 'no answer';
  onlineManager.setOnline(false);
  await enterFromBag();
  await screen.findByText('Sorry...');
  answers['POST /checkout/v1/orders'] = healthy!;
  // Nobody presses `TRY AGAIN` here: coming online has to fetch the order by itself. The manager
  // is shared within this file, so this also puts it back for the tests that follow.
  await act(async () => onlineManager.setOnline(true));
  await placeOrder();
  await screen.findByText(THANKS);
});

/** Returns a function that lets the platform answer. */
async function deleteCard(answers: Answers, place: number, status: number) {
  // The platform's answer waits for this promise, so the caller can look at the list while the
  // deletion is under way, and let two deletions end in an order of its choice.
  const { promise, resolve } = createDeferred();
  answers['DELETE /checkout/v1/payments/tokens/*'] = async () => {
    await promise;
    return { status };
  };
  // `place` counts the visible `Delete` buttons from 0, so it shifts once a card above has
  // disappeared.
  await fireEvent.press(screen.getAllByText('Delete')[place]!);
  // Confirms through the alert's second button as the store holds it, without looking for it on
  // the screen.
  await act(() => getStoreState().alert.button2Props!.onPress!({ inputValue: '', isValid: true }));
  return () => act(async () => resolve());
}

test('a card that asks for its code, and one that can’t be deleted', async () => {
  const cards = [makeCard('visa'), makeCard('amex', { cardLast4Numbers: '0005', forceCvvRequest: true })];
  const { answers, getRequests } = await open({ cards });
  await settle();
  await press('3. PAYMENT DETAILS');
  const pressSymbol = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
  await pressSymbol('PayPal');
  await pressSymbol('CARD DETAILS');
  // Coming back from PayPal to the cards leaves no card chosen until one is pressed.
  expect(useCheckoutStore.getState().selectedPaymentMethod).toBeUndefined();
  await press('**** 0005');
  await screen.findByText('Please, add your card security code');
  await fireEvent.changeText(screen.getByTestId('CVVInput'), '1234');
  // The card stays chosen, with its code.
  await pressSymbol('CARD DETAILS');

  // The card leaves the list and the choice before the platform has answered. The failure brings
  // it back.
  const letFail = await deleteCard(answers, 1, 500);
  expect(screen.queryByText('**** 0005')).toBeNull();
  expect(useCheckoutStore.getState().selectedPaymentMethod).toBeUndefined();
  await letFail();
  await screen.findByText('Error deleting card');
  await screen.findByText('**** 0005');

  // Somebody else has deleted it.
  const letGo = await deleteCard(answers, 0, 404);
  // A 404 counts as a deletion that has succeeded, so the card stays away.
  await letGo();
  await waitFor(() => expect(useCheckoutStore.getState().userPaymentTokens).toMatchObject([{ id: 'amex' }]));

  await press('SAVE & CONTINUE');
  await placeOrder();
  await screen.findByText(THANKS);
  const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
  // The code was typed before the failed deletion and isn't typed again, so the card must have
  // come back as the choice together with its code.
  expect(instrument!.body).toMatchObject({ token: 'amex', data: { cardCvv: '1234' } });
});

test('a deletion that fails doesn’t choose a card again that was deleted meanwhile', async () => {
  const { answers } = await open({ cards: [makeCard('visa'), makeCard('amex')] });
  await settle();
  await press('3. PAYMENT DETAILS');
  const letFail = await deleteCard(answers, 1, 500);
  // This replaces the answer for later deletions, while the first request still waits for its own
  // promise. The deletion of `visa` therefore succeeds before the one of `amex` fails, and the
  // failure must not bring back a choice that no longer exists.
  const letGo = await deleteCard(answers, 0, 200);
  await letGo();
  await letFail();
  await screen.findByText('Error deleting card');
  expect(useCheckoutStore.getState().selectedPaymentMethod).toBeUndefined();
});

test('whoever presses twice on the way to the order doesn’t pay for it', async () => {
  const { countCharges } = await open();
  await settle();
  // Even 900 ms after the order has settled, the bare press below must not pay. The same holds for
  // the one right after the return from the payment details; the count of 0 covers both.
  await act(() => jest.advanceTimersByTime(900));
  await fireEvent.press(screen.getByText('PLACE ORDER'));
  await press('3. PAYMENT DETAILS');
  await press('SAVE & CONTINUE');
  await settle();
  await fireEvent.press(screen.getByText('PLACE ORDER'));
  expect(countCharges()).toBe(0);
  await placeOrder();
  await screen.findByText(THANKS);
  expect(countCharges()).toBe(1);
});

test('a bag that was bought elsewhere meanwhile makes no order, and is shown instead', async () => {
  // The bag is emptied before the checkout is entered, so this is found out while the order is
  // being made, not at the press on the button.
  openCheckout().changeBagElsewhere(0);
  await enterFromBag();
  await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
});

test('a bag that was changed on another phone is ordered anew, which is told, before it is paid', async () => {
  const { store, orders, countCharges, changeBagElsewhere } = await open();
  // Gives the app its own reading of the bag before the platform's changes. The difference then
  // comes to light only at the press on the button.
  await act(() => store.dispatch(doFetchBagDetails()));
  changeBagElsewhere(2);
  await placeOrder();
  await waitFor(() => expect(orders).toHaveLength(2));
  expect(getStoreState().alert).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
  expect(countCharges()).toBe(0);
  await placeOrder();
  await screen.findByText(THANKS);
  // The outdated order was never charged, and the new one was charged once, by the second press.
  expect(orders.map(({ charges }) => charges.length)).toEqual([0, 1]);
});

test('a bag with something sold out makes no order, and is shown instead', async () => {
  const { answers, beginning } = openCheckout();
  answers['POST /checkout/v1/orders'] = {
    status: 400,
    body: { errors: [{ code: 10023, message: 'Sold out' }] },
  };
  // The refusal is followed by a reading of this bag. It still has one line, so it is the mark for
  // unavailable items, not emptiness, that goes with the way back to `CartScreen`.
  answers[`GET /commerce/v1/bags/${beginning.bagId}`] = { body: makeBag({ hadUnavailableItems: true }) };
  await enterFromBag();
  await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
});

test('the checkout lists each piece that is paid, also two of one line', async () => {
  const { store, changeBagElsewhere } = openCheckout();
  changeBagElsewhere(2);
  await act(() => store.dispatch(doFetchBagDetails()));
  await enterFromBag();
  await settle();
  await press(/View Bag/);
  // One line with two pieces has to give two rows; a row for each line would show a single size.
  expect(await screen.findAllByText(/^Size/)).toHaveLength(2);
});

test('a bag that is bought on another phone while the order is in view is not bought again', async () => {
  const { store, changeBagElsewhere, countCharges } = await open();
  await act(() => store.dispatch(doFetchBagDetails()));
  // The store still believes in a full bag, so the press has to find out that it is empty before
  // anything is charged.
  changeBagElsewhere(0);
  await placeOrder();
  await waitFor(() => expect(getCurrentRouteName()).toBe('CartScreen'));
  expect(countCharges()).toBe(0);
});

test('a bag that was bought in another window is not bought again', async () => {
  const { store, beginning } = await open();
  await settle();
  // Here the store itself learns of the empty bag, under the id that was ordered, and the checkout
  // has to close without a press.
  await act(() => store.dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, id: beginning.bagId })));
  expect(getCurrentRouteName()).toBe('CartScreen');
});

test('a payment goes on when the shopper logs out in another tab, and ends in its own thanks', async () => {
  const CHARGE = 'POST /checkout/v1/orders/*/charges';
  const { store, answers, countCharges } = await open();
  const charge = answers[CHARGE] as (request: Request) => Answer;
  const { promise, resolve: letGo } = createDeferred();
  // Holds back the answer but not the request, so the charge is already counted when the logout
  // happens. The original answer is given once `letGo` is called.
  answers[CHARGE] = request => promise.then(() => charge(request));
  await placeOrder();
  await waitFor(() => expect(countCharges()).toBe(1));
  Object.assign(answers, REFUSING_GUESTS);
  await act(() => store.dispatch(doLogoutUser()));
  await act(letGo);
  await screen.findByText('Order Number: MK100');
  // Leaves time for anything that the new guest's session might still start. The asynchronous
  // variant also lets promises finish between the timers. The paid order must stay in the store,
  // without an error.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(useCheckoutStore.getState()).toMatchObject({ checkoutData: { id: 100 }, error: undefined });
});

test('a login that ends at the press on the button is no failure of the payment', async () => {
  const ATTACH = 'POST /payment/v1/intents/*/instruments';
  const { store, answers, getRequests, countCharges } = await open();
  // The logout runs inside the answer, so the login ends after the press and before the refusal
  // arrives. That refusal must then raise no alert and lead to no charge.
  answers[ATTACH] = async () => {
    Object.assign(answers, REFUSING_GUESTS);
    await store.dispatch(doLogoutUser());
    return { status: 404, body: { errors: [{ code: 10018, message: 'There is no such order.' }] } };
  };
  await placeOrder();
  await waitFor(() => expect(getRequests(ATTACH)).toHaveLength(1));
  await settle();
  expect(getStoreState().alert.visible).toBe(false);
  expect(countCharges()).toBe(0);
});

test('whoever signs out in the middle orders as a guest, without the member’s address and cards', async () => {
  const answers = { 'POST /account/v1/guestusers': { body: GUEST } };
  const { store, getRequests } = await open({ answers });
  await settle();
  await act(() => store.dispatch(doLogoutUser()));
  // The second order belongs to the guest. It has to be requested before `settle` can say anything
  // about it.
  await waitFor(() => expect(getRequests('POST /checkout/v1/orders')).toHaveLength(2));
  await settle();
  expect(getRequests('POST /checkout/v1/orders')[1]!.body).toMatchObject({ bagId: GUEST.bagId });
  expect(screen.getByText('Add a shipping address')).toBeTruthy();
});

test('whoever signs in in another tab is led to the order, which has become the account’s', async () => {
  const { store } = await open({ isMember: false });
  await settle();
  await press('Add a shipping address');
  // The shopper has to be away from the first page, or being led back to it below would prove
  // nothing.
  expect(getCurrentRouteName()).not.toBe('CheckoutRootScreen');
  await act(() => store.dispatch(doFetchRegisteredUserDetailsSuccess({ res: MEMBER })));
  await settle();
  expect(getCurrentRouteName()).toBe('CheckoutRootScreen');
  expect(getStoreState().alert).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
});
