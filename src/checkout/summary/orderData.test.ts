import { getOrderDataFromDataSource } from './orderData';
import type { TotalsDataSource } from './orderData';

let mockRegion = 'US';
jest.mock('@/localization/locale', () => ({
  ...jest.requireActual('@/localization/locale'),
  getCatalogRegion: () => mockRegion,
}));

const amounts = {
  subTotalAmount: 100,
  totalDiscount: 12.5,
  totalShippingFee: 0,
  totalDomesticTaxes: 7,
  grandTotal: 94.5,
};
const bag = amounts as TotalsDataSource;
const inPounds = { checkoutOrder: { ...amounts, currency: 'GBP' } } as TotalsDataSource;
const inDollars = { checkoutOrder: { ...amounts, currency: 'USD' } } as TotalsDataSource;
const order = { ...amounts, checkoutOrderId: 1 } as TotalsDataSource;
const orderInDollars = { ...order, currency: 'USD' } as TotalsDataSource;

test.each([
  ['a bag has no taxes yet', 'US', bag, false, { taxes: '', formattedTotalDiscount: '$12.50' }],
  ['an order in the US has them on top', 'US', inDollars, false, { taxes: '$7.00', shippingFee: '$0.00' }],
  ['elsewhere the prices include them', 'GB', inPounds, false, { taxes: '', grandTotal: '£94.50' }],
  ['a placed order shows what was paid', 'GB', order, false, { taxes: '£7.00', totalDiscount: 12.5 }],
  ['in the currency of then', 'GB', orderInDollars, false, { grandTotal: 'USD$94.50' }],
  ['also right after the payment', 'US', inPounds, false, { grandTotal: 'GBP£94.50', taxes: '' }],
  ['with the taxes of then', 'GB', inDollars, false, { grandTotal: 'USD$94.50', taxes: 'USD$7.00' }],
  ['which needs no name at home', 'US', orderInDollars, false, { grandTotal: '$94.50' }],
  ['a silent sale is not told in the bag', 'US', bag, true, { totalDiscount: 0, formattedTotalDiscount: '' }],
  ['but in the checkout', 'US', inDollars, true, { totalDiscount: 12.5, formattedTotalDiscount: '$12.50' }],
])('%s', (_, region, source, hasSilentSale, shown) => {
  mockRegion = region;
  expect(getOrderDataFromDataSource(hasSilentSale, source)).toMatchObject(shown);
});
