import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';

import { logEventWithParams } from '@/analytics/events';
import { logPaymentInfo } from '@/checkout/services/analytics';
import { ALL_CARD_LOGOS } from '@/checkout/services/paymentMethods';
import { CardPage } from '@/checkout/services/CardPage';
import type { CardPageHandle, CardPageState } from '@/checkout/services/CardPage';
import type { Payer, PaymentInstrument } from '@/checkout/services/instruments';
import type { CheckoutResponse } from '@/checkout/services/order';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useIsUserLoggedIn, useUserId } from '@/session/hooks';
import { ButtonStyles } from '@/styles/buttons';
import { SharedStyles } from '@/styles/layout';

import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

type PayerSource = { userId: number; address: PatchAddress; checkoutData: CheckoutResponse };

/**
 * Built from the store's address, since the platform's order may not have it yet. Only the order has the full country
 * record.
 */
function makePayer({ userId, address, checkoutData }: PayerSource): Payer {
  const { firstName, lastName, email = '', addressLine1, addressLine2 = '', zipCode, phone = '' } = address;
  const { country } = checkoutData.checkoutOrder.billingAddress;
  return {
    id: String(userId),
    firstName,
    lastName,
    email,
    address: {
      addressLine1,
      addressLine2,
      zipCode,
      phone,
      city: { ...address.city, stateId: address.state?.id },
      state: { ...address.state, countryId: address.country.id },
      country: country.id ? country : { alpha2Code: '', ...address.country },
    },
  };
}

const CreditCardLogos = () => (
  <MKView mVpx={16} style={SharedStyles.rowSpaceBetween}>
    {ALL_CARD_LOGOS.map(logo => (
      <MKImage image={logo} key={logo} resizeMode="contain" size={36} />
    ))}
  </MKView>
);

/** Shows the payment gateway's card form. The app never sees the card number. */
export function AddNewCardScreen() {
  const navigation = useNewCheckoutNavigation();
  const isLoggedIn = useIsUserLoggedIn();
  const userId = useUserId();
  const page = useRef<CardPageHandle>(null);
  const [state, setState] = useState<CardPageState>('loading');
  const { banner, show } = useFlashBanner();
  const { checkoutData, address, shouldSave, setShouldSave } = useCheckoutStore(
    useShallow(({ billingAddress, shippingAddress, ...checkout }) => ({
      checkoutData: checkout.checkoutData,
      address: billingAddress ?? shippingAddress,
      shouldSave: checkout.shouldSaveCreditCard,
      setShouldSave: checkout.setShouldSaveCreditCard,
    })),
  );

  const takeCard = (instrument: PaymentInstrument) => {
    const checkout = useCheckoutStore.getState();
    if (checkout.checkoutData) logPaymentInfo(checkout.checkoutData, instrument.method);
    logEventWithParams('savedNewCard', { saveForFutureUse: String(checkout.shouldSaveCreditCard) });
    checkout.setSelectedPaymentMethod({ method: 'CreditCard', instrument });
    checkout.setNewlyAddedCreditCard(instrument);
    navigation.goBack();
  };

  return (
    <MKContainer>
      <FlashBanner {...banner} useDefaultPaddingV />
      <KeyboardAvoidingScrollView useDefaultPadding>
        <CreditCardLogos />
        {checkoutData && address && (
          <MKView style={styles.page}>
            <CardPage
              checkout={checkoutData}
              createToken={shouldSave}
              growsWithForm
              onCardAdded={takeCard}
              onFailure={() => show(texts.errorWithCreditCard)}
              onStateChange={setState}
              payer={makePayer({ userId, address, checkoutData })}
              ref={page}
            />
          </MKView>
        )}
        {isLoggedIn && (
          <MKSelectableRow
            isSelected={shouldSave}
            onPress={() => setShouldSave(!shouldSave)}
            showWhenNotSelected
            style={{ paddingVertical: 16 }}
            testID="save-cc-checkbox"
            toggleType="checkbox">
            <MKText flexShrink={1} size={3} text={texts.saveCC} />
          </MKSelectableRow>
        )}
      </KeyboardAvoidingScrollView>
      <MKBottomButtonContainer>
        <MKButton
          containerStyle={ButtonStyles.full}
          disabled={state !== 'complete'}
          disableType={state === 'adding' ? 'spin' : 'default'}
          onPress={() => page.current?.submit()}
          text={texts.saveCard}
        />
      </MKBottomButtonContainer>
    </MKContainer>
  );
}

/** The page has margins of its own. */
const styles = StyleSheet.create({ page: { marginHorizontal: -16 } });
