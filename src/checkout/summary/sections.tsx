import { prettifyOvcApiDate } from '@/api/prettifyOvcApiDate';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { PaymentToken } from '@/checkout/services/order';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { createName, createObfuscatedCC } from '@/localization/format/names';
import { formatPaidPrice } from '@/localization/format/prices';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import type { CheckoutAddress } from '@/types/checkout';

/** Sections that are shared by the review, the confirmation and the details of an order. */

export const SectionTitle = (props: MKTextProps) => (
  <MKText accessibilityRole="header" semiBold {...props} mBpx={10} mTpx={30} />
);

const Lines = ({ texts }: { texts: (string | false | undefined)[] }) =>
  texts.map((text, index) => text && <MKText color="gray101s" key={index} mBpx={4} size={3} text={text} />);

type AddressProps = {
  addressData: CheckoutAddress;
  /** The name of the delivery. */
  shippingMethod?: string;
};

export function AddressInfoSection({ addressData, shippingMethod }: AddressProps) {
  const { addressLine1, addressLine2, city, state, zipCode, country, phone } = addressData;
  const method = shippingMethod?.trim();
  return (
    <Lines
      texts={[
        createName(addressData),
        addressLine1,
        addressLine2,
        [city.name, `${state.name} ${zipCode}`.trim()].filter(Boolean).join(', '),
        country.alpha3Code,
        phone && `${reviewOrderTexts.phoneNumber} ${phone}`,
        method && `${reviewOrderTexts.shippingMethod} ${method}`,
      ]}
    />
  );
}

type PaymentProps = {
  /** None for Apple Pay. */
  paymentInstrument?: Partial<PaymentInstrument>;
  /** The saved card that was used, if any. */
  paymentToken?: PaymentToken;
  /** Of the order. */
  currency: string;
};

/** How an order was paid. */
export function PaymentMethodSectionSummary({ paymentInstrument, paymentToken, currency }: PaymentProps) {
  const { method, data, amounts = [] } = paymentInstrument ?? {};
  const lastDigits = data?.cardLastDigits ?? paymentToken?.cardLast4Numbers ?? '';
  const [amount] = amounts;
  return (
    <Lines
      texts={[
        method ? reviewOrderTexts.allPaymentOptions[method as PaymentMethodCodes] : 'ApplePay',
        method === 'CreditCard' && createObfuscatedCC(lastDigits),
        amount && `${orderConfirmationTexts.amount} ${formatPaidPrice(amount.value, currency)}`,
      ]}
    />
  );
}

type OrderInfoProps = { orderId: number | string; createdDate: string };

export const OrderInfo = ({ orderId, createdDate }: OrderInfoProps) => (
  <Lines
    texts={[
      `${orderConfirmationTexts.orderNumber} ${orderId}`,
      `${orderConfirmationTexts.orderPlaced} ${prettifyOvcApiDate(createdDate)}`,
    ]}
  />
);
