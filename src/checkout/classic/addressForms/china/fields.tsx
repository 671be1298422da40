import type { CNFormCacheData } from '@/checkout/services/formCache';
import { DropdownArrow } from '@/components/atoms/input/DropdownArrow';
import type { MKInputProps } from '@/components/atoms/input/types';
import { MKText } from '@/components/atoms/MKText';
import { addressErrorTexts } from '@/localization/texts/addressErrorTexts';
import { cnCheckoutFormTexts } from '@/localization/texts/cnCheckoutFormTexts';
import { errorTexts } from '@/localization/texts/errorTexts';

import { ovcCNCountry } from './places';

export const BLANK_ADDRESS = {
  addressLine1: '',
  zipCode: '',
  lastName: '',
  firstName: '',
  email: '',
  phone: '',
  country: ovcCNCountry,
};

/** The one address of an order in China. It has a province and a city once they are chosen. */
export type CNAddress = typeof BLANK_ADDRESS & Pick<CNFormCacheData, 'state' | 'city'>;

/** The address that was typed last. Stored fields that were missing or invalid are blank. */
export function getInitialCNFormCache(cached: CNFormCacheData = {}): CNAddress {
  const known = Object.entries(cached).filter(([, value]) => value);
  return { ...BLANK_ADDRESS, ...Object.fromEntries(known) };
}

type Handlers = Required<Pick<MKInputProps, 'onChangeText' | 'onFocus'>> & {
  /** The submit key of the last field. */
  onSubmit: () => void;
  onProvincePress: () => void;
  onCityPress: () => void;
};

/** The inputs of the form in their order. */
export function getFormConfig(
  address: CNAddress,
  { onChangeText, onFocus, onSubmit, onProvincePress, onCityPress }: Handlers,
): MKInputProps[] {
  const { shipLabels, recipientLabels, placeholders, enterRecipientInfo } = cnCheckoutFormTexts;
  const labels = { ...shipLabels, ...recipientLabels };
  const typed = (stateKey: keyof typeof recipientLabels | 'addressLine1' | 'zipCode'): MKInputProps => ({
    stateKey,
    label: labels[stateKey],
    errorMessage: addressErrorTexts[stateKey],
    value: address[stateKey],
    onChangeText,
    onFocus,
  });
  const chosen = (stateKey: 'province' | 'city', place?: { name: string }): MKInputProps => ({
    stateKey,
    label: shipLabels[stateKey],
    placeholder: placeholders[stateKey],
    value: place?.name ?? '',
    RightElement: <DropdownArrow />,
    onChangeText: () => undefined,
  });
  const recipientHeading = () => <MKText bold mVpx={12} text={enterRecipientInfo} />;

  return [
    { ...chosen('province', address.state), onPress: onProvincePress },
    { ...chosen('city', address.city), onPress: onCityPress },
    {
      ...typed('addressLine1'),
      placeholder: placeholders.addressLine1,
      errorMessage: address.addressLine1 ? errorTexts.poBoxError : addressErrorTexts.addressLine1,
    },
    { ...typed('zipCode'), renderUnderInput: recipientHeading },
    typed('lastName'),
    typed('firstName'),
    typed('email'),
    { ...typed('phone'), placeholder: placeholders.phone, onSubmitEditing: onSubmit },
  ];
}
