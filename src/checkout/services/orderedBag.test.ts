/*
 * Places orders through orderBag against a stubbed platform, changes the platform's bag, and
 * checks whether the order counts as outdated. The results turn on two snapshots: what the store
 * held before the order was posted, and what the platform answered right after it. The stub reads
 * its bag variable as it answers, so the moment of a change decides which snapshot sees it, and
 * flushPromises lets the second look settle first.
 */
import { doFetchBagDetails } from '@/bag/operations';
import type { BagData } from '@/bag/requests';
import { doDeleteBagItemRequest, doDeleteBagItemSuccess, emptyBagData } from '@/bag/slice';
import { makeBagLine, makeSize } from '@/catalog/testing/products';
import { GUEST, openApp } from '@/testing/openApp';
import { createDeferred, flushPromises } from '@/testing/promises';
import type { Answer } from '@/testing/stubPlatform';

import { isOutdated, isOutdatedByNow, orderBag } from './orderedBag';

const SHOE = makeBagLine({ id: '1', productId: 1 });
const CAP = makeBagLine({ id: '2', productId: 2 });

const makeBag = (items = [SHOE, CAP], subTotalAmount = 150, hadUnavailableItems = false): BagData => ({
  ...emptyBagData,
  id: GUEST.bagId,
  count: items.length,
  items,
  hadUnavailableItems,
  bagSummary: { ...emptyBagData.bagSummary!, subTotalAmount },
});

/** A guest with a shoe and a cap in the bag, which the platform changes behind the app's back. */
async function openShop() {
  let bag: BagData | undefined = makeBag();
  let lastId = 0;
  let next: Promise<Answer> | undefined;
  const { store } = openApp({
    async [`GET /commerce/v1/bags/${GUEST.bagId}`]() {
      // Taken and cleared at once, so a lost or hanging answer hits a single request and the
      // following ones get the bag again.
      const answer = next;
      next = undefined;
      return answer ?? (bag ? { body: bag } : 'no answer');
    },
  });
  await store.dispatch(doFetchBagDetails());
  return {
    store,
    setBag: (next?: BagData) => void (bag = next),
    loseNextAnswer: () => void (next = Promise.resolve('no answer')),
    holdNextAnswer: () => void (next = new Promise(() => undefined)),
    order: (onPost = () => undefined as void) =>
      orderBag(GUEST.bagId, async () => {
        // Runs after orderBag has noted the store's bag and before noteBag asks the platform, so a
        // change made here reaches `after` but not `before`.
        onPost();
        return { id: (lastId += 1) };
      }),
  };
}

const SOLD_OUT = makeBag(undefined, undefined, true);

test.each([
  ['without the cap', makeBag([SHOE]), true],
  ['with another size', makeBag([SHOE, { ...CAP, ...makeBagLine({ size: makeSize('43 EU') }) }]), true],
  ['with two caps', makeBag([SHOE, { ...CAP, quantity: 2 }]), true],
  ['for less', makeBag(undefined, 120), true],
  ['with something sold out', SOLD_OUT, true],
  ['bought on another phone', makeBag([]), true],
  ['listed in another order', makeBag([CAP, SHOE]), false],
  ['for more', makeBag(undefined, 180), false],
  ['that can’t be read', undefined, false],
])('an order of a bag that is found %s when it is paid', async (_, bag, expected) => {
  const { order, setBag } = await openShop();
  const ordered = await order();
  // If the second look found the sold-out bag, `after` would have the flag too, and that row would
  // come out false.
  await flushPromises();
  setBag(bag);
  expect(await isOutdatedByNow(ordered)).toBe(expected);
});

test('a last pair that the platform keeps for an order can be paid with it, and one that sells out later can’t', async () => {
  const { store, order, setBag } = await openShop();
  const kept = await order(() => setBag(SOLD_OUT));
  expect(await isOutdatedByNow(kept)).toBe(false);
  setBag(makeBag());
  // The store must lose the sold-out flag first, or the next order's `before` would carry it and
  // hide the later sell-out.
  await store.dispatch(doFetchBagDetails());
  const next = await order();
  await flushPromises();
  setBag(SOLD_OUT);
  expect(await isOutdatedByNow(next)).toBe(true);
});

test('what sells out is noticed also when the first look into the ordered bag has failed', async () => {
  const { order, setBag, loseNextAnswer } = await openShop();
  const ordered = await order(loseNextAnswer);
  await flushPromises();
  setBag(SOLD_OUT);
  expect(await isOutdatedByNow(ordered)).toBe(true);
});

test('an order can be paid while the first look into the ordered bag hangs', async () => {
  const { order, holdNextAnswer } = await openShop();
  // `reading` never resolves here. isOutdatedByNow awaits it only if `before` is missing or
  // something is sold out, and neither is so.
  const ordered = await order(holdNextAnswer);
  await flushPromises();
  expect(await isOutdatedByNow(ordered)).toBe(false);
});

test('a price that goes up and down, or a shoe that sells out and comes back, needs one new order at most', async () => {
  const { order, setBag } = await openShop();
  let ordered = await order();
  let newOrders = 0;
  // After a first order at 150, a rise to 180 and a return to 150 change nothing, but the sold-out
  // bag asks for a new order. That one has the flag in its `before`, so neither the shoe's return
  // nor 180 asks for another.
  for (const bag of [makeBag(undefined, 180), makeBag(), SOLD_OUT, makeBag(), makeBag(undefined, 180)]) {
    await flushPromises();
    setBag(bag);
    if (!(await isOutdatedByNow(ordered))) continue;
    ordered = await order();
    newOrders += 1;
  }
  expect(newOrders).toBe(1);
});

test('a shoe that is back when it is ordered, while the app still takes it for sold out, needs no other order', async () => {
  const { store, order, setBag } = await openShop();
  setBag(SOLD_OUT);
  await store.dispatch(doFetchBagDetails());
  const ordered = await order(() => setBag(makeBag()));
  await flushPromises();
  // Judges by the store without fetching. The shoe is still sold out there, but it was in `before`
  // as well, so the flag doesn't count.
  expect(isOutdated(ordered)).toBe(false);
});

test('an order waits for a piece that is being taken out, and is that of the bag without it', async () => {
  const { store, order, setBag } = await openShop();
  store.dispatch(doDeleteBagItemRequest(CAP.id));
  const onPost = jest.fn();
  const ordering = order(onPost);
  await flushPromises();
  expect(onPost).not.toHaveBeenCalled();
  const rest = makeBag([SHOE]);
  setBag(rest);
  // Ends the wait in untilBagIsAtRest. Contents noted any earlier would list the cap and make the
  // order outdated at once.
  store.dispatch(doDeleteBagItemSuccess({ itemId: CAP.id, res: rest }));
  expect(isOutdated(await ordering)).toBe(false);
});

test('an order that was there before its bag is that of the bag which the platform had then', async () => {
  const { promise, resolve: arrive } = createDeferred();
  let bag = makeBag();
  const { store } = openApp({
    [`GET /commerce/v1/bags/${GUEST.bagId}`]: async () => {
      await promise;
      return { body: bag };
    },
  });
  // The store has no bag yet, so `before` stays undefined until the second look fills it. Without
  // it isOutdated would return false at the end.
  const ordered = await orderBag(GUEST.bagId, async () => ({ id: 99 }));
  arrive();
  await flushPromises();
  bag = makeBag([SHOE]);
  await store.dispatch(doFetchBagDetails());
  expect(isOutdated(ordered)).toBe(true);
});
