import { isStateOptional } from '@/checkout/services/addressForm';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import {
  itemIsCity,
  itemIsCountry,
  itemIsCountrySettingsRes,
  itemIsOVCState,
} from '@/components/organisms/countryStatePicker/addressValues';
import { sanitizeStringsInObject } from '@/localization/format/inputs';
import type { SavedAddress } from '@/types/checkout';

/** Comparison and conversion between address forms and the address book. */

type FormData = Partial<PatchAddressFormData>;

/** Forms and the address book hold states, cities and countries as different records or as text. */
function toComparableText(value: unknown): string {
  if (typeof value === 'string') return value.toLowerCase();
  if (itemIsCountry(value)) return value.alpha2Code.toLowerCase();
  if (itemIsCountrySettingsRes(value)) return value.code.toLowerCase();
  if (itemIsOVCState(value) || itemIsCity(value)) return value.name.toLowerCase();
  return '';
}

/** Whether the form's address is in the address book already. Only what both know is compared. */
export function checkIfSavedAddressExists(formData: FormData, savedAddresses: SavedAddress[] = []): boolean {
  const typed: Record<string, unknown> = sanitizeStringsInObject(formData);
  return savedAddresses.some(address => {
    const shared = Object.entries(address).filter(([field]) => field in typed);
    return (
      shared.length > 0 &&
      shared.every(([field, value]) => toComparableText(value) === toComparableText(typed[field]))
    );
  });
}

/** An address of the platform, saved or of an order, as a form takes it. The form keeps its e-mail. */
export function makeSelectedAddressCompatibleWithForm(
  address: SavedAddress,
): Omit<PatchAddressFormData, 'email'> {
  const { firstName, lastName, addressLine1, addressLine2, zipCode, phone, city, state, country } = address;
  return {
    firstName,
    lastName,
    addressLine1,
    addressLine2,
    zipCode,
    phone,
    city: city?.name ?? '',
    state: isStateOptional() ? state?.name : state,
    country: { ...country, code: country.alpha2Code, platformId: country.id },
  };
}
