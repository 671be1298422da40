import { isUnderWay, keptPaymentsTransform } from './keptPayments';
import type { KeptPayment } from './keptPayments';

test('a payment that an earlier version has stored keeps what is known of it', () => {
  const [payment] = keptPaymentsTransform([
    {
      userId: 7,
      chargeId: 'charge',
      order: {
        id: 5,
        checkoutOrder: { id: 5, orderId: 'MK5', grandTotal: null, items: [{ productId: 1 }] },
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

test.each([
  ['this minute', 60000, true],
  ['an hour ago, while the clock was ahead', 60 * 60000, false],
  ['long ago', -60000, false],
])('whether a charge of %s is under way', (_, timeLeft, expected) => {
  expect(isUnderWay({ unansweredUntil: Date.now() + timeLeft } as KeptPayment)).toBe(expected);
});
