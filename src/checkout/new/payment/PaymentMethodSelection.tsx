import { StyleSheet } from 'react-native';

import type { CheckoutResponse } from '@/checkout/services/order';
import { findMethodOfAccount, PAYMENT_METHODS } from '@/checkout/services/paymentMethods';
import { Divider } from '@/components/atoms/Divider';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';
import { convertWidth } from '@/styles/dimensions';

import { getPaymentTitle, TEST_IDS } from '../rows/cards';
import type { SelectedPaymentMethod } from '../store/state';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

/** A saved card is chosen among the cards. */
export type PaymentOption = Exclude<SelectedPaymentMethod['method'], 'CreditCardEnding'>;

/** Cards, then the other methods that the platform accepts for this order, in the platform's order. */
export function getPaymentMethods(checkoutData?: CheckoutResponse): PaymentOption[] {
  const accounts = checkoutData?.paymentMethods.customerAccounts ?? [];
  return ['CreditCard', ...accounts.flatMap(({ code }) => findMethodOfAccount(code) ?? [])];
}

type Props = { selectedPayment: PaymentOption; setSelectedPayment: (option: PaymentOption) => void };

/** A tile for each way to pay. */
export function PaymentMethodSelection({ selectedPayment, setSelectedPayment }: Props) {
  const checkoutData = useCheckoutStore(state => state.checkoutData);
  return (
    <>
      <MKText accessibilityRole="header" bold mBpx={16} mTpx={24} text={texts.selectPaymentMethod} />
      <MKView accessibilityRole="radiogroup" style={styles.tiles}>
        {getPaymentMethods(checkoutData).map(option => (
          <OpTouch
            accessibilityLabel={getPaymentTitle(option)}
            accessibilityRole="radio"
            aria-checked={option === selectedPayment}
            backgroundColor={option === selectedPayment ? 'gray227s' : 'white'}
            key={option}
            onPress={() => setSelectedPayment(option)}
            style={styles.tile}
            testID={TEST_IDS.paymentOption(option)}>
            <MKImage image={PAYMENT_METHODS[option].logo} resizeMode="contain" size={40} />
          </OpTouch>
        ))}
      </MKView>
      <Divider mTpx={32} />
    </>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', borderColor: Colors.gray227s, borderWidth: 1, flex: 1, paddingVertical: 8 },
  tiles: { flexDirection: 'row', gap: convertWidth(16) },
});
