import { queryClient } from '@/api/queryClient';
import { makeDetails } from '@/catalog/testing/products';
import { doFetchRegisteredUserDetailsSuccess } from '@/session/actions';
import { LoginEndedError } from '@/session/signedInMember';
import { loggedCalls } from '@/testing/platform/analytics';
import { createDeferred, flushPromises } from '@/testing/promises';

import { ACCOUNT, FAILURES, NO_NETWORK, openShop } from './testing/openShop';
import { doAddFavorite } from './addToBag/doAddFavorite';
import { doChangeSize } from './addToBag/doChangeSize';
import {
  doDeleteBagItem,
  doFetchBagDetails,
  doMoveItemFromCartToWishlist,
  doPatchBagItem,
  doPostBagItem,
  doRefetchBagAndWishlist,
} from './operations';
import { getIsAnyBagItemLoading } from './slice';
import { deFetchWishlistData } from './wishlist/operations';
import { getWishlistItems } from './wishlist/slice';

const PRODUCT = makeDetails();
const OFFER = { productId: 17, merchantId: 9359, quantity: 1, size: 42, scale: 204 };
const ONE_MORE = { merchantId: 9359, changeInQuantity: 1, size: 42, scale: 204 };

type Shop = ReturnType<typeof openShop>;

/** A shop whose bag already holds so many units of the offer. */
async function openShopWith(quantity: number) {
  const shop = openShop();
  if (quantity) shop.addElsewhere('guest-bag', { ...OFFER, quantity });
  await shop.run(doFetchBagDetails());
  return shop;
}

const add = ({ run }: Shop) => run(doPostBagItem(PRODUCT, OFFER));
const addOneMore = ({ run }: Shop) => run(doPatchBagItem(PRODUCT, ONE_MORE));
const getLine = ({ getState }: Shop) => getState().bag.data!.items[0]!;
const removeOne = (shop: Shop) => shop.run(doDeleteBagItem(getLine(shop)));
const changeSize = (shop: Shop) =>
  shop.run(doChangeSize({ ...ONE_MORE, product: PRODUCT, item: getLine(shop), size: 43 }));
const moveToWishlist = (shop: Shop) => shop.run(doMoveItemFromCartToWishlist(getLine(shop)));

/** The app's latest answer is too old to start a change from. */
const letTimePass = () => queryClient.invalidateQueries({ refetchType: 'none' });

const CHANGES = [
  ['the first unit', add, 'POST', 0, ['17 42 × 1']],
  ['a further unit', addOneMore, 'PATCH', 1, ['17 42 × 2']],
  ['the removal of one of three units', removeOne, 'PATCH', 3, ['17 42 × 2']],
  ['the removal of the last unit', removeOne, 'DELETE', 1, []],
] as const;

describe.each(CHANGES)('%s', (_name, change, method, before, after) => {
  test.each([
    ['with its answer', []],
    ['without its answer', ['lost' as const]],
    ['with an answer without names', ['bare' as const]],
  ])('counts once %s', async (_case, faults) => {
    const shop = await openShopWith(before);
    shop.trouble(method, ...faults);
    await change(shop);
    expect(shop.getLines()).toEqual(after);
    expect(shop.getShownLines()).toEqual(after);
    expect(shop.getState().bag.data!.items.every(({ productName }) => productName)).toBe(true);
    expect(shop.getState().bag.error).toBe('');
    expect(getIsAnyBagItemLoading(shop.getState().bag)).toBe(false);
  });

  test('counts once when it is tapped twice', async () => {
    const shop = await openShopWith(before);
    await Promise.all([change(shop), change(shop)]);
    expect(shop.getLines()).toEqual(after);
    expect(shop.getShownLines()).toEqual(after);
  });

  test('is on its way until it has been answered, also when the bag is read meanwhile', async () => {
    const shop = await openShopWith(before);
    const { promise, resolve } = createDeferred();
    shop.trouble(method, { answerWaits: promise });
    const changing = change(shop);
    await shop.run(doFetchBagDetails());
    expect(shop.waits).toEqual([true]);
    resolve();
    await changing;
    expect(shop.waits).toEqual([true, false]);
  });

  test('leaves alone what another phone has put in since', async () => {
    const shop = await openShopWith(before);
    shop.addElsewhere('guest-bag', { ...OFFER, quantity: 5 });
    await letTimePass();
    await change(shop);
    const total = Number(after[0]?.split('× ')[1] ?? 0) + 5;
    expect(shop.getLines()).toEqual([`17 42 × ${total}`]);
  });

  test('keeps the bag when it is refused, and no secret with the failure', async () => {
    const shop = await openShopWith(before);
    const shown = shop.getShownLines();
    shop.trouble(method, 'refused', 'refused', 'refused');
    await change(shop);
    expect(shop.getShownLines()).toEqual(shown);
    expect(shop.getState().bag).toMatchObject({ isLoading: false, error: { code: 10023 } });
    expect(JSON.stringify(shop.getState().bag)).not.toMatch(/Bearer|headers/);
    expect(getIsAnyBagItemLoading(shop.getState().bag)).toBe(false);
  });
});

test('one more of a size is just that, though another phone has changed the size of its line', async () => {
  const shop = await openShopWith(1);
  shop.changeSizeElsewhere(43);
  await letTimePass();
  await addOneMore(shop);
  expect(shop.getLines()).toEqual(['17 43 × 1', '17 42 × 1']);
});

test('a second removal starts from the answer to the first, which the platform may be slow to show', async () => {
  const shop = await openShopWith(3);
  await removeOne(shop);
  await removeOne(shop);
  expect(shop.getRequests().map(({ method }) => method)).toEqual(['GET', 'PATCH', 'PATCH']);
});

test('a refused add is none, although another phone has just added the same', async () => {
  const shop = await openShopWith(0);
  shop.addElsewhere('guest-bag', OFFER);
  shop.trouble('POST', 'refused');
  expect(await add(shop)).toBe(false);
});

test.each([
  ['the first unit', add, 'POST', 0],
  ['a further unit', addOneMore, 'PATCH', 1],
] as const)(
  'the stock is read again when %s is refused, but not without a network',
  async (_, change, method, before) => {
    const shop = await openShopWith(before);
    const isKnown = () => 17 in shop.getState().products.byId;
    shop.trouble(method, ...NO_NETWORK);
    await change(shop);
    await flushPromises();
    expect(isKnown()).toBe(false);

    shop.trouble(method, 'refused');
    await change(shop);
    await flushPromises();
    expect(isKnown()).toBe(true);
  },
);

test('an add that the platform never got is sent again, three times in all', async () => {
  const shop = await openShopWith(0);
  shop.trouble('POST', 'never arrives', 'never arrives');
  await add(shop);
  expect(shop.getShownLines()).toEqual(['17 42 × 1']);

  shop.trouble('POST', 'never arrives', 'never arrives', 'never arrives');
  await shop.run(doPostBagItem(PRODUCT, { ...OFFER, size: 43 }));
  expect(shop.getShownLines()).toEqual(['17 42 × 1']);
  expect(shop.getRequests('POST')).toHaveLength(6);
});

test.each(['error body', 'nonsense'] as const)(
  'an %s under a success status is taken for no bag and no wishlist',
  async fault => {
    const shop = await openShopWith(2);
    shop.trouble('GET', ...Array(6).fill(fault));
    await shop.run(doRefetchBagAndWishlist());
    expect(shop.getShownLines()).toEqual(['17 42 × 2']);
    expect(shop.getState().bag.error).toBeTruthy();
    expect(shop.getState().user.wishlist).toMatchObject({ data: null, error: expect.anything() });
  },
);

test('a slow answer hides nothing that was added after it', async () => {
  const shop = await openShopWith(0);
  const { promise, resolve } = createDeferred();
  shop.trouble('GET', { answerWaits: promise });
  const slowFetch = shop.run(doFetchBagDetails());
  await add(shop);
  resolve();
  await slowFetch;
  expect(shop.getShownLines()).toEqual(['17 42 × 1']);

  const later = createDeferred();
  shop.trouble('POST', { answerWaits: later.promise });
  const slowAdd = shop.run(doPostBagItem(PRODUCT, { ...OFFER, size: 43 }));
  await shop.run(doPostBagItem(PRODUCT, { ...OFFER, size: 44 }));
  later.resolve();
  await slowAdd;
  expect(shop.getShownLines()).toEqual(['17 42 × 1', '17 43 × 1', '17 44 × 1']);
});

describe('a shopper who signs in', () => {
  test('takes along what was still being added', async () => {
    const shop = await openShopWith(0);
    shop.addElsewhere(ACCOUNT.bagId, { ...OFFER, size: 40 });
    const { promise, resolve } = createDeferred();
    shop.trouble('POST', { requestWaits: promise });
    const adding = add(shop);
    shop.logIn();
    const merging = shop.run(doFetchBagDetails());
    await flushPromises();
    expect(shop.waits).toEqual([true]);
    resolve();
    await Promise.all([adding, merging]);
    expect(shop.waits).toEqual([true, false]);
    expect(shop.getLines(ACCOUNT.bagId)).toEqual(['17 40 × 1', '17 42 × 1']);
    expect(shop.getShownLines()).toEqual(['17 40 × 1', '17 42 × 1']);
  });

  test.each(['lost', 'never arrives'] as const)('keeps the bag when the merge is %s', async fault => {
    const shop = await openShopWith(2);
    shop.logIn();
    shop.trouble('POST', fault, fault);
    await shop.run(doFetchBagDetails());
    expect(shop.getShownLines()).toEqual(['17 42 × 2']);
  });

  test.each([
    ['never arrives', NO_NETWORK],
    ['loses its answer', ['lost' as const]],
  ])('finds the guest’s bag with a later fetch, and once, when the merge %s', async (_case, faults) => {
    const shop = await openShopWith(2);
    shop.addElsewhere(ACCOUNT.bagId, OFFER);
    shop.logIn();
    shop.trouble('POST', ...faults);
    shop.trouble('GET', {}, ...FAILURES, ...FAILURES);
    await shop.run(doFetchBagDetails());
    expect(shop.getState().bag.error).toBeTruthy();

    shop.trouble('POST');
    shop.trouble('GET');
    await shop.run(doPostBagItem(makeDetails({ id: 18 }), { ...OFFER, productId: 18 }));
    await shop.run(doFetchBagDetails());
    await shop.run(doFetchBagDetails());
    expect(shop.getLines(ACCOUNT.bagId).sort()).toEqual(['17 42 × 3', '18 42 × 1']);
    expect(shop.getShownLines()).toHaveLength(2);
  });

  test('has all of it although one piece was put back before the merge', async () => {
    const shop = await openShopWith(2);
    const put = () => shop.run(doPostBagItem(PRODUCT, { ...OFFER, size: 44 }));
    await put();
    shop.logIn();
    shop.trouble('POST', ...NO_NETWORK);
    await shop.run(doFetchBagDetails());
    shop.trouble('POST');
    await put();
    // This time the platform carries it out, and only its answer is lost.
    shop.trouble('POST', 'lost');
    shop.trouble('GET', {}, {}, ...NO_NETWORK);
    await shop.run(doFetchBagDetails());
    shop.trouble('GET');
    await shop.run(doFetchBagDetails());
    expect(shop.getShownLines()).toEqual(['17 44 × 2', '17 42 × 2']);
  });

  test.each([
    ['refused', 'refused', 1],
    ['never answered', 'never arrives', 3],
  ] as const)(
    'has the bag of a second guest when that of the first is %s',
    async (_case, fault, attempts) => {
      const shop = await openShopWith(1);
      shop.logIn();
      shop.trouble('POST', ...NO_NETWORK);
      await shop.run(doFetchBagDetails());
      shop.logOut('second-bag');
      shop.addElsewhere('second-bag', { ...OFFER, size: 43 });
      await shop.run(doFetchBagDetails());
      shop.logIn();
      shop.trouble('POST', ...Array<typeof fault>(attempts).fill(fault));
      await shop.run(doFetchBagDetails());
      expect(shop.getShownLines()).toEqual(['17 43 × 1']);
      expect(shop.getState().bag.merges.filter(({ kind }) => kind === 'bag')).toHaveLength(
        attempts > 1 ? 1 : 0,
      );
    },
  );

  test('has the guest’s bag in the one that has taken the place of the account’s old one', async () => {
    const shop = await openShopWith(1);
    shop.logIn();
    shop.trouble('POST', ...NO_NETWORK);
    await shop.run(doFetchBagDetails());
    shop.trouble('POST');
    shop.run(doFetchRegisteredUserDetailsSuccess({ res: { ...ACCOUNT, bagId: 'new-bag' } }));
    await shop.run(doFetchBagDetails());
    expect(shop.getLines('new-bag')).toEqual(['17 42 × 1']);
    expect(shop.getShownLines()).toEqual(['17 42 × 1']);
  });

  test('has it once when the bag is fetched again during the merge', async () => {
    const shop = openShop();
    shop.addElsewhere('guest-bag', OFFER);
    shop.logIn();
    const { promise, resolve } = createDeferred();
    shop.trouble('POST', { answerWaits: promise });
    const first = shop.run(doFetchBagDetails());
    await flushPromises();
    const second = shop.run(doFetchBagDetails());
    await flushPromises();
    resolve();
    await Promise.all([first, second]);
    expect(shop.getShownLines()).toEqual(['17 42 × 1']);
  });

  test('sees the account’s own bag while the merge takes long, and then the whole', async () => {
    const shop = await openShopWith(1);
    shop.addElsewhere(ACCOUNT.bagId, { ...OFFER, size: 40 });
    shop.logIn();
    const { promise, resolve } = createDeferred();
    shop.trouble('POST', { requestWaits: promise });
    jest.useFakeTimers();
    const fetching = shop.run(doFetchBagDetails());
    await jest.advanceTimersByTimeAsync(5000);
    await fetching;
    expect(shop.getShownLines()).toEqual(['17 40 × 1']);
    resolve();
    await jest.advanceTimersByTimeAsync(10);
    jest.useRealTimers();
    expect(shop.getShownLines()).toEqual(['17 40 × 1', '17 42 × 1']);
  });

  test.each([
    ['fetched', 'GET', ({ run }: Shop) => run(doFetchBagDetails())],
    ['added to', 'POST', add],
  ])('never sees the guest’s bag that was still being %s', async (_name, method, act) => {
    const shop = await openShopWith(2);
    shop.addElsewhere(ACCOUNT.bagId, { ...OFFER, size: 40 });
    const { promise, resolve } = createDeferred();
    shop.trouble(method, { answerWaits: promise });
    const acting = act(shop);
    await flushPromises();
    shop.logIn();
    resolve();
    await acting;
    expect(shop.getShownLines()).toEqual(['17 40 × 1']);
  });
});

test.each([
  ['an addition', add, 'POST'],
  ['a removal', removeOne, 'DELETE'],
  ['a change of size', changeSize, 'GET'],
  ['a move to the wishlist', moveToWishlist, 'POST'],
])('%s ends when the member who has begun it logs out', async (_name, change, method) => {
  const shop = openShop();
  shop.addElsewhere(ACCOUNT.bagId, OFFER);
  shop.logIn();
  await shop.run(doFetchBagDetails());
  let breakLine = (_: Error) => undefined as void;
  shop.trouble(method, { requestWaits: new Promise((_, reject) => (breakLine = reject)) });
  const changing = change(shop).catch(() => undefined);
  await flushPromises();
  shop.logOut('next-bag');
  await changing;
  expect(shop.waits).toEqual([true, false]);

  // It isn't sent again for the next one, whose own equal addition doesn't wait for it.
  const friend = { ...ACCOUNT, id: 2, bagId: 'friends-bag', wishlistId: 'friends-wishlist' };
  shop.logIn(friend);
  expect(await add(shop)).toBe(true);
  breakLine(new TypeError('Network request failed'));
  await flushPromises();
  expect(shop.getLines(friend.bagId)).toEqual(['17 42 × 1']);
  expect(shop.getLines(friend.wishlistId)).toEqual([]);
  expect(shop.getState().bag).toMatchObject({ error: '', isLoading: false });
});

test('a favourite whose details arrive after the logout doesn’t come into the bag of the next shopper', async () => {
  const { logIn, logOut, run, answers, addElsewhere, getState, getLines } = openShop();
  logIn();
  addElsewhere(ACCOUNT.wishlistId, OFFER);
  await run(deFetchWishlistData());
  const { promise, resolve } = createDeferred();
  answers['GET /commerce/v1/products/*'] = () => promise.then(() => ({ body: PRODUCT }));
  const adding = run(doAddFavorite(getWishlistItems(getState().user)[0]!, { canRepeat: true }));
  await flushPromises();
  logOut('next-bag');
  await expect(adding).rejects.toThrow(LoginEndedError);
  resolve();
  await flushPromises();
  expect(getLines('next-bag')).toEqual([]);
});

test('a bag that was emptied elsewhere is logged once, by the fetch that finds out', async () => {
  const shop = await openShopWith(1);
  loggedCalls.logEvent.mockClear();
  await removeOne(shop);
  await shop.run(doFetchBagDetails());
  shop.addElsewhere('guest-bag', OFFER);
  await shop.run(doFetchBagDetails());
  shop.emptyElsewhere('guest-bag');
  await shop.run(doFetchBagDetails());
  await shop.run(doFetchBagDetails());
  const names = () => loggedCalls.logEvent.mock.calls.map(([name]) => name);
  expect(names().filter(name => name === 'Cart_Cleared')).toHaveLength(1);
});
