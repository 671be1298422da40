import { getAddressText, getDeliveryEstimateLabel } from './deliveryTexts';

const OFFICE = { addressLine1: '350 Fifth Ave', zipCode: '10118', country: { name: 'United States' } };
const PLACE = { city: { name: 'New York' }, state: { name: 'New York' } };

test.each([
  [{ ...OFFICE, ...PLACE, addressLine2: '' }, '350 Fifth Ave\nNew York, New York 10118, United States'],
  [
    { ...OFFICE, ...PLACE, addressLine2: 'Floor 2' },
    '350 Fifth Ave, Floor 2\nNew York, New York 10118, United States',
  ],
  [OFFICE, '350 Fifth Ave\n10118, United States'],
])('an address in two lines, as far as it is known', (address, expected) => {
  expect(getAddressText(address)).toBe(expected);
});

test.each([
  [72, 120, '3-5'],
  [12, 60, '1-3'],
  [0, 11, '0-0'],
])('%d to %d hours are %s days', (min, max, days) => {
  expect(getDeliveryEstimateLabel(min, max)).toBe(`Estimated delivery ${days} business days`);
});
