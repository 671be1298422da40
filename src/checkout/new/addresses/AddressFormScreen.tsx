/*
 * Joins the address form, the state picker and a bottom button around one editor. useAddressEditor
 * gets the starting address and the callbacks, and gives back the props for the form and the
 * picker, the submit handler and the busy flag. After saving, the route's parameters decide where
 * to go next. After an error the banner appears and the shopper stays on the form.
 */
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { useNewCheckoutNavigation, useNewCheckoutRoute } from '@/navigation/screenNavigation';
import { ButtonStyles } from '@/styles/buttons';
import { SharedStyles } from '@/styles/layout';

import { getPatchAddressFromFormCacheData } from '../store/requests';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { AddressForm } from './form/AddressForm';
import { StatePicker } from './form/StatePicker';
import { useAddressEditor } from './useAddressEditor';

export const TEST_IDS = { bottomButton: 'shipping-address-form-screen-bottom-button' } as const;

/** The form for a new shipping or billing address. */
export function AddressFormScreen() {
  const navigation = useNewCheckoutNavigation();
  const { type, isGuestOrFirstAddress, isNewAddress } = useNewCheckoutRoute<'AddressFormScreen'>().params;
  const { banner, show } = useFlashBanner();
  // Reads the store without subscribing to it, so this read alone causes no new render. The form
  // cache is asked when the store has no shipping address.
  const getKnownAddress = () =>
    useCheckoutStore.getState().shippingAddress ?? getPatchAddressFromFormCacheData(type);
  // For a new address the editor gets undefined, so no known address is passed on as a starting
  // point.
  const { formProps, statePickerProps, submit, isBusy } = useAddressEditor({
    type,
    address: isNewAddress ? undefined : getKnownAddress(),
    event: type === 'Shipping' ? 'shippingAddressConfirm' : 'newBillingAddressConfirm',
    // The same flag chooses the text of the button, which promises to continue to delivery. The
    // text and the target have to change together.
    onSuccess: () =>
      isGuestOrFirstAddress ? navigation.navigate('DeliveryMethodScreen') : navigation.goBack(),
    onError: () => show(texts.errorSavingAddress),
  });
  return (
    <MKContainer>
      <FlashBanner {...banner} useDefaultPaddingV />
      <AddressForm {...formProps} containerStyle={SharedStyles.defaultPadding} />
      <MKBottomButtonContainer>
        <MKButton
          containerStyle={ButtonStyles.full}
          disableType="spin"
          disabled={isBusy}
          onPress={submit}
          testID={TEST_IDS.bottomButton}
          text={isGuestOrFirstAddress ? texts.saveAndContinueToDelivery : texts.saveAddress}
        />
      </MKBottomButtonContainer>
      <StatePicker {...statePickerProps} />
    </MKContainer>
  );
}
