import { setStore } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import { pushDevice } from '@/testing/platform/push';

import { onBagChange } from './analytics';
import type { BagData } from './requests';

const line = (productId: number, id = String(productId)) => ({
  id,
  productId,
  merchantId: 1,
  productName: `Shoe ${productId}`,
});
const bag = (count: number, ...items: object[]) => ({ count, items }) as BagData;

test.each<[string, BagData | null, BagData | undefined, string | undefined]>([
  ['the first line of a bag that has grown', bag(1, line(1)), bag(2, line(2), line(1)), 'Shoe 2'],
  [
    'a line that stayed, when only its number changed',
    bag(2, line(1), line(2)),
    bag(3, line(2), line(1)),
    'Shoe 1',
  ],
  ['nothing when the bag is empty', bag(1, line(1)), bag(0), undefined],
  ['what it named before, when only a size changed', bag(1, line(1)), bag(1, line(1, 'other')), 'before'],
  ['what it named before, when there was no bag', null, bag(1, line(1)), 'before'],
  ['what it named before, when the platform gave none', bag(1, line(1)), undefined, 'before'],
])('the push tag names %s', (_, before, after, expected) => {
  pushDevice.tags = { cartItemName: 'before' };
  setStore({ getState: () => ({ bag: { data: before } }) } as unknown as AppStore);
  onBagChange(after);
  expect(pushDevice.tags.cartItemName).toBe(expected);
});
