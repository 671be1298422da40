import { createName } from './names';

type Named = { name: string };

/** What a saved address and the address of an order have in common. */
export type AddressFields = {
  firstName: string;
  lastName: string;
  addressLine1: string;
  addressLine2?: string | null;
  city?: Named | null;
  state?: Named | null;
  zipCode: string;
  phone?: string | null;
  country: Named;
};

type ListingOptions = { includeName?: boolean; includeCountry?: boolean };

/** An address as a label of several lines, without the parts that it lacks. */
export function createAddressBookListing(
  address: AddressFields,
  { includeName = false, includeCountry = false }: ListingOptions = {},
): string {
  const { addressLine1, addressLine2, city, state, zipCode, country, phone } = address;
  const place = [city?.name, state?.name].filter(Boolean).join(', ');
  const lines = [
    includeName && createName(address),
    addressLine1,
    addressLine2,
    `${place} ${zipCode}`.trim(),
    includeCountry && country.name,
    phone,
  ];
  return lines.filter(Boolean).join('\n');
}

type CnAddress = { state: Named; city: Named; addressLine1: string; zipCode: string };

/** Cities that are provinces too. In place of cities they have districts. */
const MUNICIPALITIES = new Set(['北京', '天津', '上海', '重庆']);

/** An address in mainland China on one line, from the largest part to the smallest. */
export function cnCreateFullAddress({ state, city, addressLine1, zipCode }: CnAddress): string {
  const place = MUNICIPALITIES.has(state.name) ? `${state.name}市${city.name}区` : state.name + city.name;
  // Only Chinese characters keep the postal code apart from a flat's number.
  const gap = /\w$/.test(addressLine1) ? ' ' : '';
  return `中国${place}${addressLine1}${gap}${zipCode}`;
}
