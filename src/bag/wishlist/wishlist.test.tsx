import { act, render, screen, userEvent } from '@testing-library/react-native';

import { platformAnalytics } from '@/analytics/platformAnalytics';
import { ProductTileContext } from '@/catalog/contexts';
import type { ProductTileContextValue } from '@/catalog/contexts';
import { makeEntry } from '@/catalog/testing/products';
import { errorTexts } from '@/localization/texts/errorTexts';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { AppProviders } from '@/testing/openApp';
import { createDeferred, flushPromises } from '@/testing/promises';

import { doFetchBagDetails, doMoveItemFromCartToWishlist } from '../operations';
import { openShop } from '../testing/openShop';
import { deFetchWishlistData, doPatchWishlistItem, doPostWishlistItem } from './operations';
import { doFetchWishlistSuccess, getIsItemInWishlist } from './slice';
import { WishlistIcon } from './WishlistIcon';

jest.mock('@/navigation/rootNavigation');

afterEach(() => jest.restoreAllMocks());

const LIKED = { productId: 17, merchantId: 11218, quantity: 1, size: 0, scale: 0 };
const add = (productId: number) =>
  doPostWishlistItem({
    productId,
    merchantId: 11218,
    product: makeEntry({ id: productId }),
    screenContext: 'Listing',
  });

type Shop = ReturnType<typeof openShop>;
const isLiked = ({ getState }: Shop, productId = 17) => getIsItemInWishlist(getState().user, productId);

/** The heart of product 17 on a tile. */
async function drawHeart(likes: (typeof LIKED)[] = [], context?: ProductTileContextValue) {
  const shop = openShop();
  likes.forEach(like => shop.addElsewhere('guest-wishlist', like));
  await shop.run(deFetchWishlistData());
  await render(
    <ProductTileContext value={context}>
      <WishlistIcon merchantId={11218} product={makeEntry()} productId={17} />
    </ProductTileContext>,
    { wrapper: AppProviders },
  );
  let now = performance.now();
  const press = async () => {
    // Presses in quick succession count as one.
    jest.spyOn(performance, 'now').mockReturnValue((now += 1000));
    await userEvent.setup().press(screen.getByRole('button'));
    await act(flushPromises);
  };
  return { ...shop, press };
}

test.each([
  ['adds the product', [], 'heartFilled'],
  ['takes the product out', [LIKED], 'heartEmpty'],
])('a press on the heart %s, also when the answer is lost', async (_name, likes, picture) => {
  const shop = await drawHeart(likes);
  shop.trouble(likes.length ? 'DELETE' : 'POST', 'lost');
  await shop.press();
  screen.getByTestId(picture);
  expect(shop.getLines('guest-wishlist')).toHaveLength(1 - likes.length);
  expect(shop.getState().alert.visible).toBe(false);
});

test('a heart that could not be filled says so once for each failure', async () => {
  const shop = await drawHeart();
  shop.trouble('POST', 'refused', 'refused');
  for (const _attempt of [1, 2]) {
    await shop.press();
    screen.getByTestId('heartEmpty');
    expect(shop.getState().alert).toMatchObject({ visible: true, ...errorTexts.wishlistGenericError });
    await act(() => {
      shop.getState().alert.onRequestClose?.();
      shop.store.dispatch({ type: 'MK_ALERT/HIDE_ALERT' });
    });
  }
  await shop.press();
  screen.getByTestId('heartFilled');
});

test.each([
  [99, true],
  [100, false],
])('a wishlist of %i products takes another: %s', async (count, isTaken) => {
  const shop = await drawHeart();
  await act(() => shop.store.dispatch(doFetchWishlistSuccess({ count, items: [] })));
  await shop.press();
  expect(isLiked(shop)).toBe(isTaken);
  expect(shop.getState().alert.visible).toBe(!isTaken);
});

test('hearts on several products all stay, and a slow one holds up no other', async () => {
  const shop = openShop();
  const { promise, resolve } = createDeferred();
  shop.trouble('POST', { answerWaits: promise });
  const slow = shop.run(add(17));
  await Promise.all([18, 19].map(productId => shop.run(add(productId))));
  resolve();
  await slow;
  expect([17, 18, 19].map(productId => isLiked(shop, productId))).toEqual([true, true, true]);
});

test('a shopper who signs in while a wishlist is fetched gets the own one, with what the guest liked', async () => {
  const shop = openShop();
  shop.addElsewhere('guest-wishlist', LIKED);
  shop.addElsewhere('my-wishlist', { ...LIKED, productId: 18 });
  const { promise, resolve } = createDeferred();
  shop.trouble('GET', { answerWaits: promise });
  const fetches = [shop.run(deFetchWishlistData())];
  await flushPromises();
  shop.logIn();
  fetches.push(shop.run(deFetchWishlistData()));
  resolve();
  await Promise.all(fetches);
  expect([17, 18].map(productId => isLiked(shop, productId))).toEqual([true, true]);
  expect(shop.getState().user.wishlist.isLoading).toBe(false);
});

test('a favourite that another phone has removed goes when its size is changed', async () => {
  const shop = openShop();
  shop.addElsewhere('guest-wishlist', LIKED);
  await shop.run(deFetchWishlistData());
  const [line] = shop.getState().user.wishlist.data!.items;
  shop.emptyElsewhere('guest-wishlist');
  await shop.run(doPatchWishlistItem({ productId: 17, itemId: line!.id, size: 42 }));
  expect(isLiked(shop)).toBe(false);
});

test.each([
  ['takes', [], ['17 42 × 2']],
  ['refuses', ['refused' as const], ['17 42 × 3']],
])('a unit leaves the bag only when the wishlist %s it', async (_verb, faults, left) => {
  const shop = openShop();
  shop.addElsewhere('guest-bag', { ...LIKED, size: 42, quantity: 3 });
  await shop.run(doFetchBagDetails());
  shop.trouble('POST', ...faults);
  await shop.run(doMoveItemFromCartToWishlist(shop.getState().bag.data!.items[0]!));
  expect(shop.getLines()).toEqual(left);
  expect(shop.getLines('guest-wishlist')).toHaveLength(1 - faults.length);
  expect(shop.waits).toEqual([true, false]);
});

test.each([
  ['CartScreen', undefined, [130, undefined]],
  ['ProductListingsScreen', undefined, [2064, 2065]],
  ['HomeScreen', 'FavoritesScreen' as const, [35, 143]],
])('on %s an addition and a removal are tracked by ids of their own', async (route, context, ids) => {
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  const track = jest.spyOn(platformAnalytics, 'track').mockImplementation();
  const { press } = await drawHeart([], context);
  for (const id of ids) {
    track.mockClear();
    await press();
    expect(track.mock.calls[0]?.[1]?.tid).toBe(id);
  }
});
