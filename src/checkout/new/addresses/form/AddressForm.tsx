/*
 * Shows the address fields in a scroll view, together with the look-up that can fill them in. Form
 * state, input handles and the saving flag come from the screen around it; only the look-up's
 * visibility is kept here. Street, state and country react to a press instead of plain typing, and
 * an option chosen in the look-up goes to `fillIn`, which writes it into the same form.
 */
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { logEvent } from '@/analytics/events';
import { AddressLookup } from '@/checkout/services/addressLookup/AddressLookup';
import { useRegionNotice } from '@/checkout/services/useRegionNotice';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { inertProps } from '@/components/molecules/overlays/layers';
import { useToggle } from '@/hooks/useToggle';

import { ShippingFormConfig } from '../../addressFields';
import type { AddressField, AddressFieldName } from '../../addressFields';
import { texts } from '../../texts';
import { ControlledForm } from './ControlledForm';
import type { AddressInputs } from './ControlledForm';
import type { AddressFormState } from './formState';
import type { useFillIn } from './useFillIn';

export const DropdownIcon = () => (
  <MKImage dimensions={{ height: 12, width: 12 }} image="dropdown" resizeMode="contain" />
);

/**
 * `isReading` and `fillIn` come from `useFillIn`, which the caller has to call with the same
 * `form` that it passes here.
 */
type Props = ReturnType<typeof useFillIn> & {
  form: AddressFormState;
  /**
   * The fields enter their handles here when they mount. The look-up uses the map to move on to
   * the second address line.
   */
  inputs: AddressInputs;
  submit: () => void;
  /** The fields take no input, which would be lost. */
  isSaving: boolean;
  /** The screen renders the `StatePicker`. */
  toggleStatePickerVisibility: (isVisible?: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  containerTestID?: string;
};

/** The fields of an address with its contact data. The screen around it renders the submit button. */
export function AddressForm({
  form,
  inputs,
  submit,
  isSaving,
  isReading,
  fillIn,
  toggleStatePickerVisibility,
  containerStyle,
  containerTestID,
}: Props) {
  const [isLookupVisible, toggleLookup] = useToggle();
  const showRegionNotice = useRegionNotice();

  const closeStatePicker = () => toggleStatePickerVisibility(false);
  const openLookup = () => {
    logEvent('addressLookupModal');
    // The state picker belongs to the screen and doesn't know of the look-up, so it has to be
    // closed from here, or both would be open at once.
    closeStatePicker();
    toggleLookup(true);
  };
  // Laid over the configured fields by name; a field without an entry stays as configured. While
  // no address is being read, the street's `rightIcon` is `false`, which renders nothing.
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
        <View {...inertProps(isSaving)}>
          <ControlledForm
            FormConfig={ShippingFormConfig.map(row =>
              row.map(field => ({ ...field, ...pressed[field.name], onFocus: closeStatePicker })),
            )}
            control={form.control}
            inputs={inputs}
            submit={submit}
          />
        </View>
        <MKText color="gray101s" size={4} text={texts.phoneInfo} />
      </KeyboardAvoidingScrollView>
      <AddressLookup
        focusNextField={() => inputs.get('addressLine2')?.focus()}
        handleOptionSelect={fillIn}
        isAutofillModalVisible={isLookupVisible}
        toggleAutofillModalVisibility={toggleLookup}
      />
    </>
  );
}
