import { readShape } from '@/api/shapes';

import { makeBagLine, makeDetails, makeEntry, makeWishlistLine } from '../testing/products';
import {
  getNameAndNickname,
  getProductBrandName,
  getProductCategories,
  getProductId,
  getProductMerchantId,
  getProductNameAndNickname,
  getProductSku,
} from './identity';
import { getClosestImageUrlForSize, getProductImages } from './images';
import { findProductLabel } from './labels';
import { getBagItemDisplayPrices } from './prices';
import { bagLineShape, checkoutLineShape, wishlistLineShape } from './shapes';
import {
  getProductScaleAbbreviation,
  getProductSize,
  getProductSizeTextForDisplay,
  getProductSizeDescription,
  getSizeToDisplayForWishlistItem,
} from './sizes';
import { isBagItem, isWishlistItem, productIsEntry } from './types';
import type { BagLine, CheckoutLine, OrderLine, Product } from './types';

const { attributes, ...bagLine } = makeBagLine();
const line = { ...bagLine, attributes: [], sizes: undefined };
const checkoutLine: CheckoutLine = { ...line, sizeDescription: '42' };
const orderLine: OrderLine = {
  ...line,
  merchantOrderId: '5',
  shortDescription: line.productName,
  size: '42',
};

const shapes: [string, Product][] = [
  ['a listing entry', makeEntry()],
  ['a details record', makeDetails()],
  ['a bag line', makeBagLine()],
  ['a wishlist line', makeWishlistLine()],
  ['a checkout line', checkoutLine],
  ['an order line', orderLine],
];

test.each(shapes)('%s tells which product it is', (_, product) => {
  expect(getProductId(product)).toBe(17);
  expect(getProductNameAndNickname(product)).toEqual({ name: 'Scree Trail Mid ', nickname: 'Gallery White' });
  expect(getProductCategories(product)).toMatchObject([{ id: 1501 }]);
  expect(getProductMerchantId(product)).toBe(11218);
});

test('tells the shapes apart by the fields that are there, null or not', () => {
  expect(productIsEntry({ ...makeDetails(), ...makeEntry() })).toBe(true);
  expect(productIsEntry(undefined)).toBe(false);
  expect(isWishlistItem(makeWishlistLine({ sizes: null }))).toBe(true);
  const halfABagLine = { ...makeBagLine(), promotionDetail: undefined } as unknown as BagLine;
  expect([isBagItem(halfABagLine), isWishlistItem(halfABagLine)]).toEqual([false, false]);
});

test.each([
  ['bag', bagLineShape],
  ['wishlist', wishlistLineShape],
  ['checkout', checkoutLineShape],
])('a product without a name stays in the %s', (_, shape) => {
  expect(readShape<unknown>(shape, { ...line, productName: null })).toHaveProperty('value.productName', '');
});

test('brand and SKU', () => {
  expect([makeDetails(), makeBagLine()].map(getProductBrandName)).toEqual(['Fjellmark', 'Fjellmark']);
  expect([makeDetails(), makeDetails({ sku: undefined }), makeBagLine()].map(getProductSku)).toEqual([
    'FJ2034-543',
    '',
    '',
  ]);
});

test.each([
  ['Runner Low', 'Runner Low', undefined],
  ['Runner Low "Ash"', 'Runner Low ', 'Ash'],
  ['Runner Low \u201CAsh\u201D 2019', 'Runner Low ', 'Ash'],
  ['Runner \'Ash\' "Blue"', "Runner 'Ash' ", 'Blue'],
  ["Men's Runner", "Men's Runner", undefined],
  ["Men's Runner 'Ash", "Men's Runner 'Ash", undefined],
  ["Men's Runner 'Ash's Day'", "Men's Runner ", "Ash's Day"],
  ["Women's Levi's 501 Jeans", "Women's Levi's 501 Jeans", undefined],
  ['Runner "Valentine\'s Day"', 'Runner ', "Valentine's Day"],
])('the name and nickname of %s', (text, name, nickname) => {
  expect(getNameAndNickname(text)).toEqual(nickname === undefined ? { name } : { name, nickname });
});

test('big tiles take the second view, others the first', () => {
  for (const product of [makeEntry(), makeDetails(), makeWishlistLine()]) {
    expect(new Set(getProductImages(product, 'BIG').map(({ order }) => order))).toEqual(new Set([2]));
    expect(getProductImages(product).map(({ size }) => size)).toEqual(['300', '600', '2048']);
  }
  const images = [
    { size: '300', url: 'small' },
    { size: '600', url: 'large' },
  ];
  expect([200, 301, 900].map(width => getClosestImageUrlForSize(width)(images))).toEqual([
    'small',
    'large',
    'large',
  ]);
  expect(getClosestImageUrlForSize(200)([])).toBe('');
});

const [size, sizeDescription] = [0, 1].map(type => attributes.find(attribute => attribute.type === type)!);

test.each<[string, string, Parameters<typeof getProductSize>[0]]>([
  ['its own description', '42', makeBagLine()],
  ['the matching size of a bag line', '42', makeBagLine({ attributes: [size!] })],
  ['no matching size', 'N/A', makeBagLine({ attributes: [{ ...size!, value: '7' }] })],
  ['a checkout line without a size', 'N/A', { ...checkoutLine, sizeDescription: null }],
  ['the size of an order line', '42', orderLine],
])('the size of a line: %s', (_, text, line) => {
  expect(getProductSize(line)).toBe(text);
});

test('the size of a line is told with its scale', () => {
  expect(getProductSizeTextForDisplay(makeBagLine())).toBe('Size 42 EU');
  expect(getProductSizeTextForDisplay({ ...checkoutLine, sizeDescription: 'XL' })).toBe('Size XL');
});

test('size texts of a wishlist line without sizes', () => {
  expect(getSizeToDisplayForWishlistItem(makeWishlistLine())).toBe('42');
  const unnamed = makeWishlistLine({ attributes: [size!] });
  expect(getSizeToDisplayForWishlistItem(unnamed)).toBeUndefined();
  expect(getSizeToDisplayForWishlistItem({ ...unnamed, sizes: makeDetails().sizes })).toBe('42');
  expect(getProductSizeDescription(unnamed) + getProductScaleAbbreviation(unnamed)).toBe('');
  expect(getProductScaleAbbreviation(makeBagLine())).toBe('EU');
  expect(sizeDescription).toBeDefined();
});

test.each<[string, Product, object]>([
  ['an entry', makeEntry(), { finalPrice: '$150', originalPrice: '$150', hasDiscount: false }],
  [
    'a reduced entry',
    makeEntry({ formattedPrice: '$99.50', formattedPriceWithoutDiscount: '$1,250.00' }),
    { finalPrice: '$99.50', originalPrice: '$1,250', hasDiscount: true },
  ],
  [
    'an entry that is not reduced',
    makeEntry({ formattedPriceWithoutDiscount: undefined }),
    { finalPrice: '$150', hasDiscount: false },
  ],
  ['an entry without a price', makeEntry({ formattedPrice: undefined }), { finalPrice: undefined }],
  [
    'a line without a price',
    makeBagLine({ price: undefined }),
    { finalPrice: 'N/A', originalPrice: 'N/A', hasDiscount: false },
  ],
])('the prices of %s', (_, product, prices) => {
  expect(getBagItemDisplayPrices(product)).toMatchObject(prices);
});

test('the label of a line is its own, else that of the stored product', () => {
  const label = { id: 3707, name: 'Final Sale' };
  const products = { byId: { 17: makeDetails({ labels: [label] }) } } as never;
  const find = (product?: Product) => findProductLabel(product, () => products);
  expect(find(orderLine)).toBe(label);
  expect(find({ ...orderLine, productId: 18 })).toBeUndefined();
  expect(find(makeWishlistLine({ labels: [] }))).toBeUndefined();
  expect(find(makeEntry({ labels: [label] }))).toBe(label);
  expect(find(undefined)).toBeUndefined();
});
