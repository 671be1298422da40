import { useRef, useState } from 'react';

import { useCNCheckoutFormCache, useSetCNCheckoutFormCache } from '@/checkout/services/formCache';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKView } from '@/components/atoms/MKView';
import { MKForm } from '@/components/molecules/form/MKForm';
import type { MKFormHandle } from '@/components/molecules/form/MKForm';
import { cnCheckoutFormTexts } from '@/localization/texts/cnCheckoutFormTexts';
import type { OVCState } from '@/ovcConfig/requests';
import { LARGE_HIT_SLOP } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import { useCheckoutContext } from '../../state/CheckoutProvider';
import { actionToggleShippingForBilling } from '../../state/checkoutReducer';
import { AddressStepPage } from '../AddressStepPage';
import { useAddressStep } from '../useAddressStep';
import { BLANK_ADDRESS, getFormConfig, getInitialCNFormCache } from './fields';
import type { CNAddress } from './fields';
import { CNCityPicker, CNProvincePicker } from './pickers';

type HeaderProps = { disabled: boolean; onReset: () => void };

const CNFormHeader = ({ disabled, onReset }: HeaderProps) => (
  <MKView
    pBpx={11}
    pHpx={DEFAULT_PAD_HORIZONTAL}
    pTpx={16}
    style={[SharedStyles.hairlineBorderBottom, SharedStyles.backgroundWhite]}>
    <MKView style={SharedStyles.rowSpaceBetween}>
      <MKText accessibilityRole="header" bold flexShrink={1} text={cnCheckoutFormTexts.enterShipAddress} />
      <OpTouch disabled={disabled} hitSlop={LARGE_HIT_SLOP} mLpx={16} onPress={onReset}>
        <MKText color="gray101s" text={cnCheckoutFormTexts.clear} />
      </OpTouch>
    </MKView>
    <MKText mTpx={8} text={cnCheckoutFormTexts.countryTitle} />
  </MKView>
);

/** The address form for China. The one address is used for shipping and billing. */
export function CNCheckoutFormScreen() {
  const { checkoutState, dispatch } = useCheckoutContext();
  const [address, setAddress] = useState(getInitialCNFormCache(useCNCheckoutFormCache()));
  const { state: province, city } = address;
  const form = useRef<MKFormHandle>(null);
  const [isValid, setIsValid] = useState(false);
  const [timesReset, setTimesReset] = useState(0);
  const [openPicker, setOpenPicker] = useState<'province' | 'city'>();
  const { sendAddresses, makeContinue } = useAddressStep(useSetCNCheckoutFormCache(address));

  const change = (fields: Partial<CNAddress>) => setAddress(last => ({ ...last, ...fields }));
  const toggle = (picker: typeof openPicker) => setOpenPicker(open => (open === picker ? undefined : picker));
  const closePicker = () => setOpenPicker(undefined);

  const chooseProvince = (chosen: OVCState) => {
    if (chosen.id !== province?.id) change({ state: chosen, city: undefined });
    setOpenPicker('city');
  };
  const reset = () => {
    setAddress(BLANK_ADDRESS);
    setTimesReset(timesReset + 1);
    closePicker();
  };
  const handleContinue = () => {
    if (!province || !city) return;
    closePicker();
    const formData = { ...address, addressLine2: '', state: province, city: city.name };
    dispatch(actionToggleShippingForBilling(true));
    void sendAddresses({ shippingFormData: formData, billingFormData: formData });
  };
  const { continueProps, onSubmit } = makeContinue(handleContinue, isValid);

  return (
    <AddressStepPage
      continueProps={{ ...continueProps, text: cnCheckoutFormTexts.calculateShipping }}
      email={address.email}
      overlays={
        <>
          <CNProvincePicker
            externallySelectedProvince={province}
            isVisible={openPicker === 'province'}
            onClose={closePicker}
            onDone={chooseProvince}
          />
          <CNCityPicker
            externallySelectedCity={city}
            externallySelectedProvince={province}
            focusNextField={() => form.current?.focus('addressLine1')}
            isVisible={openPicker === 'city'}
            onClose={closePicker}
            onDone={chosen => change({ city: chosen })}
          />
        </>
      }>
      <CNFormHeader disabled={checkoutState.isLoading} onReset={reset} />
      <MKForm
        assignIsValid={setIsValid}
        avoidKeyboard={false}
        data={getFormConfig(address, {
          onChangeText: (text, stateKey) => change({ [stateKey]: text }),
          onFocus: closePicker,
          onSubmit,
          onProvincePress: () => toggle('province'),
          onCityPress: () => toggle(province ? 'city' : 'province'),
        })}
        formType="address"
        key={timesReset}
        ref={form}
        scrollViewContainerProps={{ contentContainerStyle: SharedStyles.defaultPadding }}
        useKeyboardAccessoryNav
      />
    </AddressStepPage>
  );
}
