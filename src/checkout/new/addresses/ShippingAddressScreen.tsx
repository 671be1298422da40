/*
 * Lets a member choose the shipping address among the saved ones, add or delete one, and go on to
 * the delivery method. The list comes from the checkout store, narrowed by `isDeliveredTo` and
 * then by `withoutDeleted` for display. A press on a row writes the choice to the store, and the
 * selected id comes back from there to mark the row. Once no deliverable address is left in the
 * store, the choice is cleared and the shopper is taken to the first page.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { FlatList } from 'react-native';

import { logEvent } from '@/analytics/events';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKView } from '@/components/atoms/MKView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useUserEmail } from '@/session/hooks';
import { ButtonStyles, ButtonTextStyles } from '@/styles/buttons';
import { SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';
import type { SavedAddress } from '@/types/checkout';

import { isDeliveredTo } from '../store/requests';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { useDeleteSavedAddress } from './savedAddresses';
import { SelectableAddressRow } from './SelectableAddressRow';

/**
 * Returns to the checkout's first page when the last saved address has been deleted. A shopper who is typing a new one by
 * then isn't disturbed.
 */
function useLeaveWithLastAddress(isEmpty: boolean) {
  const navigation = useNewCheckoutNavigation();
  const isFocused = useIsFocused();
  // Clearing doesn't wait for focus, while leaving does: a shopper in the form on top of this
  // screen keeps the form, but the deleted address is no longer the chosen one.
  useFnAfterValueHasChanged(isEmpty, () => {
    if (isEmpty) useCheckoutStore.getState().setShippingAddress(undefined);
  });
  useEffect(() => {
    // The effect runs again when focus returns, so whoever closes the form while the list is still
    // empty is taken to the first page at that moment.
    if (isEmpty && isFocused) navigation.navigate('CheckoutRootScreen');
  }, [isEmpty, isFocused, navigation]);
}

/** A member's saved addresses, to choose the shipping address from. */
export function ShippingAddressScreen() {
  const navigation = useNewCheckoutNavigation();
  const email = useUserEmail();
  const { banner, show } = useFlashBanner();
  const { withoutDeleted, showDeleteAddressConfirmationAlert } = useDeleteSavedAddress();
  const userAddresses = useCheckoutStore(state => state.userAddresses);
  const selectedId = useCheckoutStore(({ shippingAddress }) => shippingAddress?.id);
  const addresses = userAddresses.filter(isDeliveredTo);
  // Counts the store's addresses before `withoutDeleted` hides any, so the screen isn't left while
  // the last deletion is still under way.
  useLeaveWithLastAddress(addresses.length === 0);

  const choose = (address: SavedAddress) => {
    const { billingAddress, setShippingAddress, setUseShippingAddressForBilling } =
      useCheckoutStore.getState();
    setShippingAddress({ ...address, email });
    // With billing address "1", a press on row "1" makes both the same place and turns the switch
    // on. A press on row "2" leaves the switch as it was.
    if (address.id === billingAddress?.id) setUseShippingAddressForBilling(true);
  };
  const confirm = () => {
    if (useCheckoutStore.getState().shippingAddress) logEvent('shippingAddressConfirm');
    navigation.navigate('DeliveryMethodScreen');
  };

  return (
    <MKContainer>
      <FlashBanner {...banner} useDefaultPaddingV />
      <MKView pTpx={20} useDefaultPadX>
        <MKButton
          backgroundColor="white"
          containerStyle={[ButtonStyles.full, ButtonStyles.steelBorder]}
          mkTextProps={ButtonTextStyles.black}
          onPress={() => navigation.navigate('AddressFormScreen', { type: 'Shipping', isNewAddress: true })}
          text={texts.addNewAddress}
        />
      </MKView>
      <FlatList
        {...DEFAULT_SCROLL_VIEW_PROPS}
        contentContainerStyle={SharedStyles.defaultPadX}
        data={withoutDeleted(addresses)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SelectableAddressRow
            address={item}
            isSelected={item.id === selectedId}
            onDeletePress={address =>
              showDeleteAddressConfirmationAlert(address, () => show(texts.errorDeletingAddress))
            }
            onRowPress={choose}
          />
        )}
      />
      <MKBottomButtonContainer>
        <MKButton containerStyle={ButtonStyles.full} onPress={confirm} text={texts.continueToDelivery} />
      </MKBottomButtonContainer>
    </MKContainer>
  );
}
