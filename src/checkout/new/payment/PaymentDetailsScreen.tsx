import { useState } from 'react';

import { logEvent } from '@/analytics/events';
import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useIsUserLoggedIn } from '@/session/hooks';
import { ButtonStyles } from '@/styles/buttons';

import {
  SavedAddressesView,
  useOtherAddresses,
  UseShippingForBillingView,
} from '../addresses/BillingAddress';
import { AddressForm } from '../addresses/form/AddressForm';
import { StatePicker } from '../addresses/form/StatePicker';
import { useAddressEditor } from '../addresses/useAddressEditor';
import { getPaymentTitle, TEST_IDS } from '../rows/cards';
import { useDoesGrandTotalExceedsMaxValue } from '../store/rules';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { PaymentMethodSelection } from './PaymentMethodSelection';
import type { PaymentOption } from './PaymentMethodSelection';
import { SavedCards } from './SavedCards';

function getChosenOption(): PaymentOption {
  const method = useCheckoutStore.getState().selectedPaymentMethod?.method;
  return method === undefined || method === 'CreditCardEnding' ? 'CreditCard' : method;
}

/** Explains that a wallet is paid on its provider's page, after "Place order". */
function WalletNote({ method }: { method: PaymentOption }) {
  const { exceedsMaxValue, maxValue } = useDoesGrandTotalExceedsMaxValue();
  const title = getPaymentTitle(method);
  return (
    <>
      <MKText accessibilityRole="header" mBpx={8} mTpx={24} semiBold text={title} textTransform="uppercase" />
      {exceedsMaxValue && maxValue !== undefined ? (
        <MKText color="sharpRed" size={3} text={texts.exceedsMaxValueMsg(title, maxValue)} />
      ) : (
        <MKText size={3} text={texts.youWillBeTakenTo(title)} />
      )}
    </>
  );
}

/**
 * Payment method, card and billing address. Every choice is stored at once; only a typed address needs the save button.
 */
export function PaymentDetailsScreen() {
  const navigation = useNewCheckoutNavigation();
  const isLoggedIn = useIsUserLoggedIn();
  const [selectedPayment, setSelectedPayment] = useState(getChosenOption);
  const { banner, show } = useFlashBanner();
  const isSameAddress = useCheckoutStore(({ useShippingAddressForBilling }) => useShippingAddressForBilling);
  const hasOtherAddresses = useOtherAddresses().length > 0;
  const needsBillingAddress = selectedPayment === 'CreditCard' && !isSameAddress;
  const isBillingAddressTyped = needsBillingAddress && !hasOtherAddresses;

  const leave = () => navigation.navigate('CheckoutRootScreen');
  const { formProps, statePickerProps, submit, isBusy } = useAddressEditor({
    type: 'Billing',
    address: isLoggedIn ? undefined : useCheckoutStore.getState().billingAddress,
    event: 'paymentDetailConfirm',
    onSuccess: leave,
    onError: () => show(texts.errorSavingAddress),
  });

  const choose = (option: PaymentOption) => {
    setSelectedPayment(option);
    if (option === getChosenOption()) return;
    const checkout = useCheckoutStore.getState();
    // For a card payment the card itself still has to be chosen below.
    checkout.setSelectedPaymentMethod(option === 'CreditCard' ? undefined : { method: option });
    void checkout.autoApplyOrRemovePromoCode();
  };
  const confirm = () => {
    logEvent('paymentDetailConfirm');
    leave();
  };

  return (
    <MKContainer>
      <FlashBanner {...banner} useDefaultPaddingV />
      <KeyboardAvoidingScrollView keyboardShouldPersistTaps="handled" useDefaultPadding>
        <PaymentMethodSelection selectedPayment={selectedPayment} setSelectedPayment={choose} />
        {selectedPayment === 'CreditCard' ? (
          <>
            <SavedCards onDeleteCardError={() => show(texts.errorDeletingCard)} />
            <Divider />
            <UseShippingForBillingView />
          </>
        ) : (
          <WalletNote method={selectedPayment} />
        )}
        {needsBillingAddress && <Divider />}
        {needsBillingAddress && hasOtherAddresses && (
          <SavedAddressesView
            onAddNewAddressPress={() =>
              navigation.navigate('AddressFormScreen', { type: 'Billing', isNewAddress: true })
            }
            onDeleteAddressError={() => show(texts.errorDeletingAddress)}
          />
        )}
        {isBillingAddressTyped && (
          <>
            <MKText
              accessibilityRole="header"
              mVpx={16}
              semiBold
              text={texts.newBillingAddress}
              textTransform="uppercase"
            />
            <AddressForm {...formProps} />
          </>
        )}
      </KeyboardAvoidingScrollView>
      <MKBottomButtonContainer>
        <MKButton
          containerStyle={ButtonStyles.full}
          disableType="spin"
          disabled={isBusy}
          onPress={isBillingAddressTyped ? submit : confirm}
          testID={TEST_IDS.paymentDetailsCTAButton}
          text={texts.saveAndContinue}
        />
      </MKBottomButtonContainer>
      <StatePicker {...statePickerProps} />
    </MKContainer>
  );
}
