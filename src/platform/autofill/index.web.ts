export const AUTOFILL = { addressLine2: 'address-line2', city: 'address-level2' } as const;
