import { focusManager } from '@tanstack/react-query';
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { pdpScreen, productTile } from '@/elementIds';
import { AppProviders, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { AddToCartButton } from '../addToCart/AddToCartButton';
import { ProductTileContext } from '../contexts';
import type { ProductTileContextValue } from '../contexts';
import type { BagLine, ListingEntry, ProductDetails } from '../model/types';
import { getTappedProduct } from '../productPage/tappedProduct';
import { useProduct } from '../products/hooks';
import { doGetProductDetailsSuccess } from '../products/slice';
import { ProductSetSideScroller } from '../scrollers/ProductSetSideScroller';
import {
  makeBagLine,
  makeDetails,
  makeEntry,
  makePrice,
  makeSize,
  makeWishlistLine,
  ownOffer,
} from '../testing/products';
import { ProductTile } from './ProductTile';

const show = (element: ReactElement) => render(element, { wrapper: AppProviders });

test('a tap on a tile opens the page of its product, with what the tile knows', async () => {
  openApp();
  const entry = makeEntry({ labels: [{ id: 1, name: 'Best Seller' }] });
  await renderScreens({ Shop: () => <ProductTile product={entry} testID={productTile.PRODUCT_ID(17)} /> });
  expect(screen.getByText('Best Seller')).toBeOnTheScreen();
  expect(screen.getByText('"Gallery White"')).toBeOnTheScreen();

  await press('$150');
  expect(await findOpenScreen()).toEqual([
    'ProductDetailsScreen',
    { productId: 17, productName: 'Scree Trail Mid ' },
  ]);
  expect(getTappedProduct(17)).toEqual({ product: entry, thumbnailUrl: expect.stringContaining('/1_') });
  expect(getTappedProduct(18)).toBeUndefined();
});

const SILENT_SALES = ['silentSales', 'silentSalesPreview'].map(name => ({ name, status: true }));

test.each<[string, ListingEntry, unknown, string[]]>([
  ['reduced', makeEntry({ formattedPrice: '$99' }), [], ['$150', '$99']],
  ['reduced in silence', makeEntry({ formattedPrice: '$99' }), SILENT_SALES, ['$99']],
  [
    'reduced, while the shop’s switches can’t be read',
    makeEntry({ formattedPrice: '$99' }),
    { a: 1 },
    ['$150', '$99'],
  ],
  ['only to be waited for', makeEntry({ labels: [{ id: 3801, name: 'Notify Me' }] }), [], []],
])('the price of a product that is %s', async (_, product, features, prices) => {
  const { getRequests } = openApp({ 'GET /settings/v1/sitefeatures': { body: features } });
  await show(<ProductTile product={product} />);
  await waitFor(() => expect(getRequests()).not.toHaveLength(0));
  await waitFor(() => expect(screen.queryAllByText(/\$/).map(({ children }) => children[0])).toEqual(prices));
});

test.each([
  [59, '$99'],
  [61, '$150'],
])('a tile shows stored details at once, and after %d minutes fetches them again', async (minutes, price) => {
  let answer = (_: { body: unknown }) => undefined as void;
  const { store } = openApp({
    'GET /commerce/v1/products/17': () => new Promise(resolve => (answer = resolve)),
  });
  const res = makeDetails({ price: makePrice(99) });
  store.dispatch(doGetProductDetailsSuccess({ productId: 17, res }));
  jest.setSystemTime(Date.now() + minutes * 60_000);

  const StoredTile = () => <ProductTile product={useProduct(17).product!} />;
  await show(<StoredTile />);
  expect(screen.getByText('$99')).toBeOnTheScreen();
  await act(async () => answer({ body: makeDetails({ price: makePrice(150) }) }));
  expect(await screen.findByText(price)).toBeOnTheScreen();
});

test('a tap on a favourite is reported from the favourites', async () => {
  openApp();
  await renderScreens({
    Shop: () => (
      <ProductTileContext value="Wishlist">
        <ProductTile product={makeWishlistLine()} />
      </ProductTileContext>
    ),
  });
  await press('$150');
  await act(async () => undefined);
  expect(loggedCalls.logEvent).toHaveBeenCalledWith(
    'Product_Tap',
    expect.objectContaining({ Product_Tap: 'FavoritesScreen' }),
  );
});

test('only a wishlist that sells offers a size and an add button on its tiles', async () => {
  openApp();
  const showIn = async (context: ProductTileContextValue) => {
    await show(
      <ProductTileContext value={context}>
        <ProductTile product={makeWishlistLine()} />
      </ProductTileContext>,
    );
    return screen.queryByText('ADD TO CART') !== null && screen.queryByText('EDIT') !== null;
  };
  expect([await showIn('CartWishlist'), await showIn('FavoritesScreen')]).toEqual([true, false]);
});

test('a favourite reads in US sizes before the details of its product are known', async () => {
  const line = makeWishlistLine();
  const scaleOf = (abbreviation: string, size: string) => ({
    abbreviation,
    description: abbreviation,
    maps: [{ position: 3, description: size }],
  });
  openApp({
    [`GET /commerce/v1/products/${line.productId}/sizeguides`]: {
      body: [{ maps: [scaleOf('EU', '42'), scaleOf('US', '9')] }],
    },
  });
  await show(
    <ProductTileContext value="Wishlist">
      <ProductTile product={line} />
    </ProductTileContext>,
  );
  expect(await screen.findByText(/^9 US/)).toBeOnTheScreen();
});

describe('the add button', () => {
  const bagWith = (...items: BagLine[]) =>
    doFetchBagDetailsSuccess({ ...emptyBagData, id: 'guest-bag', count: items.length, items });
  const limitOf = (limit: number): Answers => ({
    'GET /settings/v1/platforminstances/70': {
      body: {
        siteKeys: ['maxLimitProductDisclaimer', 'maxLimitProductDisclaimerPreview'].map(name => ({
          name,
          integrationKey: String(limit),
        })),
      },
    },
  });
  const setFlashBannerProps = jest.fn();

  async function showButton({
    product = makeDetails(),
    bag = bagWith(),
    answers = {} as Answers,
    sizeId = '42',
  }) {
    const shop = openApp(answers);
    shop.store.dispatch(bag);
    await show(
      <AddToCartButton product={product} selectedSizeId={sizeId} setFlashBannerProps={setFlashBannerProps} />,
    );
    await act(async () => undefined);
    return shop;
  }
  const soldOut = makeDetails({ sizes: [makeSize('42 EU', [ownOffer(0)])] });
  const lastPair = makeDetails({ sizes: [makeSize('42 EU', [ownOffer(1)])] });
  const waitedFor = makeDetails({ labels: [{ id: 3801, name: 'Notify Me' }] });

  test.each<
    [string, { product?: ProductDetails; bag?: ReturnType<typeof bagWith>; sizeId?: string }, string, boolean]
  >([
    ['sells what is in stock', {}, 'ADD TO CART', true],
    ['waits for a size', { sizeId: '99' }, 'ADD TO CART', false],
    ['offers news of what is sold out', { product: soldOut }, 'GET NOTIFIED', true],
    ['offers news of what is not sold yet', { product: waitedFor }, 'GET NOTIFIED', true],
    [
      'sells no more than there is',
      { product: lastPair, bag: bagWith(makeBagLine()) },
      'IN YOUR CART',
      false,
    ],
  ])('%s', async (_, given, text, isEnabled) => {
    await showButton(given);
    const id = text === 'GET NOTIFIED' ? pdpScreen.GET_NOTIFIED : pdpScreen.ADD_TO_CART_BTN;
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.getByTestId(id).props.accessibilityState?.disabled ?? false).toBe(!isEnabled);
  });

  test('refuses what is beyond the limit of the bag, and sends nothing', async () => {
    const others = [1, 2].map(productId => makeBagLine({ id: `line-${productId}`, productId }));
    const { getRequests } = await showButton({ bag: bagWith(...others), answers: limitOf(2) });
    await waitFor(() => expect(getRequests().length).toBeGreaterThan(0));
    await act(async () => undefined);
    await userEvent.setup().press(screen.getByText('ADD TO CART'));
    expect(setFlashBannerProps).toHaveBeenCalledWith({
      visible: true,
      text: expect.stringContaining('limited to 2 items'),
    });
    expect(getRequests().filter(({ method }) => method === 'POST')).toEqual([]);
  });
});

describe('the row of a product set', () => {
  const page = {
    id: 5,
    name: 'New Arrivals',
    products: { entries: [makeEntry()], number: 1, totalPages: 4 },
  };
  const SET = 'GET /commerce/v1/sets/new';

  test('has the name of the set and leads to all of it', async () => {
    openApp({ [SET]: { body: page } });
    await renderScreens({
      Shop: () => <ProductSetSideScroller canViewMore slugOrId="new?source=home" />,
      ProductSetListingsScreen: () => null,
    });
    await press('New Arrivals');
    expect(await findOpenScreen()).toEqual([
      'ProductSetListingsScreen',
      { slugOrId: 'new?source=home', title: 'New Arrivals' },
    ]);
  });

  test('stays when the set can not be read again', async () => {
    const { answers, getRequests } = openApp({ [SET]: { body: page } });
    await show(<ProductSetSideScroller slugOrId="new" />);
    await screen.findByText('New Arrivals');
    answers[SET] = { status: 400 };
    await act(async () => focusManager.onFocus());
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(getRequests(SET)).toHaveLength(2);
    expect(screen.getByText('New Arrivals')).toBeOnTheScreen();
  });

  test.each([
    ['can not be had', { body: { status: 'Error' } }],
    ['is empty', { body: { ...page, products: { entries: [] } } }],
  ])('takes no room when the set %s', async (_, answer) => {
    const { getRequests } = openApp({ [SET]: answer });
    await show(<ProductSetSideScroller slugOrId="new" title="New" />);
    await waitFor(() => expect(screen.toJSON()).toBeNull());
    expect(getRequests()).not.toEqual([]);
  });
});
