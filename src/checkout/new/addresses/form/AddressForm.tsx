import type { StyleProp, ViewStyle } from 'react-native';

import { logEvent } from '@/analytics/events';
import { AddressLookup } from '@/checkout/services/addressLookup/AddressLookup';
import type { AddressOption } from '@/checkout/services/addressLookup/AddressLookup';
import { useChosenAddress } from '@/checkout/services/addressLookup/useChosenAddress';
import { useRegionNotice } from '@/checkout/services/useRegionNotice';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { useToggle } from '@/hooks/useToggle';
import { errorTexts } from '@/localization/texts/errorTexts';
import { typedKeys } from '@/utils/records';

import { texts } from '../../texts';
import { ControlledForm } from './ControlledForm';
import { ShippingFormConfig } from './formState';
import type { AddressField, AddressFieldName, AddressFormState } from './formState';

/**
 * Fills the form with the address that was chosen in the look-up, except for fields that were edited while it was
 * loading.
 */
function useFillIn(form: AddressFormState) {
  const { isReading, readOption } = useChosenAddress();

  const fillIn = (option: AddressOption) => {
    const before = form.getValues();
    form.clearErrors('addressLine1');
    void readOption(option, {
      onStreet: street => form.setValue('addressLine1', street),
      onFailure: () => form.setError('addressLine1', { message: errorTexts.cannotParseGeo.body }),
      onPlace({ addressLine1, city: cityName, stateShort: stateName, zipCode }) {
        const found = { addressLine1, cityName, stateName, zipCode };
        for (const name of typedKeys(found)) {
          if (form.getValues(name) !== before[name]) continue;
          form.setValue(name, found[name]);
          form.clearErrors(name);
        }
      },
    });
  };
  return { isReading, fillIn };
}

export const DropdownIcon = () => (
  <MKImage dimensions={{ height: 12, width: 12 }} image="dropdown" resizeMode="contain" />
);

type Props = {
  form: AddressFormState;
  /** The screen renders the `StatePicker`. */
  toggleStatePickerVisibility: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  containerTestID?: string;
};

/** The fields of an address with its contact data. The screen around it renders the submit button. */
export function AddressForm({ form, toggleStatePickerVisibility, containerStyle, containerTestID }: Props) {
  const [isLookupVisible, toggleLookup] = useToggle();
  const { isReading, fillIn } = useFillIn(form);
  const showRegionNotice = useRegionNotice();

  const openLookup = () => {
    logEvent('addressLookupModal');
    toggleLookup(true);
  };
  const pressed: Partial<Record<AddressFieldName, Partial<AddressField>>> = {
    addressLine1: { onPress: openLookup, rightIcon: isReading && <LoadingSpinner size="small" /> },
    stateName: { onPress: () => toggleStatePickerVisibility(), rightIcon: <DropdownIcon /> },
    countryName: { onPress: showRegionNotice, rightIcon: <DropdownIcon /> },
  };
  return (
    <>
      <KeyboardAvoidingScrollView
        contentContainerStyle={containerStyle}
        keyboardShouldPersistTaps="handled"
        testID={containerTestID}>
        <ControlledForm
          FormConfig={ShippingFormConfig.map(row => row.map(field => ({ ...field, ...pressed[field.name] })))}
          control={form.control}
        />
        <MKText color="gray101s" size={4} text={texts.phoneInfo} />
      </KeyboardAvoidingScrollView>
      <AddressLookup
        handleOptionSelect={fillIn}
        isAutofillModalVisible={isLookupVisible}
        toggleAutofillModalVisibility={toggleLookup}
      />
    </>
  );
}
