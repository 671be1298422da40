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
import { ButtonStyles } from '@/styles/buttons';

import { getPaymentTitle, TEST_IDS } from '../rows/cards';
import { useDoesGrandTotalExceedsMaxValue } from '../store/rules';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { PaymentMethodSelection } from './PaymentMethodSelection';
import type { PaymentOption } from './PaymentMethodSelection';
import { SavedCards } from './SavedCards';

function getInitialPaymentMethod(): PaymentOption {
  const method = useCheckoutStore.getState().selectedPaymentMethod?.method;
  return method === undefined || method === 'CreditCardEnding' ? 'CreditCard' : method;
}

/** A wallet opens a page of its own when the order is placed. */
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

/** How the order is paid, and with which card. Every choice counts at once. */
export function PaymentDetailsScreen() {
  const navigation = useNewCheckoutNavigation();
  const [selectedPayment, setSelectedPayment] = useState(getInitialPaymentMethod);
  const { banner, show } = useFlashBanner();

  const choose = (option: PaymentOption) => {
    const checkout = useCheckoutStore.getState();
    if (option === checkout.selectedPaymentMethod?.method) return;
    setSelectedPayment(option);
    // Which card it is to be is chosen below.
    checkout.setSelectedPaymentMethod(option === 'CreditCard' ? undefined : { method: option });
    void checkout.autoApplyOrRemovePromoCode();
  };
  const confirm = () => {
    logEvent('paymentDetailConfirm');
    navigation.navigate('CheckoutRootScreen');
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
          </>
        ) : (
          <WalletNote method={selectedPayment} />
        )}
      </KeyboardAvoidingScrollView>
      <MKBottomButtonContainer>
        <MKButton
          containerStyle={ButtonStyles.full}
          onPress={confirm}
          testID={TEST_IDS.paymentDetailsCTAButton}
          text={texts.saveAndContinue}
        />
      </MKBottomButtonContainer>
    </MKContainer>
  );
}
