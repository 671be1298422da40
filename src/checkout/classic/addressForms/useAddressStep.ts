import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

import { getRefusal } from '@/api/errors/failureKinds';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import { applyDeliveryAgain, isOrderClosed, patchCheckoutWithForm } from '@/checkout/services/orderRequests';
import { useKeepWhenLeft } from '@/checkout/services/useKeepWhenLeft';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { commonTexts } from '@/localization/texts/commonTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useDisableNav } from '@/navigation/useDisableNav';
import { useIsUserLoggedIn } from '@/session/hooks';
import { rememberMember } from '@/session/signedInMember';

import { useCheckoutContext } from '../state/CheckoutProvider';
import { actionLoading, actionSetCheckoutData, actionSetEmail, getIsBusy } from '../state/checkoutReducer';
import { usePostCheckout } from '../state/usePostCheckout';

type Addresses = { shippingFormData: PatchAddressFormData; billingFormData: PatchAddressFormData };

/** Shared by both address forms: creates the order while the shopper types, then sends the addresses to it. */
export function useAddressStep(keepTyped: () => void) {
  const navigation = useClassicCheckoutNavigation();
  const setAlertProps = useSetAlertProps();
  const isLoggedIn = useIsUserLoggedIn();
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, error: hasFailed, isLoading, selectedShippingServiceId } = checkoutState;
  const { refetchCheckout, thankIfPaid, isLeaving } = usePostCheckout(keepTyped);
  useDisableNav(isLoading);
  useKeepWhenLeft(keepTyped);

  const offerRetry = () => {
    const buttonProps = { text: commonTexts.retry, onPress: () => void refetchCheckout() };
    setAlertProps({ title: errorTexts.genericAPIError, buttonProps });
  };
  const handleFailure = useEffectEvent(offerRetry);
  useEffect(() => {
    if (hasFailed && !isLeaving) handleFailure();
  }, [hasFailed, isLeaving]);

  /** Sends the addresses and opens the delivery step. Returns false when that failed. */
  const sendAddresses = async (addresses: Addresses): Promise<boolean> => {
    if (!checkoutData) return false;
    Keyboard.dismiss();
    dispatch(actionLoading(true));
    const isSameMember = rememberMember();
    try {
      const patched = await patchCheckoutWithForm({ orderId: checkoutData.id, ...addresses, isLoggedIn });
      // The next step shows its price in the total, and sends it again if this fails.
      const delivered = await applyDeliveryAgain(patched, selectedShippingServiceId).catch(() => patched);
      dispatch(actionSetCheckoutData(delivered));
      // Keyboards add a space after an e-mail address that they autocomplete.
      dispatch(actionSetEmail(addresses.shippingFormData.email.trim()));
      navigation.navigate('ShippingOptionsScreen');
      return true;
    } catch (error) {
      if (isOrderClosed(error)) {
        if (await thankIfPaid()) return false;
        // Creates a new order, which the next press uses.
        void refetchCheckout();
      }
      dispatch(actionLoading(false));
      // Whose login has ended on the way is told that.
      if (!isSameMember()) return false;
      setAlertProps({ title: errorTexts.genericAPIError, subtitle: getRefusal(error)?.message });
      return false;
    }
  };

  /** Returns the props of the continue button, and the handler for the submit key of the last field. */
  const makeContinue = (goOn: () => void, isReady = true) => {
    const disabled = getIsBusy(checkoutState) || !isReady;
    const disableType = isLoading ? 'spin' : 'default';
    // The order could not be created yet: offers to try again.
    const onPress = checkoutData ? goOn : offerRetry;
    const onSubmit = () => {
      Keyboard.dismiss();
      if (!disabled) onPress();
    };
    return { continueProps: { disabled, disableType, onPress } as const, onSubmit };
  };

  return { sendAddresses, makeContinue };
}
