import { inLocale } from '../testing/inLocale';
import { cnCreateFullAddress, createAddressBookListing } from './addresses';
import {
  sanitizeStringsInObject,
  validateAddressField,
  validateNewPassword,
  validatePasswordForLogin,
} from './inputs';
import {
  addZero,
  createName,
  createObfuscatedCC,
  getSplitNameFromFullName,
  toTitleCase,
  truncateString,
} from './names';
import type * as Prices from './prices';
import { formatPriceForDisplay, getNumFromPrice } from './prices';

const pricesIn = (region: 'US' | 'CN' | 'CA' | 'GB') =>
  inLocale({ region }, () => jest.requireActual<typeof Prices>('./prices'));

test.each([
  ['US', '$1,234.50', '$1,234', '$1,200.00', '$100'],
  ['CN', '¥1,234.50', '¥1,234', '$1,200.00', '¥100'],
  ['CA', 'CAD$1,234.50', 'CAD$1,234', 'CAD$1200', 'CAD$100'],
  ['GB', '£1,234.50', '£1,234', '$1,200.00', '£100'],
] as const)('prices in %s', (region, price, whole, label, rounded) => {
  const prices = pricesIn(region);
  expect(prices.formatPriceWithCurrencyCode(1234.5)).toBe(price);
  expect(prices.formatPriceWithCurrencyCode(1234.4, 0)).toBe(whole);
  expect(prices.getPriceLabelWithCurrencyCode('$1,200.00')).toBe(label);
  expect(prices.getPriceLabelWithCurrencyCodeRounded('$99.50')).toBe(rounded);
});

test('a price text of an order keeps its currency and its cents', () => {
  const { getPriceLabelWithCurrencyCode } = pricesIn('CA');
  const labels = ['', 'CAD', 'USD', 'GBP'].map(paid => getPriceLabelWithCurrencyCode('$149.50', paid));
  expect(labels).toEqual(['CAD$149.50', 'CAD$149.50', 'USD$149.50', 'GBP£149.50']);
});

test.each([
  [1234.56, 0, '1,235'],
  [999999.999, 2, '1,000,000.00'],
  ['£1,234,567.8', 2, '1,234,567.80'],
  ['-$50', 2, '-50.00'],
  [0.1 + 0.2 - 0.3000000000000001, 2, '0.00'],
  ['sold out', 2, '0.00'],
])('%s with %d decimals reads %s', (value, decimals, text) => {
  expect(formatPriceForDisplay(value, decimals)).toBe(text);
});

test.each([
  [undefined, 0],
  ['$1,234,567.00', 1234567],
  [19.999, 20],
])('the number of the price %s is %d', (price, number) => {
  expect(getNumFromPrice(price)).toBe(number);
});

const address = {
  firstName: 'Wei',
  lastName: 'Li',
  addressLine1: '1 Main Street',
  addressLine2: '',
  city: { name: 'Boston' },
  state: { name: 'MA' },
  zipCode: '02108',
  phone: '617 555 0100',
  country: { name: 'United States' },
};

test('writes an address on as many lines as it has parts', () => {
  expect(createAddressBookListing(address)).toBe('1 Main Street\nBoston, MA 02108\n617 555 0100');
  expect(
    createAddressBookListing(
      { ...address, addressLine2: 'Apt 2', phone: undefined },
      { includeName: true, includeCountry: true },
    ),
  ).toBe('Wei Li\n1 Main Street\nApt 2\nBoston, MA 02108\nUnited States');
  expect(createAddressBookListing({ ...address, city: null, phone: null })).toBe('1 Main Street\nMA 02108');
});

test.each([
  ['北京', '朝阳', '人民路1号', '中国北京市朝阳区人民路1号100020'],
  ['江苏', '南京', '人民路1号', '中国江苏南京人民路1号100020'],
  ['北京', '朝阳', '建国路88号1201', '中国北京市朝阳区建国路88号1201 100020'],
])('writes an address in %s, %s, %s on one line', (province, city, addressLine1, line) => {
  const address = { state: { name: province }, city: { name: city }, addressLine1, zipCode: '100020' };
  expect(cnCreateFullAddress(address)).toBe(line);
});

test.each([
  ['José Luis García Márquez', 'José', 'Luis García Márquez'],
  ['Wei Zhang', 'Wei', 'Zhang'],
  ['Wei 张', 'Wei', '张'],
  ['Madonna', 'Madonna', ''],
  ['张伟', '伟', '张'],
  ['张小明', '小明', '张'],
  ['欧阳小明', '小明', '欧阳'],
  ['阿凡提江阿', '阿凡提江阿', ''],
])('%s has the first name "%s" and the last name "%s"', (name, firstName, lastName) => {
  expect(getSplitNameFromFullName(name)).toEqual({ firstName, lastName });
  expect(createName({ firstName, lastName })).toBe(name);
});

test.each([
  ['THE air  max AND more', 'the Air  Max and More'],
  ['ORDER #', 'Order #'],
])('%s in title case', (text, titled) => {
  expect(toTitleCase(text)).toBe(titled);
});

test('shortens texts, masks cards and fills up digits', () => {
  const letters = 'abcdefghijklmnopqrstuvwxyz';
  expect(truncateString(letters.slice(0, 16))).toBe('abcdefghijklmnop');
  expect(truncateString(letters)).toBe('abcdefghijklmnopq...');
  expect(createObfuscatedCC('1234')).toBe('•••• •••• •••• ••34');
  expect([5, '12', 123].map(addZero)).toEqual(['05', '12', '0123']);
});

test.each([
  ['abcdefg1', false],
  ['Abcdefg1', true],
  ['abcdef-1', true],
  ['Abc-ef1', false],
  [' Abcde1 ', false],
])('"%s" as a new password: %s', (password, valid) => {
  expect(validateNewPassword(password)).toBe(valid);
});

test('a login takes any password of seven characters', () => {
  expect(['abcdefg', ' abcdef '].map(validatePasswordForLogin)).toEqual([true, false]);
});

test('tells post-office boxes from streets', () => {
  const boxes = [
    'PO Box 12',
    'A, po 12',
    'P.O. Box 7',
    'P0 Box 3',
    'POBox 3',
    'Post Office Box',
    'Postal Box',
    'Post Box 3',
  ];
  expect(boxes.filter(validateAddressField)).toEqual([]);
  const streets = [
    '12 Polk Street',
    'Depot Road',
    '5 Boxwood Lane',
    '7 Post Road',
    '12 Post Office Road',
    'The Old Post Office',
    '人民路100号',
  ];
  expect(streets.filter(validateAddressField)).toEqual(streets);
});

test('trims the texts of a form and keeps everything else', () => {
  const rest = { tags: [' a '], phone: null, since: new Date(0) };
  expect(sanitizeStringsInObject({ name: ' Li ', city: { name: ' Boston', id: 1 }, ...rest })).toEqual({
    name: 'Li',
    city: { name: 'Boston', id: 1 },
    ...rest,
  });
});
