/** What fields hold, for those that fill them in: the values of `autoComplete` on which phones and browsers differ. */
export const AUTOFILL = {
  addressLine2: 'postal-address-extended',
  city: 'postal-address-locality',
} as const;
