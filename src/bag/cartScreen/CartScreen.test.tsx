import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Colors } from '@/styles/colors';
import { loggedCalls } from '@/testing/platform/analytics';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { doFetchBagDetails, doRefetchBagAndWishlist } from '../operations';
import { ACCOUNT, FAILURES, NO_NETWORK, openShop } from '../testing/openShop';
import { CartScreen } from './CartScreen';

const mockCountry = { isReady: true, hasFailed: false, retry: () => undefined };
jest.mock('./useCountryForCheckout', () => ({ useCountryForCheckout: () => mockCountry }));
afterEach(() => jest.restoreAllMocks());

const SHOE = { productId: 17, merchantId: 11218, size: 42, scale: 204, quantity: 2 };
const FAILURE = /error syncing your cart/;

async function openBag(prepare?: (shop: ReturnType<typeof openShop>) => unknown) {
  const shop = openShop();
  shop.addElsewhere('guest-bag', SHOE);
  await prepare?.(shop);
  await renderScreens({ CartScreen, CheckoutStackNavigator: () => null });
  return shop;
}

test('a bag loses one of two equal pieces, another goes to the favourites, and a guest to checkout', async () => {
  const { getLines } = await openBag(shop => shop.addElsewhere('guest-bag', { ...SHOE, size: 43 }));
  await screen.findByText('Shopping Cart (4)');
  expect(screen.getAllByText('Remove')).toHaveLength(4);

  await press('Remove');
  await screen.findByText('Shopping Cart (3)');
  // The next piece has moved under the finger of a shopper who presses twice.
  await fireEvent.press(screen.getAllByText('Remove')[0]!);
  expect(getLines()).toEqual(['17 42 × 1', '17 43 × 2']);
  await act(() => jest.advanceTimersByTime(1000));

  await press('Move to Favorites');
  await screen.findByText('Shopping Cart (2)');
  expect(getLines('guest-wishlist')).toEqual(['17 42 × 1']);
  expect(getLines()).toEqual(['17 43 × 2']);

  await press(/^CHECKOUT/);
  await press('CONTINUE AS A GUEST');
  expect((await findOpenScreen())[0]).toBe('CheckoutStackNavigator');
  await waitFor(() => {
    const names = loggedCalls.logEvent.mock.calls.map(([name]) => name);
    expect(names.filter(name => name === 'begin_checkout')).toHaveLength(1);
  });
});

test('the sizes of a piece are gone when another device has bought it', async () => {
  const { emptyElsewhere, store } = await openBag();
  await press('Edit Size');
  const size = /^43/;
  await screen.findByText(size);
  emptyElsewhere('guest-bag');
  await act(async () => void store.dispatch(doFetchBagDetails()));
  await waitFor(() => expect(screen.queryByText(size)).toBeNull());
});

async function logIn() {
  await fireEvent.changeText(screen.getByLabelText('Email'), 'robin@shop.example');
  await fireEvent.changeText(screen.getByLabelText('Password'), 'Sneakers-1');
  await press('LOG IN');
}

test.each<[string, number, (shop: ReturnType<typeof openShop>) => unknown]>([
  ['costs more by now', 1, ({ setPrice }) => (setPrice(150), press('CONTINUE AS A GUEST'))],
  ['comes to others in the account', 1, shop => (shop.addElsewhere(ACCOUNT.bagId, SHOE), logIn())],
  ['comes into an empty account', 0, logIn],
])('whoever goes to checkout with a bag that %s is told so %i times', async (_, times, proceed) => {
  const shop = await openBag(({ setPrice }) => setPrice(100));
  shop.answers['GET /account/v1/users/me'] = { body: ACCOUNT };
  await screen.findByText('Shopping Cart (2)');
  const alerts = new Set([shop.getState().alert]);
  shop.store.subscribe(() => alerts.add(shop.getState().alert));
  loggedCalls.logEvent.mockClear();

  await press(/^CHECKOUT/);
  await proceed(shop);
  await waitFor(() => expect(loggedCalls.logEvent).toHaveBeenCalledWith('begin_checkout', expect.anything()));
  expect(alerts.size - 1).toBe(times);
});

test('a favourite costs the same below the bag as in it, whenever a sale begins or ends', async () => {
  const { setPrice } = await openBag(async shop => {
    shop.addElsewhere('guest-wishlist', SHOE);
    await shop.run(doRefetchBagAndWishlist());
    shop.setPrice(90);
  });
  await waitFor(() => expect(screen.getAllByText('$90')).toHaveLength(3));
  setPrice(140);
  await press('Remove');
  await waitFor(() => expect(screen.getAllByText('$140')).toHaveLength(2));
});

test('a bag that can not be fetched says so, and comes with the next attempt', async () => {
  const { trouble } = await openBag(shop => shop.trouble('GET', ...FAILURES));
  await screen.findByText('Refresh');
  trouble('GET');
  await press('Refresh');
  await screen.findByText('Shopping Cart (2)');
});

test.each([
  ['an empty bag', 0, 'Refresh', 'Shopping Cart (2)'],
  ['a part of the bag', 1, FAILURE, 'Shopping Cart (3)'],
])(
  'a member is not shown %s as the whole while the guest’s can not be merged',
  async (_, quantity, retry, whole) => {
    const shop = openShop();
    shop.addElsewhere('guest-bag', SHOE);
    if (quantity) shop.addElsewhere(ACCOUNT.bagId, { ...SHOE, size: 43, quantity });
    await shop.run(doFetchBagDetails());
    shop.logIn();
    shop.trouble('POST', ...NO_NETWORK);
    await renderScreens({ CartScreen });
    await screen.findByText(retry, undefined, { timeout: 8000 });
    expect(screen.queryByText('Your Shopping Cart is Empty')).toBeNull();
    shop.trouble('POST');
    await press(retry);
    await screen.findByText(whole);
    expect(screen.queryByText(FAILURE)).toBeNull();
  },
);

test('after a change that has failed, nothing is bought before the bag is right again', async () => {
  const { trouble, getLines } = await openBag();
  await screen.findByText('Shopping Cart (2)');
  trouble('PATCH', ...FAILURES);
  await press('Remove');
  await screen.findByText(FAILURE);
  const isBlocked = () => screen.getByTestId('cart-checkout-btn').props.accessibilityState?.disabled;
  expect(isBlocked()).toBe(true);

  trouble('PATCH');
  await press(FAILURE);
  await waitFor(() => expect(isBlocked()).toBeFalsy());
  expect(getLines()).toEqual(['17 42 × 2']);
});

test.each([
  ['bag', 'opens soon all the same'],
  ['country', 'stays closed'],
])('the way to the checkout turns pale only when the %s takes long, and %s', async slow => {
  jest.replaceProperty(mockCountry, 'isReady', slow !== 'country');
  const { trouble, run } = await openBag();
  await screen.findByText('Shopping Cart (2)');
  if (slow === 'bag') {
    trouble('GET', { answerWaits: new Promise(() => undefined) });
    await act(async () => void run(doFetchBagDetails()));
  }
  const look = () => {
    const { accessibilityState, style } = screen.getByTestId('cart-checkout-btn').props;
    return [accessibilityState?.disabled ?? false, StyleSheet.flatten(style).backgroundColor];
  };
  expect(look()).toEqual([true, Colors.red]);
  await act(() => jest.advanceTimersByTime(300));
  expect(look()).not.toContain(Colors.red);
  await act(() => jest.advanceTimersByTime(5000));
  expect(look()[0]).toBe(slow === 'country');
});

test('a bag with something that has sold out says what keeps it from checkout', async () => {
  await openBag(shop => {
    // One more than there are, of a size that hasn't sold out.
    shop.addElsewhere('guest-bag', { ...SHOE, quantity: 4 });
    shop.addElsewhere('guest-bag', { ...SHOE, size: 43, quantity: 1 });
    shop.sellOut(43);
  });
  await screen.findByText(/ran out of stock of some items/);
  expect(await screen.findAllByText('Out of Stock')).toHaveLength(2);

  await fireEvent.press(screen.getAllByText('Remove').at(-1)!);
  await waitFor(() => expect(screen.queryByText(/ran out of stock/)).toBeNull());
});

test('a piece that is sold no more is marked also while its product is asked for again in vain', async () => {
  const { answers, run } = await openBag(shop => {
    shop.sellOut(42);
    shop.answers['GET /commerce/v1/products/*'] = { status: 410 };
  });
  expect(await screen.findAllByText('Out of Stock')).toHaveLength(2);
  answers['GET /commerce/v1/products/*'] = 'no answer';
  await act(() => run(doFetchBagDetails()));
  expect(screen.getAllByText('Out of Stock')).toHaveLength(2);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getAllByText('Out of Stock')).toHaveLength(2);
});

test('a bag that comes again as it was asks for none of its products, of which another tab would hear', async () => {
  const { answers, run } = await openBag(({ sellOut }) => sellOut(42));
  await screen.findAllByText('Out of Stock');
  const ask = jest.fn(() => 'no answer' as const);
  Object.assign(answers, { 'GET /commerce/v1/products/*': ask, 'GET /commerce/v1/sizescalemappings': ask });
  await act(() => run(doFetchBagDetails()));
  expect(ask).not.toHaveBeenCalled();
});
