import { keptPaymentsTransform } from './keptPayments';

test('a payment that an earlier version has stored keeps what is known of it', () => {
  const [payment] = keptPaymentsTransform([
    {
      userId: 7,
      chargeId: 'charge',
      order: {
        id: 5,
        checkoutOrder: { id: 5, orderId: 'MK5', grandTotal: '150', items: [{ productId: 1 }] },
      },
    },
  ]);
  expect(payment).toMatchObject({
    userId: 7,
    chargeId: 'charge',
    email: '',
    order: { id: 5, checkoutOrder: { orderId: 'MK5', grandTotal: 0, items: [], createdDate: '' } },
  });
});
