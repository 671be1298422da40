import type { AddressCity } from '@/components/organisms/countryStatePicker/addressValues';
import { validateAddressField } from '@/localization/format/inputs';
import { getCatalogRegion } from '@/localization/locale';
import type { OVCCountrySettings, OVCState } from '@/ovcConfig/requests';

/** An address of a checkout form. The order of its fields is that of the form. */
export type PatchAddressFormData = {
  firstName: string;
  lastName: string;
  addressLine1: string;
  addressLine2: string;
  zipCode: string;
  city: string | AddressCity;
  /** A text where the state is optional. */
  state?: OVCState | string;
  country: OVCCountrySettings;
  phone: string;
  email: string;
};

type Region = 'CN' | 'CA' | 'GB' | 'US';

const describeCountry = (code: Region, name: string, platformId: number, continentId: number) => ({
  code,
  name,
  nativeName: name,
  platformId,
  continentId,
});

/** The platform's records of the countries that the shop sells to, so that forms don't have to wait for a request. */
export const OVCCountriesByRegion: Record<Region, OVCCountrySettings> = {
  CN: describeCountry('CN', 'China', 42, 2),
  CA: describeCountry('CA', 'Canada', 36, 5),
  GB: describeCountry('GB', 'United Kingdom', 215, 3),
  US: describeCountry('US', 'United States', 216, 5),
};

const FIELDS = [
  'firstName',
  'lastName',
  'addressLine1',
  'addressLine2',
  'zipCode',
  'city',
  'state',
  'country',
  'phone',
  'email',
] as const satisfies (keyof PatchAddressFormData)[];

/**
 * Fills in the missing fields of an address. `fillBlankValues` writes each missing field's own name into it as a
 * placeholder: Apple Pay reveals the street only after the payment, but the platform needs a complete address before.
 */
export function getInitialInputState(
  values: Partial<PatchAddressFormData> = {},
  { fillBlankValues = false } = {},
): PatchAddressFormData {
  const blank = (field: keyof PatchAddressFormData) => {
    if (fillBlankValues && field !== 'email') return field;
    if (field === 'country') return OVCCountriesByRegion[getCatalogRegion()];
    return field === 'state' ? undefined : '';
  };
  const entries = FIELDS.map(field => [field, values[field] || blank(field)] as const);
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as PatchAddressFormData;
}

/** Addresses in Britain need no county. */
export const isStateOptional = (): boolean => getCatalogRegion() === 'GB';

/** Bills can go to a post-office box, parcels can't. */
export const isDeliverable = (lines: { addressLine1: string; addressLine2?: string }): boolean =>
  [lines.addressLine1, lines.addressLine2 ?? ''].every(validateAddressField);
