import { useForm } from 'react-hook-form';
import type { Resolver, UseFormReturn } from 'react-hook-form';
import isEmail from 'validator/lib/isEmail';

import { OVCCountriesByRegion } from '@/checkout/services/addressForm';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import type { AddressFormValues } from '@/checkout/services/patchAddress';
import { sanitizeStringsInObject } from '@/localization/format/inputs';
import { getCatalogRegion } from '@/localization/locale';
import { AUTOFILL } from '@/platform/autofill';
import { IOS } from '@/platform/device';
import { useUserEmail } from '@/session/hooks';
import type { FormInputProps } from '@/styleguide/FormInput';

export type AddressFieldName = keyof AddressFormValues;

export type AddressField = Omit<FormInputProps, 'value'> & {
  name: AddressFieldName;
  label: string;
  /** By default any text is valid, except an empty one. */
  isValid?: (text: string) => boolean;
};

const ALLOWED_IN_PHONE = /^[\d\s+\-#*.()[\]]{1,50}$/;
const DOUBLED_SIGN = /([^\d])\1/;

/** The rows of the form. Its English texts stand here too: it is for the United States only. */
export const ShippingFormConfig: AddressField[][] = [
  [
    {
      name: 'firstName',
      label: 'First Name*',
      errorMessage: 'Please enter your first name here',
      maxLength: 45,
      autoCapitalize: 'words',
      autoComplete: 'given-name',
    },
    {
      name: 'lastName',
      label: 'Last Name*',
      errorMessage: 'Please enter your last name here',
      maxLength: 45,
      autoCapitalize: 'words',
      autoComplete: 'family-name',
    },
  ],
  [
    {
      name: 'addressLine1',
      label: 'Street Address*',
      errorMessage: 'Please enter your street address here',
      maxLength: 250,
      editable: false,
    },
  ],
  [
    {
      name: 'addressLine2',
      label: 'Street Address 2 (Optional)',
      maxLength: 250,
      autoCapitalize: 'words',
      autoComplete: AUTOFILL.addressLine2,
      textContentType: 'streetAddressLine2',
      isValid: () => true,
    },
  ],
  [
    {
      name: 'zipCode',
      label: 'Zip/Postal Code*',
      errorMessage: 'Please enter your zip/postal code here',
      maxLength: 50,
      autoComplete: 'postal-code',
      // The numeric keyboard of iOS has neither the hyphen of long codes nor a key to the next field.
      keyboardType: IOS ? 'numbers-and-punctuation' : 'numeric',
    },
  ],
  [
    {
      name: 'cityName',
      label: 'City*',
      errorMessage: 'Please enter your city here',
      maxLength: 150,
      autoCapitalize: 'words',
      autoComplete: AUTOFILL.city,
      textContentType: 'addressCity',
    },
  ],
  [
    {
      name: 'stateName',
      label: 'State*',
      errorMessage: 'Please enter your state here',
      editable: false,
    },
  ],
  [{ name: 'countryName', label: 'Country*', disabled: true }],
  [
    {
      name: 'email',
      label: 'Email*',
      errorMessage: 'Please enter your email here',
      maxLength: 127,
      autoCapitalize: 'none',
      autoComplete: 'email',
      keyboardType: 'email-address',
      isValid: text => isEmail(text),
    },
  ],
  [
    {
      name: 'phone',
      label: 'Phone*',
      errorMessage: 'Please enter your phone here',
      maxLength: 50,
      autoComplete: 'tel',
      keyboardType: 'phone-pad',
      isValid: text => ALLOWED_IN_PHONE.test(text) && !DOUBLED_SIGN.test(text),
    },
  ],
];

const isFilledIn = (text: string) => text !== '';

/** Validates the form. The values are trimmed, also for the submit handler. */
export const validateAddress: Resolver<AddressFormValues> = typed => {
  const values = sanitizeStringsInObject(typed);
  const wrong = ShippingFormConfig.flat().filter(({ name, isValid = isFilledIn }) => !isValid(values[name]));
  if (wrong.length === 0) return { values, errors: {} };
  const errors = wrong.map(({ name, errorMessage: message }) => [name, { type: 'validate', message }]);
  return { values: {}, errors: Object.fromEntries(errors) };
};

export type AddressFormState = UseFormReturn<AddressFormValues>;

/** The state of the address form, which starts with the given address. Later changes of `address` are ignored. */
export function useAddressFormStateHook(address?: PatchAddress): AddressFormState {
  const accountEmail = useUserEmail();
  return useForm<AddressFormValues>({
    resolver: validateAddress,
    defaultValues: {
      firstName: address?.firstName ?? '',
      lastName: address?.lastName ?? '',
      addressLine1: address?.addressLine1 ?? '',
      addressLine2: address?.addressLine2 ?? '',
      zipCode: address?.zipCode ?? '',
      cityName: address?.city?.name ?? '',
      stateName: address?.state?.name ?? '',
      countryName: getCatalogRegion(),
      phone: address?.phone ?? '',
      email: address?.email ?? accountEmail ?? '',
    },
  });
}

/** The typed address as it is kept for the next checkout. */
export function getConvertedFormData(
  { cityName, stateName, countryName: _, ...fields }: AddressFormValues,
  { id, code, name }: NonNullable<PatchAddress['state']>,
): PatchAddressFormData {
  const country = OVCCountriesByRegion[getCatalogRegion() as keyof typeof OVCCountriesByRegion];
  const state = id === undefined ? stateName : { id, code, name, countryId: country.platformId };
  return { ...fields, city: cityName, state, country };
}
