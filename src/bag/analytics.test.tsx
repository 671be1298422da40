import { renderHook } from '@testing-library/react-native';

import { makeDetails } from '@/catalog/testing/products';
import { AppProviders } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { logBranchEvent } from '@/testing/platform/deepLinks';
import { flushPromises } from '@/testing/promises';

import { openShop } from './testing/openShop';
import { useCartEventPropsLogging } from './cartScreen/useReportBagView';
import { doDeleteBagItem, doPostBagItem } from './operations';

const OFFER = { productId: 17, merchantId: 11218, quantity: 1, size: 42, scale: 204 };

/** What is logged by then, by name. */
async function readEvents() {
  await flushPromises();
  const events = Object.fromEntries(loggedCalls.logEvent.mock.calls) as Record<string, object>;
  loggedCalls.logEvent.mockClear();
  return events;
}

test('what comes into the bag, is looked at there and leaves it is logged', async () => {
  const shop = openShop();
  await shop.run(doPostBagItem(makeDetails(), OFFER));
  const line = shop.getState().bag.data!.items[0]!;
  // Values go out as letters and digits.
  const snapshot = {
    Sub_Total: '000',
    Discount: '000',
    All_Item_Ids: line.id.replace('-', ''),
    All_Item_Product_Ids: '17',
  };
  const item = { item_brand: 'Fjellmark', item_name: 'Scree Trail Mid ' };
  expect(await readEvents()).toMatchObject({
    Cart_Snapshot: { ...snapshot, Cart_ID: 'guestbag' },
    add_to_cart: { items: [{ ...item, item_id: '17' }], value: 150, currency: 'USD' },
  });
  expect(logBranchEvent).toHaveBeenLastCalledWith({
    eventName: 'AddToCart',
    params: {
      revenue: '150',
      currency: 'USD',
      customData: { number: '17', name: 'Scree Trail Mid ', sku: 'FJ2034-543', price: '$150' },
    },
  });

  const { result, unmount } = await renderHook(useCartEventPropsLogging, { wrapper: AppProviders });
  await result.current();
  expect(await readEvents()).toMatchObject({ View_Cart: { ...snapshot, Cart_Id: 'guestbag' } });
  expect(logBranchEvent).toHaveBeenLastCalledWith({
    eventName: 'ViewCart',
    params: {
      revenue: 0,
      currency: 'USD',
      customData: { cartId: 'guest-bag', allItemIds: `["${line.id}"]` },
    },
    contentItems: [expect.anything()],
  });

  await unmount();
  await shop.run(doDeleteBagItem(line));
  expect(await readEvents()).toMatchObject({
    Cart_Snapshot: { All_Item_Ids: '' },
    remove_from_cart: { items: [{ quantity: 1, item_id: line.id }], value: 150 },
  });
});

test('an addition does not depend on the services that are told of it', async () => {
  const shop = openShop();
  loggedCalls.logEvent.mockRejectedValue(new Error('Down'));
  logBranchEvent.mockRejectedValue(new Error('Down'));
  await shop.run(doPostBagItem(makeDetails(), OFFER));
  expect(shop.getState().bag).toMatchObject({ error: '', data: { count: 1 } });
});
