import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { doSaveSearch, getSavedSearches } from '@/browse/savedSearches/slice';
import { DEFAULT_SELECTION } from '@/browse/sort/options';
import { DEFAULT_MERCHANT_ID, PARTNER_USA_MERCHANT_ID } from '@/api/constants';
import type { SizeVariant } from '@/catalog/model/types';
import { doGetProductDetails } from '@/catalog/products/operations';
import { makeDetails, makeSize, ownOffer, partnerOffer } from '@/catalog/testing/products';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';
import type { Answer } from '@/testing/stubPlatform';

import { doFetchBagDetails } from '../operations';
import { FAILURES, NO_NETWORK, openShop } from '../testing/openShop';
import { deFetchWishlistData } from '../wishlist/operations';
import { FavoritesScreen } from './FavoritesScreen';

const SHOE = { productId: 17, merchantId: 9359, size: 42, scale: 204, quantity: 1 };

async function openFavorites(prepare?: (shop: ReturnType<typeof openShop>) => unknown) {
  const shop = openShop();
  shop.addElsewhere('guest-wishlist', SHOE);
  await prepare?.(shop);
  void shop.run(deFetchWishlistData());
  await renderScreens({ FavoritesScreen }, { shouldFocusWishlist: true });
  return shop;
}

const saveSearch = (name: string) =>
  doSaveSearch({
    key: name,
    name,
    sort: DEFAULT_SELECTION,
    selectedFilters: [],
    filterData: [],
    hasSeenTooltip: true,
  });

test('a guest sees the favourites, and is asked to log in', async () => {
  await openFavorites();
  await screen.findByText('Favorite Items (1)');
  expect(screen.getByText('Scree Trail Mid')).toBeOnTheScreen();
  await press('LOGIN');
  await screen.findByText('RETURNING CUSTOMERS');
  // Who asked for the wishlist through the route has it now.
  expect(await findOpenScreen()).toEqual(['FavoritesScreen', { shouldFocusWishlist: false }]);
});

test('a favourite that was added on another phone is there when the page opens', async () => {
  const shop = openShop();
  await shop.run(deFetchWishlistData());
  shop.addElsewhere('guest-wishlist', SHOE);
  await renderScreens({ FavoritesScreen });
  await screen.findByText('Scree Trail Mid');
});

test('favourites that can not be fetched are not called empty, and come with the next attempt', async () => {
  const { trouble } = await openFavorites(shop => shop.trouble('GET', ...FAILURES));
  await screen.findByText(/couldn't be reached/);
  expect(screen.queryByText('Your Favorites Are Empty!')).toBeNull();
  trouble('GET');
  await press('Retry');
  await screen.findByText('Scree Trail Mid');
});

test('favourites that could not be merged after a login are not called empty either', async () => {
  const { trouble } = await openFavorites(async shop => {
    await shop.run(deFetchWishlistData());
    shop.logIn();
    shop.trouble('POST', ...NO_NETWORK);
  });
  await screen.findByText(/couldn't be reached/, undefined, { timeout: 4000 });
  expect(screen.queryByText('Your Favorites Are Empty!')).toBeNull();
  trouble('POST');
  await press('Retry');
  await screen.findByText('Scree Trail Mid');
});

async function addFavorite(...faults: Parameters<ReturnType<typeof openShop>['trouble']>[1][]) {
  const shop = await openFavorites(({ run, trouble }) => {
    void run(doGetProductDetails({ productId: SHOE.productId }));
    trouble('POST', ...faults);
  });
  await press('ADD TO CART');
  return shop;
}

test('an addition is told when it has arrived, whatever else fetches the bag meanwhile', async () => {
  let arrive = () => {};
  const answerWaits = new Promise<void>(resolve => (arrive = resolve));
  const { run } = await addFavorite({ answerWaits });
  await act(() => run(doFetchBagDetails()));
  expect(screen.queryByText(/to cart[.!]/i)).toBeNull();
  await act(arrive);
  await screen.findByText('Successfully Added To Cart!');
});

test('an addition that is refused is told too', async () => {
  await addFavorite(...FAILURES);
  await screen.findByText('Could not add to cart. Please try again.');
});

test('a favourite of which no details are stored is added by one press', async () => {
  const { getLines } = await openFavorites();
  await press('ADD TO CART');
  await screen.findByText('Successfully Added To Cart!');
  expect(getLines()).toEqual(['17 42 × 1']);
});

const DETAILS = 'GET /commerce/v1/products/*';
const detailsWith = (...offers: SizeVariant[]) => ({
  body: makeDetails({ sizes: [makeSize('42 EU', offers), makeSize('43 EU')] }),
});

test.each<[string, Answer, string, number[]]>([
  [
    'is cheaper at the partner',
    detailsWith(ownOffer(5), partnerOffer(5, 120)),
    'Successfully Added To Cart!',
    [PARTNER_USA_MERCHANT_ID],
  ],
  ['can not be read again', 'no answer', 'Successfully Added To Cart!', [DEFAULT_MERCHANT_ID]],
  ['has sold out', detailsWith(ownOffer(0)), 'NOTIFY ME', []],
])('a favourite that %s is added as it is sold now', async (_, answer, outcome, merchantIds) => {
  const { answers, getRequests, waits } = await openFavorites(({ run }) =>
    run(doGetProductDetails({ productId: SHOE.productId })),
  );
  await screen.findByText('ADD TO CART');
  answers[DETAILS] = answer;
  await press('ADD TO CART');
  await screen.findByText(outcome);
  expect(getRequests('POST').map(({ body }) => (body as SizeVariant).merchantId)).toEqual(merchantIds);
  expect(waits).toEqual([true, false]);
});

test('a favourite whose latest details never come is added all the same, and another one meanwhile', async () => {
  const { answers, getLines } = await openFavorites(async shop => {
    shop.addElsewhere('guest-wishlist', { ...SHOE, productId: 18 });
    for (const productId of [17, 18]) await shop.run(doGetProductDetails({ productId }));
  });
  await waitFor(() => expect(screen.getAllByText('ADD TO CART')).toHaveLength(2));
  const answer = answers[DETAILS]!;
  answers[DETAILS] = () => new Promise(() => undefined);
  await fireEvent.press(screen.getAllByText('ADD TO CART')[0]!);
  answers[DETAILS] = answer;
  await press('ADD TO CART');
  await waitFor(() => expect(getLines()).toHaveLength(1));
  await act(() => jest.advanceTimersByTimeAsync(10000));
  await waitFor(() => expect(getLines()).toHaveLength(2));
});

test('a favourite tells what the next piece costs, until the bag has the only one of a cheaper merchant', async () => {
  await openFavorites(({ answers, run, setPrice }) => {
    setPrice(160);
    answers[DETAILS] = detailsWith(ownOffer(5, 160), partnerOffer(1, 150));
    return run(doGetProductDetails({ productId: SHOE.productId }));
  });
  await screen.findByText('$150');
  await press('ADD TO CART');
  await screen.findByText('$160');
});

test.each([
  { outcome: 'has gone', before: 1, now: 0, price: 160 },
  { outcome: 'is back', before: 0, now: 1, price: 150 },
])(
  "a favourite tells its price when a cheaper merchant's last piece $outcome",
  async ({ before, now, price }) => {
    await openFavorites(async ({ answers, run, setPrice }) => {
      answers[DETAILS] = detailsWith(ownOffer(5, 160), partnerOffer(before, 150));
      await run(doGetProductDetails({ productId: SHOE.productId }));
      answers[DETAILS] = detailsWith(ownOffer(5, 160), partnerOffer(now, 150));
      setPrice(price);
    });
    await screen.findByText(`$${price}`);
  },
);

test.each([
  ['goes into the bag', 'ADD TO CART'],
  ['shows its sizes', 'EDIT'],
])('a favourite whose sale has ended tells its price when it %s', async (_, button) => {
  const { setPrice } = await openFavorites(shop => {
    shop.setPrice(90);
    return shop.run(doGetProductDetails({ productId: SHOE.productId }));
  });
  await screen.findByText('$90');
  setPrice(150);
  await press(button);
  await waitFor(() => expect(screen.queryByText('$90')).toBeNull());
});

test('a favourite that was sold out can be bought when it is back', async () => {
  await openFavorites(async ({ run, sellOut, restock }) => {
    sellOut(42);
    await run(doGetProductDetails({ productId: SHOE.productId }));
    restock(42);
  });
  await screen.findByText('ADD TO CART');
});

test('a favourite that is back can be bought after a return to the app, and others while it is read', async () => {
  const wait = () => new Promise<void>(resolve => setTimeout(resolve, 2000));
  const { answers, restock, run, getLines, trouble } = await openFavorites(async shop => {
    shop.sellOut(42);
    shop.addElsewhere('guest-wishlist', { ...SHOE, productId: 18, size: 43 });
    for (const productId of [17, 18]) await shop.run(doGetProductDetails({ productId }));
  });
  await screen.findByText('GET NOTIFIED');
  restock(42);
  const answer = answers[DETAILS] as () => Answer;
  answers[DETAILS] = ({ path }) => (path.endsWith('17') ? wait().then(answer) : answer());
  trouble('GET', { answerWaits: wait() });
  await act(async () => void run(deFetchWishlistData()));
  await act(() => jest.advanceTimersByTimeAsync(2100));

  await press('ADD TO CART');
  await waitFor(() => expect(getLines()).toEqual(['18 43 × 1']));
  await waitFor(() => expect(screen.getAllByText('ADD TO CART')).toHaveLength(2));
});

test('saved searches are selected and deleted', async () => {
  const { getState } = await openFavorites(({ run }) => ['boots', 'caps', 'bags'].map(saveSearch).map(run));
  await press('Saved Searches');
  await press('Edit');
  await press('boots');
  await press('caps');
  await press('caps');
  await press('Delete');
  await screen.findByText('Saved Searches (2)');
  expect(Object.keys(getSavedSearches(getState().savedSearches))).toEqual(['caps', 'bags']);
  await screen.findByText('Edit');
});
