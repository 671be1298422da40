import { useEffect, useEffectEvent, useState } from 'react';

import { logEvent } from '@/analytics/events';
import { getInitialInputState, isStateOptional, OVCCountriesByRegion } from '@/checkout/services/addressForm';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import type { AddressOption } from '@/checkout/services/addressLookup/AddressLookup';
import { useChosenAddress } from '@/checkout/services/addressLookup/useChosenAddress';
import { useCheckoutFormCacheForCurrentRegion } from '@/checkout/services/formCache';
import { findState } from '@/checkout/services/patchAddress';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { itemIsOVCState } from '@/components/organisms/countryStatePicker/addressValues';
import { getCatalogRegion } from '@/localization/locale';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useOVCStatesAndCountries } from '@/ovcConfig/hooks';
import { useUserEmail, useUserFullName } from '@/session/hooks';
import { typedKeys } from '@/utils/records';

import type { FormType } from './fields';

type Addresses = Record<FormType, PatchAddressFormData>;

/**
 * Prefills both forms with the address that was typed last, and with the account's e-mail. Its name is only for a form
 * without a street, because the address may be somebody else's.
 */
function useInitialAddresses(): Addresses {
  const cache = useCheckoutFormCacheForCurrentRegion();
  const email = useUserEmail();
  const account = useUserFullName();
  const begin = ({ state, ...typed }: Partial<PatchAddressFormData> = {}) => {
    const { firstName, lastName } = typed.addressLine1 ? typed : account;
    return getInitialInputState({
      ...typed,
      // The one-page checkout stores a state as plain text when it is not in the platform's list.
      state: isStateOptional() || itemIsOVCState(state) ? state : undefined,
      country: OVCCountriesByRegion[getCatalogRegion()],
      email: email || typed.email,
      firstName: firstName || typed.firstName,
      lastName: lastName || typed.lastName,
    });
  };
  return { Shipping: begin(cache?.Shipping), Billing: begin(cache?.Billing) };
}

/** Logs once when the shipping address was prefilled completely. */
function useLogAutoPopulate({ Shipping }: Addresses) {
  const log = useEffectEvent(() => {
    const { addressLine1, city, state, zipCode, firstName, lastName, email } = Shipping;
    const isReady = [addressLine1, city, state, zipCode, firstName, lastName, email].every(Boolean);
    if (isReady) logEvent('shippingAutoPopulate');
  });
  useEffect(() => log(), []);
}

/** The values of the two forms. */
export function useFormAddresses() {
  const initialAddresses = useInitialAddresses();
  const [addresses, setAddresses] = useState(initialAddresses);
  useLogAutoPopulate(addresses);
  const { cachedStates } = useOVCStatesAndCountries();
  const setAlertProps = useSetAlertProps();
  const { isReading, readOption } = useChosenAddress();

  const change = (formType: FormType, fields: Partial<PatchAddressFormData>) =>
    setAddresses(last => ({ ...last, [formType]: { ...last[formType], ...fields } }));

  const clear = (formType: FormType) =>
    setAddresses(last => ({ ...last, [formType]: getInitialInputState() }));

  /**
   * Fills a form with the address that was chosen in the look-up, except for fields that were edited while it was
   * loading.
   */
  const fillIn = (formType: FormType, option: AddressOption) => {
    const before = addresses[formType];
    void readOption(option, {
      onStreet(addressLine1) {
        const isReplaced = before.addressLine1 !== '' && before.addressLine1 !== addressLine1;
        change(formType, { addressLine1, ...(isReplaced && { zipCode: '', city: '' }) });
      },
      onFailure() {
        const { title, body: subtitle } = errorTexts.cannotParseGeo;
        setAlertProps({ title, subtitle });
      },
      onPlace({ addressLine1, zipCode, city, state, stateShort }) {
        const states = cachedStates[getCatalogRegion()]?.data;
        const found = {
          addressLine1,
          zipCode,
          city,
          state: findState(states, stateShort) ?? findState(states, state),
        };
        setAddresses(last => {
          const address = last[formType];
          const untouched = typedKeys(found).filter(field => address[field] === before[field]);
          const fields = Object.fromEntries(untouched.map(field => [field, found[field]]));
          return { ...last, [formType]: { ...address, ...fields } };
        });
      },
    });
  };

  return { addresses, change, clear, fillIn, isReading };
}
