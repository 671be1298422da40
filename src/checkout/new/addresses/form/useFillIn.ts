import type { AddressOption } from '@/checkout/services/addressLookup/AddressLookup';
import { useChosenAddress } from '@/checkout/services/addressLookup/useChosenAddress';
import { errorTexts } from '@/localization/texts/errorTexts';
import { typedKeys } from '@/utils/records';

import type { AddressFormState } from './formState';

/** It counts as typed. */
const CHOSEN = { shouldDirty: true };

/**
 * Fills the form with the address that was chosen in the look-up, except for fields that were edited while it was
 * loading.
 */
export function useFillIn(form: AddressFormState) {
  const { isReading, readOption } = useChosenAddress();

  const fillIn = (option: AddressOption) => {
    const before = form.getValues();
    form.clearErrors('addressLine1');
    void readOption(option, {
      onStreet: street => form.setValue('addressLine1', street, CHOSEN),
      onFailure: () => form.setError('addressLine1', { message: errorTexts.cannotParseGeo.body }),
      onPlace({ addressLine1, city: cityName, stateShort: stateName, zipCode }) {
        const found = { addressLine1, cityName, stateName, zipCode };
        for (const name of typedKeys(found)) {
          if (form.getValues(name) !== before[name]) continue;
          form.setValue(name, found[name], CHOSEN);
          form.clearErrors(name);
        }
      },
    });
  };
  return { isReading, fillIn };
}
