import { makeDetails, makePrice, makeSize, ownOffer, partnerOffer } from '../testing/products';
import { getLowestProductPrice } from './lowestPrice';

const make = (...offers: ReturnType<typeof ownOffer>[]) =>
  makeDetails({ price: makePrice(150, 30), sizes: offers.map((offer, id) => makeSize(`${id} EU`, [offer])) });

test.each([
  ['the reduced size', make(ownOffer(1, 150), ownOffer(1, 100, 150)), false, [100, 150, 33]],
  [
    'a full price, when what is reduced is sold out',
    make(ownOffer(0, 105, 150), ownOffer(1, 140)),
    false,
    [140, 140, 0],
  ],
  [
    'the merchant who is cheaper without a reduction',
    make(ownOffer(1, 120, 150), partnerOffer(1, 110)),
    false,
    [110, 110, 0],
  ],
  ['a reduction in silence', make(ownOffer(1, 105, 150)), true, [105, 105, 0]],
  ['nothing in stock', make(ownOffer(0, 105, 150)), false, [0, 0, 0]],
])('the lowest price is that of %s', (_, product, hasSilentSale, [price, full, rate]) => {
  expect(getLowestProductPrice(product, hasSilentSale)).toMatchObject({
    rawPrice: price,
    lowestPriceWithoutDiscount: full,
    discountRate: rate,
  });
});
