/*
 * Shows the logo of the chosen payment method and, for a credit card, its masked last digits. A
 * saved card that demands its security code also gets an input and a message below it. The
 * component holds no state: the code, the verdict that it is missing and the setter all come from
 * the parent.
 */
import { StyleSheet } from 'react-native';

import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { PaymentToken } from '@/checkout/services/order';
import { PAYMENT_METHODS } from '@/checkout/services/paymentMethods';
import { MKImage } from '@/components/atoms/MKImage';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { createObfuscatedCC } from '@/localization/format/names';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { leaveSentField } from '@/platform/sentField';
import { SharedStyles } from '@/styles/layout';

type Props = {
  /** None for Apple Pay. */
  paymentInstrument?: Partial<PaymentInstrument>;
  /** The saved card, if one is used. */
  paymentToken?: PaymentToken;
  creditCardCVV: string;
  /**
   * Marks the field as wrong and reveals the message; the parent works it out from the code and
   * the saved card.
   */
  isCVVMissing: boolean;
  setCreditCardCVV: (code: string) => void;
};

/** The selected payment method, with a field for the security code if the card needs it. */
export function PaymentMethodSection({
  paymentInstrument,
  paymentToken,
  creditCardCVV,
  isCVVMissing,
  setCreditCardCVV,
}: Props) {
  // Without an instrument, or with one that names no method, the method becomes Apple Pay and data
  // is undefined.
  const { method = 'ApplePay', data } = paymentInstrument ?? {};
  // Digits of a typed card come first, then those of the saved one. With no cardLastDigits and a
  // saved card ending in 4242, the result is 4242; with neither, the text is left out.
  const lastDigits = data?.cardLastDigits ?? paymentToken?.cardLast4Numbers;
  // The method is a plain string behind the cast, so the lookup may find nothing; the optional
  // access then leaves the logo out instead of throwing.
  const logo = PAYMENT_METHODS[method as PaymentMethodCodes]?.logo;
  return (
    <>
      <MKView alignItems="center" style={SharedStyles.rowSpaceBetween}>
        <MKView alignItems="center" flexDirection="row" flexShrink={1}>
          {logo && <MKImage dimensions={styles.logo} image={logo} resizeMode="contain" />}
          {method === 'CreditCard' && lastDigits && (
            <MKText
              color="gray101s"
              flexShrink={1}
              mLpx={11}
              size={3}
              text={createObfuscatedCC(lastDigits)}
            />
          )}
        </MKView>
        {paymentToken?.forceCvvRequest && (
          <MKInput
            autoCorrect={false}
            containerStyle={styles.code}
            error={isCVVMissing}
            isCustomInput
            isRequired
            maxLength={4}
            onChangeText={setCreditCardCVV}
            onSubmitEditing={leaveSentField}
            placeholder="CVV*"
            stateKey="cvv-input"
            value={creditCardCVV}
          />
        )}
      </MKView>
      {paymentToken?.forceCvvRequest && (
        // Keeps its place, so that what stands below keeps its own.
        <MKView
          alignSelf="flex-end"
          aria-hidden={!isCVVMissing}
          style={[styles.code, { opacity: isCVVMissing ? 1 : 0 }]}>
          <MKText
            color="red"
            mTpx={4}
            size={5}
            text="Please, add your card security code"
            textAlign="right"
          />
        </MKView>
      )}
    </>
  );
}

/**
 * The code width is shared by the input and its message, so both cover the same column at the
 * right.
 */
const styles = StyleSheet.create({
  code: { width: 120 },
  logo: { height: 30, width: 54 },
});
