/*
 * Shows the payment buttons and the close button, at rest and busy, with a handler that does
 * nothing.
 */
import { ApplePayButton } from '@/components/atoms/ApplePayButton';
import { CNPaymentButton } from '@/components/atoms/CNPaymentButton';
import { XButton } from '@/components/atoms/XButton';

export default { title: 'Kit/PaymentButtons' };

const press = () => {};

export const ApplePay = () => <ApplePayButton mAllpx={20} onPress={press} />;

/**
 * Apple Pay is made busy with disabled and the spin type, whereas the Alipay story below passes
 * loading.
 */
export const ApplePayBusy = () => <ApplePayButton disableType="spin" disabled mAllpx={20} onPress={press} />;

export const Alipay = () => <CNPaymentButton onPress={press} type="Alipay" />;

export const AlipayBusy = () => <CNPaymentButton loading onPress={press} type="Alipay" />;

export const UnionPay = () => <CNPaymentButton onPress={press} type="CreditCard" />;

export const UnionPayAgain = () => <CNPaymentButton hasAttemptedPayment onPress={press} type="CreditCard" />;

/**
 * Aligning to the start keeps a column parent from stretching the button.
 */
export const Close = () => (
  <XButton alignSelf="flex-start" iconColor="black19s" mAllpx={20} onPress={press} />
);
