/** An address of an order, as the platform returns it. */
export type CheckoutAddress = {
  id: string;
  firstName: string;
  lastName: string;
  addressLine1: string;
  addressLine2: string;
  zipCode: string;
  phone: string;
  city: { id: number; name: string; stateId: number; countryId: number };
  state: { id: number; code: string; name: string; countryId: number };
  country: { id: number; name: string; nativeName: string; alpha2Code: string; continentId: number };
};
