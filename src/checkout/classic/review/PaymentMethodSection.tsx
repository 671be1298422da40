import { Keyboard, StyleSheet } from 'react-native';

import type { IconName } from '@/assets/icons';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { PaymentToken } from '@/checkout/services/order';
import { MKImage } from '@/components/atoms/MKImage';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { createObfuscatedCC } from '@/localization/format/names';
import { SharedStyles } from '@/styles/layout';

const SHORTEST_CVV = 3;

type SecurityCode = { isUsingToken: boolean; paymentToken?: PaymentToken; creditCardCVV: string };

const isCVVWanted = ({ isUsingToken, paymentToken }: SecurityCode) =>
  isUsingToken && !!paymentToken?.forceCvvRequest;

/** The chosen card can't be used before its security code is typed again. */
export const isCVVMissing = (code: SecurityCode) =>
  isCVVWanted(code) && code.creditCardCVV.length < SHORTEST_CVV;

const LOGOS: Partial<Record<string, IconName>> = {
  ApplePay: 'applePayLogo',
  CreditCard: 'creditCardPayment',
  KlarnaPayLater: 'klarnaLogo',
  PayPal: 'payPalLogo',
};

type Props = SecurityCode & {
  /** None for Apple Pay. */
  paymentInstrument?: Partial<PaymentInstrument>;
  setCreditCardCVV: (code: string) => void;
};

/** The selected payment method, with a field for the security code if the card needs it. */
export function PaymentMethodSection({ paymentInstrument, setCreditCardCVV, ...code }: Props) {
  const { method = 'ApplePay', data } = paymentInstrument ?? {};
  const lastDigits = data?.cardLastDigits ?? code.paymentToken?.cardLast4Numbers;
  const logo = LOGOS[method];
  return (
    <>
      <MKView alignItems="center" style={SharedStyles.rowSpaceBetween}>
        <MKView alignItems="center" flexDirection="row" flexShrink={1}>
          {logo && <MKImage dimensions={styles.logo} image={logo} resizeMode="contain" />}
          {method === 'CreditCard' && lastDigits && (
            <MKText color="gray101s" mLpx={11} size={3} text={createObfuscatedCC(lastDigits)} />
          )}
        </MKView>
        {isCVVWanted(code) && (
          <MKInput
            autoCorrect={false}
            containerStyle={styles.code}
            error={isCVVMissing(code)}
            isCustomInput
            isRequired
            maxLength={4}
            onChangeText={setCreditCardCVV}
            onSubmitEditing={Keyboard.dismiss}
            placeholder="CVV*"
            stateKey="cvv-input"
            value={code.creditCardCVV}
          />
        )}
      </MKView>
      {isCVVMissing(code) && (
        <MKText
          alignSelf="flex-end"
          color="red"
          mTpx={4}
          size={5}
          style={styles.code}
          text="Please, add your card security code"
          textAlign="right"
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  code: { width: 120 },
  logo: { height: 30, width: 54 },
});
