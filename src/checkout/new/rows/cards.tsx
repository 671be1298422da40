import { StyleSheet } from 'react-native';

import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { PaymentToken } from '@/checkout/services/order';
import { iconForCreditCardCode } from '@/checkout/services/paymentMethods';
import type { AccountMethod } from '@/checkout/services/paymentMethods';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';

import type { SelectedPaymentMethod } from '../store/state';
import { texts } from '../texts';

/** For tests from outside. */
export const TEST_IDS = {
  addCardButton: 'addNewCardButton',
  cvvInput: 'CVVInput',
  newlyAddedCreditCard: 'newly-credit-card',
  cardRow: (tokenId: string) => `selectableRow-${tokenId}`,
  paymentOption: (methodCode: string) => `${methodCode}-payment-option`,
  paymentDetailsCTAButton: 'payment-details-CTA-button',
} as const;

/** A saved card, or one that was typed in this checkout. */
export type CreditCard = PaymentToken | PaymentInstrument;

export const isPaymentInstrument = (card: CreditCard): card is PaymentInstrument => 'method' in card;

type CardData = {
  cardLastDigits: string;
  expiryMonth?: number;
  /** In four digits. */
  expiryYear?: number;
  tokenExpired: boolean;
  forceCvvRequest: boolean;
  /** The code of its brand, and its id: only a saved card has them. */
  paymentOption?: string;
  paymentTokenId?: string;
};

/** The data of a saved or a newly typed card in one form. */
export function mapCreditCardData(card: CreditCard): CardData {
  if (isPaymentInstrument(card)) {
    return {
      cardLastDigits: card.data?.cardLastDigits ?? '',
      expiryMonth: card.data?.cardExpiryMonth,
      expiryYear: card.data?.cardExpiryYear,
      tokenExpired: false,
      forceCvvRequest: false,
    };
  }
  const { id, cardLast4Numbers, ...shown } = card;
  return { ...shown, cardLastDigits: cardLast4Numbers, paymentTokenId: id };
}

/** Nothing for a wallet. */
export function getSelectedCard(selected: SelectedPaymentMethod): CreditCard | undefined {
  if (selected.method === 'CreditCardEnding') return selected.paymentToken;
  return selected.method === 'CreditCard' ? selected.instrument : undefined;
}

const TITLES: Record<AccountMethod, string> = {
  ApplePay: texts.applePay,
  KlarnaPayLater: texts.klarna,
  PayPal: texts.payPal,
};

export const getPaymentTitle = (method?: string): string =>
  TITLES[method as AccountMethod] ?? texts.cardDetails;

type CCInfoProps = Pick<CardData, 'paymentOption' | 'cardLastDigits' | 'expiryMonth' | 'expiryYear'> & {
  tokenExpired?: boolean;
};

/** "03/27" */
const formatExpiry = (month: CardData['expiryMonth'], year: CardData['expiryYear']) =>
  month && year ? `${String(month).padStart(2, '0')}/${String(year).slice(2)}` : '';

/** A card, in one line if there is room. */
export function CCInfoView({
  paymentOption,
  cardLastDigits,
  expiryMonth,
  expiryYear,
  tokenExpired = false,
}: CCInfoProps) {
  const expiry = formatExpiry(expiryMonth, expiryYear);
  return (
    <MKView alignItems="center" flexDirection="row">
      <MKImage image={iconForCreditCardCode(paymentOption)} resizeMode="contain" size={28} />
      <MKView style={styles.texts}>
        <MKText size={3} text={`**** ${cardLastDigits}`} />
        <MKText
          color={tokenExpired ? 'sharpRed' : 'black19s'}
          size={3}
          text={tokenExpired ? `${expiry}  ${texts.expired}` : expiry}
        />
      </MKView>
    </MKView>
  );
}

/** Large text takes two lines. */
const styles = StyleSheet.create({
  texts: { columnGap: 8, flexDirection: 'row', flexShrink: 1, flexWrap: 'wrap', marginLeft: 8 },
});
