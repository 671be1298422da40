import { StyleSheet } from 'react-native';

import type { PatchAddress } from '@/checkout/services/orderRequests';
import { PAYMENT_METHODS } from '@/checkout/services/paymentMethods';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { useIsUserLoggedIn } from '@/session/hooks';

import { getAddressText } from '../delivery/deliveryTexts';
import { CCInfoView, getPaymentTitle, getSelectedCard, mapCreditCardData } from '../rows/cards';
import { CheckoutRootRow } from '../rows/CheckoutRow';
import { useDoesGrandTotalExceedsMaxValue, usePaymentMethodRowState } from '../store/rules';
import type { SelectedPaymentMethod } from '../store/state';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

const PLAIN: MKTextProps = { size: 3 };
const MISSING: MKTextProps = { color: 'sharpRed', size: 3 };

type BillingProps = { isSameAsShipping: boolean; address?: PatchAddress };

function BillingAddress({ isSameAsShipping, address }: BillingProps) {
  if (isSameAsShipping) return <MKText {...PLAIN} text={texts.sameAsShippingAddress} />;
  return address ? (
    <MKText {...PLAIN} text={getAddressText(address)} />
  ) : (
    <MKText {...MISSING} text={texts.billingAddressRequired} />
  );
}

const WalletLogo = ({ method }: Pick<SelectedPaymentMethod, 'method'>) => (
  <MKImage
    accessibilityLabel={getPaymentTitle(method)}
    image={PAYMENT_METHODS[method].logo}
    resizeMode="contain"
    size={40}
  />
);

/** The third step: the payment method. */
export function PaymentDetailsRow({ onPress }: { onPress: () => void }) {
  const { disabled, selectedPaymentMethod, isCVVRequired, useShippingAddressForBilling, billingAddress } =
    usePaymentMethodRowState();
  const isLoggedIn = useIsUserLoggedIn();
  const { exceedsMaxValue, maxValue } = useDoesGrandTotalExceedsMaxValue();

  // Reserves room for the saved card that most members have. It arrives with the order.
  const isCardExpected = useCheckoutStore(({ isInitializing }) => isInitializing) && isLoggedIn;

  const renderMethod = () => {
    if (!selectedPaymentMethod) {
      return (
        <MKView style={isCardExpected && styles.card}>
          <MKText color="gray101s" size={3} text={texts.selectPaymentDetails} />
        </MKView>
      );
    }
    const card = getSelectedCard(selectedPaymentMethod);
    if (!card) return <WalletLogo {...selectedPaymentMethod} />;
    return (
      <>
        <CCInfoView {...mapCreditCardData(card)} />
        {isCVVRequired && <MKText {...MISSING} text={texts.inputCvv} />}
        <MKText mTpx={8} semiBold size={3} text={texts.billingAddress} />
        <BillingAddress address={billingAddress} isSameAsShipping={useShippingAddressForBilling} />
      </>
    );
  };
  return (
    <CheckoutRootRow
      disabled={disabled}
      onPress={onPress}
      renderSubtitle={() => (
        <>
          {renderMethod()}
          {exceedsMaxValue && maxValue !== undefined && (
            <MKText
              {...MISSING}
              text={texts.exceedsMaxValueMsg(getPaymentTitle(selectedPaymentMethod?.method), maxValue)}
            />
          )}
        </>
      )}
      showGreenCheck={!!selectedPaymentMethod && !isCVVRequired && !exceedsMaxValue}
      title={texts.paymentDetailsRow}
    />
  );
}

/** As high as a card with its billing address, so that the rows below stay where they are. */
const styles = StyleSheet.create({ card: { minHeight: 74 } });
