import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import {
  checkIfSavedAddressExists,
  makeSelectedAddressCompatibleWithForm,
} from '@/account/addressBook/formAddresses';
import { useFetchedUserAddresses } from '@/account/addressBook/hooks';
import { logEvent, logEventWithParams } from '@/analytics/events';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { getInitialInputState } from '@/checkout/services/addressForm';
import { AddressLookup } from '@/checkout/services/addressLookup/AddressLookup';
import { useSetCheckoutFormCache } from '@/checkout/services/formCache';
import { keepBagChoices } from '@/checkout/services/bagChoices';
import { tagOrderWithCorrelationId } from '@/checkout/services/tagOrderWithCorrelationId';
import { useRegionNotice } from '@/checkout/services/useRegionNotice';
import { MKForm } from '@/components/molecules/form/MKForm';
import type { MKFormHandle } from '@/components/molecules/form/MKForm';
import { itemIsOVCState } from '@/components/organisms/countryStatePicker/addressValues';
import { OVCCountryStatePicker } from '@/components/organisms/countryStatePicker/OVCCountryStatePicker';
import { domesticCheckoutForm } from '@/elementIds';
import { domesticCheckoutFormTexts } from '@/localization/texts/domesticCheckoutFormTexts';
import { useFetchStateAndCountry } from '@/ovcConfig/hooks';
import { useIsUserLoggedIn, useUserSaveAddressPromptFlag } from '@/session/hooks';
import { SharedStyles } from '@/styles/layout';
import type { SavedAddress } from '@/types/checkout';

import { useCheckoutContext } from '../../state/CheckoutProvider';
import { actionToggleShippingForBilling } from '../../state/checkoutReducer';
import { AddressStepPage } from '../AddressStepPage';
import { useAddressStep } from '../useAddressStep';
import { getFormConfig, isAbroad } from './fields';
import type { FormType } from './fields';
import { FormHeader } from './FormHeader';
import { SaveAddressModal } from './SaveAddressModal';
import { SavedAddresses } from './SavedAddresses';
import { useFormAddresses } from './useFormAddresses';

const FORM_TYPES: readonly FormType[] = ['Shipping', 'Billing'];

/** The shipping and billing address forms for all regions but China. */
export function DomesticCheckoutFormScreen() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, isLoading, useShippingForBilling } = checkoutState;
  const { addresses, change, clear, fillIn, isReading } = useFormAddresses();
  const { Shipping, Billing } = addresses;
  // The address book keeps the foreign ones, which are chosen there. No earlier address may take their place.
  const keepTyped = useSetCheckoutFormCache(Shipping, isAbroad(Billing) ? getInitialInputState() : Billing);
  const { sendAddresses, makeContinue } = useAddressStep(keepTyped);
  const [activeFormToggle, setActiveFormToggle] = useState<FormType>('Shipping');
  const activeForm = useRef<MKFormHandle>(null);
  const [validity, setValidity] = useState({ Shipping: false, Billing: false });
  const [timesCleared, setTimesCleared] = useState({ Shipping: 0, Billing: 0 });
  const [failedAttempts, setFailedAttempts] = useState(0);
  const [overlay, setOverlay] = useState<'lookup' | 'savePrompt' | 'statePicker'>();
  const closeOverlay = () => setOverlay(undefined);

  const showRegionNotice = useRegionNotice();
  const fetchStateAndCountry = useFetchStateAndCountry();
  const savedAddresses = useFetchedUserAddresses();
  const isLoggedIn = useIsUserLoggedIn();
  const shouldOfferToSave = useUserSaveAddressPromptFlag() && isLoggedIn;
  const [newAddresses, setNewAddresses] = useState<Partial<typeof addresses>>({});

  const formTypes = useShippingForBilling ? FORM_TYPES.slice(0, 1) : FORM_TYPES;

  const showForm = (formType: FormType) => {
    Keyboard.dismiss();
    performLayoutAnimation();
    setActiveFormToggle(formType);
  };
  const toggleBilling = (isSame = !useShippingForBilling) => {
    performLayoutAnimation();
    dispatch(actionToggleShippingForBilling(isSame));
    keepBagChoices({ useShippingForBilling: isSame });
  };
  const handleResetPress = () => {
    clear(activeFormToggle);
    setTimesCleared(last => ({ ...last, [activeFormToggle]: last[activeFormToggle] + 1 }));
    setFailedAttempts(0);
    closeOverlay();
  };
  const takeSavedAddress = (saved: SavedAddress) => {
    const address = makeSelectedAddressCompatibleWithForm(saved);
    change(isAbroad(address) ? 'Billing' : activeFormToggle, address);
    if (!isAbroad(address)) return;
    // The shop doesn't ship to a foreign address, but accepts it for billing.
    toggleBilling(false);
    showForm('Billing');
  };

  const handleContinue = async () => {
    logEventWithParams('continueShippingOptions', { formCompleted: 'true' });
    closeOverlay();
    const billingFormData = useShippingForBilling ? Shipping : Billing;
    const isSent = await sendAddresses({ shippingFormData: Shipping, billingFormData });
    if (isSent && checkoutData) void tagOrderWithCorrelationId(checkoutData.id);
  };
  const checkForms = () => {
    const incomplete = formTypes.filter(formType => !validity[formType]);
    if (incomplete[0]) {
      logEventWithParams('continueShippingOptions', { formCompleted: 'false' });
      if (!incomplete.includes(activeFormToggle)) showForm(incomplete[0]);
      return setFailedAttempts(failedAttempts + 1);
    }
    const unknown = formTypes.filter(
      formType => !checkIfSavedAddressExists(addresses[formType], savedAddresses),
    );
    if (!shouldOfferToSave || unknown.length === 0) return void handleContinue();
    setNewAddresses(Object.fromEntries(unknown.map(formType => [formType, addresses[formType]])));
    setOverlay('savePrompt');
  };
  // While the address that was chosen in the look-up is being read, the form still shows the one before.
  const { continueProps, onSubmit } = makeContinue(checkForms, !isReading);

  const handlers = {
    onFocus: closeOverlay,
    onSubmit,
    onStreetPress() {
      logEvent('addressLookupModal');
      setOverlay('lookup');
    },
    onStatePress() {
      // Retries a request that failed when the page was opened.
      fetchStateAndCountry();
      setOverlay('statePicker');
    },
    onCountryPress() {
      closeOverlay();
      showRegionNotice();
    },
  };
  const renderForm = (formType: FormType) => {
    const isActive = formType === activeFormToggle;
    const onChangeText = (text: string, field: string) => change(formType, { [field]: text });
    return (
      <View key={formType} style={!isActive && styles.hidden}>
        <MKForm
          assignIsValid={isValid => setValidity(last => ({ ...last, [formType]: isValid }))}
          avoidKeyboard={false}
          data={getFormConfig(formType, addresses[formType], { ...handlers, onChangeText })}
          error={isActive && failedAttempts}
          formType={formType}
          key={timesCleared[formType]}
          ref={isActive ? activeForm : undefined}
          scrollViewContainerProps={{
            contentContainerStyle: SharedStyles.defaultPadding,
            testID: domesticCheckoutForm.FLATLIST(formType),
          }}
          useKeyboardAccessoryNav={isActive}
        />
      </View>
    );
  };

  const { state, country } = addresses[activeFormToggle];
  return (
    <AddressStepPage
      continueProps={{
        ...continueProps,
        testID: domesticCheckoutForm.BUTTON(activeFormToggle),
        text: domesticCheckoutFormTexts.continueButton,
      }}
      email={useShippingForBilling ? Shipping.email : Billing.email}
      formType={activeFormToggle}
      overlays={
        <>
          <OVCCountryStatePicker
            activePicker="STATE"
            externallySelectedCountry={country}
            externallySelectedState={itemIsOVCState(state) ? state : undefined}
            focusNextField={() => activeForm.current?.focus('phone')}
            isVisible={overlay === 'statePicker'}
            onClose={closeOverlay}
            onDoneState={chosen => change(activeFormToggle, { state: chosen })}
          />
          <AddressLookup
            focusNextField={() => activeForm.current?.focus('addressLine2')}
            handleOptionSelect={option => fillIn(activeFormToggle, option)}
            isAutofillModalVisible={overlay === 'lookup'}
            toggleAutofillModalVisibility={closeOverlay}
          />
          <SavedAddresses disabled={isLoading} onChoose={takeSavedAddress} />
          <SaveAddressModal
            isVisible={overlay === 'savePrompt'}
            newAddresses={newAddresses}
            onPress={() => void handleContinue()}
            onRequestClose={closeOverlay}
            useShippingForBilling={useShippingForBilling}
          />
        </>
      }
      testID={domesticCheckoutForm.CONTAINER}>
      <FormHeader
        activeFormToggle={activeFormToggle}
        disabled={isLoading}
        handleResetPress={handleResetPress}
        handleTabPress={showForm}
        handleToggleCheckPress={() => toggleBilling()}
        useShippingForBilling={useShippingForBilling}
      />
      {formTypes.map(renderForm)}
    </AddressStepPage>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
