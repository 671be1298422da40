/** Values of `autoComplete` that phones and browsers spell differently. */
export const AUTOFILL = {
  addressLine1: 'street-address',
  addressLine2: 'postal-address-extended',
  city: 'postal-address-locality',
  state: 'postal-address-region',
} as const;
