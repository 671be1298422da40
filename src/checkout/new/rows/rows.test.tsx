import { fireEvent, render, screen } from '@testing-library/react-native';

import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { PaymentToken } from '@/checkout/services/order';
import { makeCard } from '@/checkout/testing/openCheckout';

import { CCInfoView, mapCreditCardData } from './cards';
import { CheckoutRootRow } from './CheckoutRow';

const typed = (data?: object) => ({ id: '1', method: 'CreditCard', data }) as unknown as PaymentInstrument;
const saved = (card: object) => makeCard('1', card) as PaymentToken;

test.each([
  ['saved', saved({ expiryMonth: 3, expiryYear: 2027 }), ['**** 1111', '03/27']],
  ['expired', saved({ expiryYear: 2020, tokenExpired: true }), ['**** 1111', '12/20  Expired']],
  [
    'typed',
    typed({ cardLastDigits: '4242', cardExpiryMonth: 10, cardExpiryYear: 2030 }),
    ['**** 4242', '10/30'],
  ],
  ['typed without digits', typed(), ['**** ']],
])('a card that is %s in one line', async (_, card, expected) => {
  await render(<CCInfoView {...mapCreditCardData(card)} />);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(expected);
});

test('a step that can’t be taken yet is neither done nor pressed', async () => {
  const onPress = jest.fn();
  const row = (disabled: boolean) => (
    <CheckoutRootRow
      disabled={disabled}
      onPress={onPress}
      renderSubtitle={() => null}
      showGreenCheck
      title="1. SHIPPING ADDRESS"
    />
  );
  const { rerender } = await render(row(true));
  await fireEvent.press(screen.getByText('1. SHIPPING ADDRESS'));
  expect(screen.queryByTestId('greenCheckCircle')).toBeNull();
  await rerender(row(false));
  expect(screen.getByTestId('greenCheckCircle')).toBeTruthy();
  expect(onPress).not.toHaveBeenCalled();
});
