/** Values of `autoComplete` that phones and browsers spell differently. */
export const AUTOFILL = {
  addressLine2: 'postal-address-extended',
  city: 'postal-address-locality',
} as const;
