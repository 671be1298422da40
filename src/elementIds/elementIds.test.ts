import * as elementIds from './index';

const { domesticCheckoutForm, onboarding, productSetSideScroller, productTile } = elementIds;

test('identifiers begin with the prefix of their screen', () => {
  expect(onboarding.LANDING_IMG).toBe('onboarding-landing-image');
  expect(elementIds.cartScreen.TEXT('PDP')).toBe('cart-text-PDP');
  expect(elementIds.autofillModal.ELEMENT({ index: 0 })).toBe('autofill-modal-element-0');
});

test('an input of the checkout is named by its texts in the order of their keys', () => {
  const input = { formType: 'Billing', stateKey: 'zipCode', elementType: 'button' } as const;
  expect(domesticCheckoutForm.INPUT_EL(input)).toBe('domestic-checkout-form-button-billing-zipcode');
});

test('a tile in a row carries the identifier of its row', () => {
  const scrollerTestID = productSetSideScroller.scroller(2);
  expect(productTile.withinScroller({ scrollerTestID, productIndex: 0 })).toBe(
    'product-tile-product-set-side-scroller-2-0',
  );
});

test('no two tables share an identifier', () => {
  const tables = Object.values(elementIds).filter(table => typeof table === 'object');
  const ids = tables.flatMap(table => Object.values(table)).filter(id => typeof id === 'string');
  expect(new Set(ids).size).toBe(ids.length);
  expect(tables).toHaveLength(18);
});
