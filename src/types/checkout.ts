import { flag, maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';

const anyText = orElse(text, '');
const anyNumber = orElse(number, 0);

const cityShape = record({ id: anyNumber, name: text, stateId: anyNumber, countryId: anyNumber });
const stateShape = record({ id: anyNumber, code: anyText, name: text, countryId: anyNumber });
const countryShape = record({
  id: anyNumber,
  name: text,
  nativeName: maybe(text),
  alpha2Code: anyText,
  alpha3Code: maybe(text),
  continentId: maybe(number),
});

const addressFields = {
  firstName: anyText,
  lastName: anyText,
  addressLine1: anyText,
  addressLine2: anyText,
  zipCode: anyText,
  phone: anyText,
};

const NOWHERE = { id: 0, name: '', stateId: 0, countryId: 0, code: '', alpha2Code: '', alpha3Code: '' };

/** An address of an order, as the platform returns it: blank, with zeros for ids, until one is set. */
export const checkoutAddressShape = record({
  id: anyText,
  ...addressFields,
  city: orElse(cityShape, NOWHERE),
  state: orElse(stateShape, NOWHERE),
  country: orElse(countryShape, NOWHERE),
});
export type CheckoutAddress = ValueOf<typeof checkoutAddressShape>;

/** An entry of a member's address book. */
export const savedAddressShape = record({
  id: text,
  ...addressFields,
  city: maybe(cityShape),
  state: maybe(stateShape),
  country: orElse(countryShape, NOWHERE),
  createdDate: maybe(text),
  isCurrentShipping: maybe(flag),
  isCurrentPreferred: maybe(flag),
});
export type SavedAddress = ValueOf<typeof savedAddressShape>;
