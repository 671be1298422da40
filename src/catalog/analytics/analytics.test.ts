import { waitFor } from '@testing-library/react-native';

import { loggedCalls } from '@/testing/platform/analytics';
import { logBranchEvent } from '@/testing/platform/deepLinks';

import type { Product, ProductDetails } from '../model/types';
import {
  getFirebaseBagItemEventParams,
  getFirebaseBagTotalQuantity,
  getFirebasePDPItemEventParams,
  getFirebaseProductEventParams,
} from './itemParams';
import { logProductTap, logProductView } from './productEvents';

const BRAND = { id: 1, name: 'New Balance' };
const IMAGES = { images: [] };
const LINE = {
  id: 'line-1',
  productId: 42,
  productName: 'Runner "Bred"',
  brandName: 'New Balance',
  sizes: null,
};

const ENTRY = { id: 42, currencyIsoCode: 'USD', brand: BRAND, shortDescription: 'Runner' };
const BAG_LINE = { ...LINE, images: IMAGES, fulfillmentInfo: {}, promotionDetail: {}, quantity: 2 };
const WISHLIST_LINE = { ...LINE, images: IMAGES };
const CHECKOUT_LINE = { id: 7, productName: 'Runner', brandName: 'New Balance', sizeDescription: null };
const ORDER_LINE = { id: 8, merchantOrderId: 1, brand: BRAND, labels: [{ name: '' }, { name: 'Sale' }] };
const DETAILS = {
  result: { id: 42, shortDescription: 'Runner "Bred"', brand: BRAND },
  price: { formattedPriceWithoutCurrency: '99.50' },
} as ProductDetails;

beforeEach(() => jest.clearAllMocks());

test.each([
  ['entry', ENTRY, '42', 'Runner'],
  ['bag line', BAG_LINE, '42', 'Runner "Bred"'],
  ['wishlist line', WISHLIST_LINE, '42', 'Runner "Bred"'],
  ['checkout line', CHECKOUT_LINE, '7', 'Runner'],
  ['order line', ORDER_LINE, '8', 'Sale'],
  ['order line without a label', { ...ORDER_LINE, labels: null }, '8', ''],
  ['record of details', DETAILS, '42', 'Runner "Bred"'],
])('a product is told from a %s', (_, product, item_id, item_name) => {
  const { items } = getFirebasePDPItemEventParams(product as unknown as Product);
  expect(items).toEqual([{ item_brand: 'New Balance', item_id, item_name }]);
});

test('a line that leaves the bag goes by its own id, and is worth something only with a price', () => {
  const item = { quantity: 2, item_brand: 'New Balance', item_id: 'line-1', item_name: 'Runner "Bred"' };
  expect(getFirebaseBagItemEventParams(BAG_LINE)).toEqual({ items: [item] });
  expect(getFirebaseBagItemEventParams({ ...BAG_LINE, price: { priceExclTaxes: 80 } })).toEqual({
    items: [item],
    value: 80,
    currency: 'USD',
  });
  expect(getFirebaseProductEventParams(DETAILS).items[0]).toMatchObject({
    item_id: '42',
    item_name: 'Runner ',
  });
  expect([[], [{ quantity: 2 }, { quantity: 1 }]].map(getFirebaseBagTotalQuantity)).toEqual(['0', '3']);
});

test('a tap tells where the tile was, then what it opens', async () => {
  const { logEvent } = loggedCalls;
  // The first event of a run may arrive late: it loads the tables.
  logProductTap(ENTRY as unknown as Product);
  await waitFor(() => expect(logEvent).toHaveBeenCalledTimes(2));
  logEvent.mockClear();

  logProductTap(ENTRY as unknown as Product, 'Recently Viewed');
  await waitFor(() => expect(logEvent).toHaveBeenCalledTimes(2));
  expect(logEvent.mock.calls).toEqual([
    [
      'Product_Tap',
      { Brand: 'New_Balance', Product_Name: 'Runner', Product_Id: '42', Product_Tap: 'Recently_Viewed' },
    ],
    ['view_item', { items: [{ item_brand: 'New Balance', item_id: '42', item_name: 'Runner' }] }],
  ]);
});

test('a view is told to attribution too, whose failure is nobody’s', async () => {
  await logProductView(DETAILS);
  expect(logBranchEvent.mock.lastCall[0]).toMatchObject({
    eventName: 'ViewItem',
    params: { customData: { name: 'Runner "Bred"', number: '42', price: '99.50' } },
  });
  logBranchEvent.mockRejectedValueOnce(new Error('No service'));
  await expect(logProductView(DETAILS)).resolves.toBeUndefined();
});
