/*
 * Wraps the gateway's card form in a modal, with a checkbox for saving the card and a submit
 * button of the app's own. The form reports its state upwards, and that state decides whether the
 * button can be pressed and whether the checkbox is locked. A press on the button goes down to the
 * form through a ref, and the resulting instrument goes straight to the parent.
 */
import { useRef, useState } from 'react';
import { KeyboardAvoidingView } from 'react-native';

import { CardPage } from '@/checkout/services/CardPage';
import type { CardPageHandle, CardPageState } from '@/checkout/services/CardPage';
import { getPayerFromPatchedCheckout } from '@/checkout/services/instruments';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { CheckoutResponse } from '@/checkout/services/order';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { paymentOptionModal } from '@/elementIds';
import { getCatalogRegion } from '@/localization/locale';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { shippingOptionsTexts } from '@/localization/texts/shippingOptionsTexts';
import { IOS } from '@/platform/device';
import { useIsUserLoggedIn, useUserId } from '@/session/hooks';
import { SharedStyles } from '@/styles/layout';

type Props = {
  visible: boolean;
  checkout: CheckoutResponse;
  email: string;
  onRequestClose: () => void;
  /**
   * Handed to the form as it is. The modal doesn't close itself after a card is added, so the
   * parent has to lower `visible`.
   */
  onCardAdded: (instrument: PaymentInstrument) => void;
};

/** Shows the payment gateway's card form. The app never sees the card number. */
export function CardPageModal({ visible, checkout, email, onRequestClose, onCardAdded }: Props) {
  const userId = useUserId();
  const isInChina = getCatalogRegion() === 'CN';
  // Guests and shoppers in the CN region don't see the checkbox, and their form gets `createToken`
  // false whatever the state below holds.
  const canSave = useIsUserLoggedIn() && !isInChina;
  // Ticked from the start, so a shopper who may save cards has to opt out.
  const [createToken, setCreateToken] = useState(true);
  // Only 'complete' enables the button. While 'adding' it spins and the checkbox is locked, so the
  // choice can't change during a submission.
  const [state, setState] = useState<CardPageState>('loading');
  // The banner is rendered inside the modal, above the form, so a failure is shown where the
  // shopper is typing.
  const { banner, show } = useFlashBanner();
  // The submit button lies outside the form and reaches it through this handle. While no form is
  // mounted the handle is null, and a press does nothing.
  const page = useRef<CardPageHandle>(null);
  const { cnPaymentOptions, allPaymentOptions } = reviewOrderTexts;

  return (
    <MKModal
      navTitle={(isInChina ? cnPaymentOptions : allPaymentOptions).CreditCard}
      onRequestClose={onRequestClose}
      presentationStyle="pageSheet"
      visible={visible}>
      <KeyboardAvoidingView behavior="padding" enabled={IOS} style={SharedStyles.fullContainer}>
        <MKContainer style={{ flexShrink: 1 }}>
          <FlashBanner {...banner} useDefaultPaddingV />
          <CardPage
            checkout={checkout}
            createToken={canSave && createToken}
            onCardAdded={onCardAdded}
            onFailure={() => show(shippingOptionsTexts.errorWithCreditCard)}
            onStateChange={setState}
            payer={getPayerFromPatchedCheckout({ userId, patchedCheckout: checkout, billingEmail: email })}
            ref={page}
          />
        </MKContainer>
        {canSave && (
          <MKSelectableRow
            disabled={state === 'adding'}
            isSelected={createToken}
            onPress={() => setCreateToken(!createToken)}
            showWhenNotSelected
            style={{ padding: 18 }}
            testID="save-cc-checkbox"
            toggleType="checkbox">
            <MKText flexShrink={1} size={3} text={shippingOptionsTexts.saveCC} />
          </MKSelectableRow>
        )}
        <MKButton
          disabled={state !== 'complete'}
          disableType={state === 'adding' ? 'spin' : 'default'}
          onPress={() => page.current?.submit()}
          testID={paymentOptionModal.creditCardSubmitBtn}
          text={buttonTexts.submit}
          useBottomDefaults
        />
      </KeyboardAvoidingView>
    </MKModal>
  );
}
