import { cleanPhoneNumber } from '@/localization/format/inputs';
import { getCatalogRegion } from '@/localization/locale';
import { doFetchCountrySettings, doFetchStateSettings } from '@/ovcConfig/operations';
import type { PaymentContact } from '@/platform/paymentRequest/types';
import { getStore, getStoreState } from '@/store/getStore';

import { isStateOptional } from '../addressForm';
import type { PatchAddressFormData } from '../addressForm';
import { findState } from '../patchAddress';
import { PaymentError } from '../payments/PaymentError';

/**
 * Asks the platform for what it knows of the region, as far as that is missing or old: the screen may have been opened
 * without a network. Only what is missing is waited for.
 */
export async function readRegion(): Promise<void> {
  const { dispatch, getState } = getStore();
  const { countries, states } = getState().ovcConfig;
  const region = getCatalogRegion();
  const reading = Promise.allSettled([
    dispatch(doFetchCountrySettings(region)),
    dispatch(doFetchStateSettings(region)),
  ]);
  if (!countries[region]?.data || !states[region]?.data) await reading;
}

type Codes = { stateCode: string; countryCode: string };

/**
 * The platform's records of the state and country that the Apple Pay sheet returns as codes. The shop delivers within its
 * region only, whatever other regions the shopper has visited.
 */
export function getOVCStateAndCountryFromCodes({ stateCode, countryCode: code }: Codes) {
  const countryCode = code.toUpperCase();
  if (countryCode !== getCatalogRegion()) throw new PaymentError('otherRegion');
  const { states, countries } = getStoreState().ovcConfig;
  const ovcState = findState(states[countryCode]?.data, stateCode);
  const ovcCountry = countries[countryCode]?.data;
  if (!ovcState && !isStateOptional()) {
    throw new Error(`Cannot get OVC State for countryCode [${countryCode}] and stateCode [${stateCode}]`);
  }
  if (!ovcCountry) throw new Error(`Cannot get OVC Country for countryCode [${countryCode}]`);
  return { ovcState, ovcCountry };
}

export function createShippingFormFromApplePay(contact: PaymentContact): PatchAddressFormData {
  const { name, emailAddress, phoneNumber, postalAddress } = contact;
  const { ovcState, ovcCountry } = getOVCStateAndCountryFromCodes({
    stateCode: postalAddress.state,
    countryCode: postalAddress.ISOCountryCode,
  });
  const [addressLine1 = '', ...otherLines] = postalAddress.street.trim().split(/\s*\n\s*/);
  return {
    firstName: name.givenName.trim(),
    lastName: name.familyName.trim(),
    addressLine1,
    addressLine2: otherLines.join(', '),
    zipCode: postalAddress.postalCode.trim(),
    city: postalAddress.city,
    state: ovcState,
    country: ovcCountry,
    phone: cleanPhoneNumber(phoneNumber).trim(),
    email: emailAddress.trim(),
  };
}

/** The billing address is the shipping address with the name of the card's owner. */
export function createBillingFormFromApplePay(
  shippingContact: PaymentContact,
  billingContact: Pick<PaymentContact, 'name'>,
): PatchAddressFormData {
  const form = createShippingFormFromApplePay(shippingContact);
  return {
    ...form,
    firstName: billingContact.name.givenName.trim() || form.firstName,
    lastName: billingContact.name.familyName.trim() || form.lastName,
  };
}
