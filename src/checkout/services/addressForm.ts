import type { AddressCity } from '@/components/organisms/countryStatePicker/addressValues';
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

/** The platform's records of the countries that the shop sells to: forms have them before any answer has come. */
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
 * A form's address with what is known of it. `fillBlankValues` writes each missing field's own name into it: Apple
 * tells the street only after the payment, and the platform wants an address before.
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
