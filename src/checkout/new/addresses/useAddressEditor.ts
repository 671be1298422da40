import { useState } from 'react';
import { Keyboard } from 'react-native';

import { logEvent } from '@/analytics/events';
import { doSetCheckoutFormCache, useTypist } from '@/checkout/services/formCache';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import { getPatchAddressFromForm } from '@/checkout/services/patchAddress';
import type { AddressFormValues } from '@/checkout/services/patchAddress';
import { useKeepWhenLeft } from '@/checkout/services/useKeepWhenLeft';
import { useToggle } from '@/hooks/useToggle';
import { useFetchStateAndCountry, useOVCStatesAndCountries } from '@/ovcConfig/hooks';
import { useIsUserLoggedIn } from '@/session/hooks';
import { rememberMember } from '@/session/signedInMember';
import { useStoreDispatch } from '@/store/hooks';

import type { AddressType } from '../addressFields';
import { useCheckoutStore } from '../store/useCheckoutStore';
import type { AddressInputs } from './form/ControlledForm';
import { getConvertedFormData, useAddressFormStateHook } from './form/formState';
import { useFillIn } from './form/useFillIn';
import { usePostNewAddress } from './savedAddresses';

type Options = {
  type: AddressType;
  /** What the form begins with. */
  address?: PatchAddress;
  event: 'shippingAddressConfirm' | 'newBillingAddressConfirm' | 'paymentDetailConfirm';
  /** Called when the order has the address, and the address has been saved for the next checkout. */
  onSuccess: () => void;
  onError: () => void;
};

/** Connects the address form with the order. Members' addresses are saved to their account, guests' on the device. */
export function useAddressEditor({ type, address, event, onSuccess, onError }: Options) {
  const form = useAddressFormStateHook(type, address);
  const [inputs] = useState<AddressInputs>(() => new Map());
  const [isStatePickerVisible, toggleStatePicker] = useToggle();
  const { cachedCountries, cachedStates } = useOVCStatesAndCountries();
  const fetchStateAndCountry = useFetchStateAndCountry();
  const isLoggedIn = useIsUserLoggedIn();
  const dispatch = useStoreDispatch();
  const typist = useTypist();
  const [isSameMember] = useState(rememberMember);
  const { setShippingAddress, setBillingAddress, refetchAddresses } = useCheckoutStore.getState();
  const setAddress = type === 'Shipping' ? setShippingAddress : setBillingAddress;
  const lookUp = useFillIn(form);
  const { postNewAddress, isLoading } = usePostNewAddress({
    setAddress,
    refetchAddresses,
    onSuccess,
    onError,
  });

  const convert = (values: AddressFormValues) =>
    getPatchAddressFromForm({ values, cachedCountries, cachedStates });
  const keep = (values: AddressFormValues, state: PatchAddress['state'] = { name: values.stateName }) =>
    dispatch(doSetCheckoutFormCache({ [type]: getConvertedFormData(values, state) }, typist));

  const { isDirty } = form.formState;
  useKeepWhenLeft(() => {
    // Changes of an address that the order has count only when they are saved. After the end of a login it is the order of
    // the next shopper.
    const isKnown = isSameMember() && !!useCheckoutStore.getState().shippingAddress;
    if (type !== 'Shipping' || !isDirty || isKnown) return;
    const values = form.getValues();
    keep(values, convert(values)?.stateObj);
  });

  const save = (values: AddressFormValues) => {
    const converted = convert(values);
    if (!converted) {
      fetchStateAndCountry();
      return onError();
    }
    const { patchAddress, stateObj } = converted;
    logEvent(event);
    Keyboard.dismiss();
    if (isLoggedIn) return postNewAddress(patchAddress);
    keep(values, stateObj);
    setAddress(patchAddress);
    onSuccess();
  };

  /** Also while the address that was chosen in the look-up is being read: the form still shows the one before. */
  const isBusy = isLoading || lookUp.isReading;
  const submit = () => {
    if (!isBusy) void form.handleSubmit(save)();
  };

  return {
    submit,
    isBusy,
    formProps: {
      form,
      inputs,
      submit,
      isSaving: isLoading,
      ...lookUp,
      toggleStatePickerVisibility(isVisible?: boolean) {
        // Retries a request that failed when the screen was opened.
        if (isVisible !== false) fetchStateAndCountry();
        toggleStatePicker(isVisible);
      },
    },
    statePickerProps: {
      form,
      inputs,
      isVisible: isStatePickerVisible && !isLoading,
      onClose: () => toggleStatePicker(false),
    },
  };
}
