/*
 * Defines the fields of the address form together with the rules that check them.
 * ShippingFormConfig is the one source for both: the inner arrays are rows, and validation
 * flattens them and goes through the same fields. Saved or cached addresses come in through
 * toFormValues, typed ones through the resolver validateAddress. Both are cleaned the same way
 * before findErrors looks at them, so isComplete and the form agree on what is acceptable.
 */
import type { Resolver } from 'react-hook-form';
import isEmail from 'validator/lib/isEmail';

import type { PatchAddress } from '@/checkout/services/orderRequests';
import type { AddressFormValues } from '@/checkout/services/patchAddress';
import { isZipCode } from '@/components/atoms/input/validity';
import {
  cleanPhoneNumber,
  sanitizeStringsInObject,
  validateAddressField,
} from '@/localization/format/inputs';
import { getCatalogRegion } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { AUTOFILL } from '@/platform/autofill';
import { IOS } from '@/platform/device';
import type { FormInputProps } from '@/styleguide/FormInput';

export type AddressFieldName = keyof AddressFormValues;

export type AddressField = Omit<FormInputProps, 'value'> & {
  name: AddressFieldName;
  label: string;
  /** By default any text is valid, except an empty one. */
  isValid?: (text: string) => boolean;
};

/**
 * Takes 1 to 50 characters, so an empty phone fails here and needs no check of its own.
 */
const ALLOWED_IN_PHONE = /^[\d\s+\-#*.()[\]]{1,50}$/;
/**
 * Finds a character other than a digit that stands twice in a row. "212--555" is refused,
 * "212-555" passes because repeated digits don't count.
 */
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
      // "Apt 4b" is no word. Elsewhere iOS would no longer suggest the shopper's own data.
      autoCorrect: false,
      autoComplete: AUTOFILL.addressLine2,
      textContentType: 'streetAddressLine2',
      // Without this the default rule would demand a text in an optional field. The check for post
      // office boxes still applies to it.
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
      isValid: isZipCode,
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

export type AddressType = 'Shipping' | 'Billing';

/** The message for each wrong field. */
function findErrors(values: AddressFormValues, type?: AddressType) {
  // Gives one message at most, and the field's own rule comes first. A field without an
  // errorMessage, such as the country, can fail its rule without causing an error.
  const getMessage = ({ name, errorMessage, isValid = isFilledIn }: AddressField) => {
    if (!isValid(values[name])) return errorMessage;
    // Covers both address lines by the start of their names. The result matters for shipping
    // alone: the same text is accepted in a billing address.
    const isPostOfficeBox = name.startsWith('addressLine') && !validateAddressField(values[name]);
    return isPostOfficeBox && type === 'Shipping' ? errorTexts.poBoxError : undefined;
  };
  // Each wrong field becomes a pair of name and error, and a valid one an empty list that flatMap
  // drops. An empty result therefore means a valid form, and Object.fromEntries can turn the pairs
  // into the form's errors.
  return ShippingFormConfig.flat().flatMap(field => {
    const message = getMessage(field);
    return message ? [[field.name, { type: 'validate', message }] as const] : [];
  });
}

/**
 * Works on a copy, so the typed values stay as they are. The phone is cleaned first and then
 * passes through the common step with the other texts.
 */
const clean = (typed: AddressFormValues) =>
  sanitizeStringsInObject({ ...typed, phone: cleanPhoneNumber(typed.phone) });

/** Validates the form. The values are cleaned and trimmed, also for the submit handler. */
export const validateAddress: Resolver<AddressFormValues, AddressType> = (typed, type) => {
  const values = clean(typed);
  const errors = findErrors(values, type);
  // React Hook Form expects either values or errors from a resolver, so the values are empty as
  // soon as one field is wrong.
  return errors.length === 0 ? { values, errors: {} } : { values: {}, errors: Object.fromEntries(errors) };
};

/**
 * Missing parts become empty texts, as the rules above work on strings. The country comes from the
 * catalog region, never from the address. The email uses || and not ??, so that an empty one is
 * also replaced by the given default.
 */
export const toFormValues = (address?: PatchAddress, email = ''): AddressFormValues => ({
  firstName: address?.firstName ?? '',
  lastName: address?.lastName ?? '',
  addressLine1: address?.addressLine1 ?? '',
  addressLine2: address?.addressLine2 ?? '',
  zipCode: address?.zipCode ?? '',
  cityName: address?.city?.name ?? '',
  stateName: address?.state?.name ?? '',
  countryName: getCatalogRegion(),
  phone: address?.phone ?? '',
  email: address?.email || email,
});

/** Whether the form would take the address as it is. */
export const isComplete = (address: PatchAddress, type: AddressType): boolean =>
  findErrors(clean(toFormValues(address)), type).length === 0;
