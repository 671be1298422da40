/*
 * Sets up the form with its starting values and validation, and converts what was typed into the
 * shape of the form cache.
 */
import { useForm } from 'react-hook-form';
import type { UseFormReturn } from 'react-hook-form';

import { OVCCountriesByRegion } from '@/checkout/services/addressForm';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import type { AddressFormValues } from '@/checkout/services/patchAddress';
import { getCatalogRegion } from '@/localization/locale';
import { useUserEmail } from '@/session/hooks';

import { toFormValues, validateAddress } from '../../addressFields';
import type { AddressType } from '../../addressFields';

export type AddressFormState = UseFormReturn<AddressFormValues, AddressType>;

/** The state of the address form, which starts with the given address. Later changes of `address` are ignored. */
export function useAddressFormStateHook(type: AddressType, address?: PatchAddress): AddressFormState {
  const accountEmail = useUserEmail();
  // `context` reaches `validateAddress` as its second argument, so the same resolver can tell the
  // address types apart.
  return useForm<AddressFormValues, AddressType>({
    context: type,
    resolver: validateAddress,
    defaultValues: toFormValues(address, accountEmail),
  });
}

/** The typed address as it is kept for the next checkout. */
export function getConvertedFormData(
  { cityName, stateName, countryName: _, ...fields }: AddressFormValues,
  { id, code, name }: NonNullable<PatchAddress['state']>,
): PatchAddressFormData {
  const country = OVCCountriesByRegion[getCatalogRegion() as keyof typeof OVCCountriesByRegion];
  // Without an id the state isn't a known one, and the typed text is kept, such as "NY". With id
  // 33 it becomes an object that also carries the id of the region's country.
  const state = id === undefined ? stateName : { id, code, name, countryId: country.platformId };
  return { ...fields, city: cityName, state, country };
}
