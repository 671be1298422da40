type Address = {
  addressLine1: string;
  addressLine2?: string;
  city?: { name: string };
  state?: { name: string };
  zipCode: string;
  country: { name: string };
};

/** Not every saved address has all its parts. */
const join = (separator: string, parts: (string | undefined)[]) => parts.filter(Boolean).join(separator);

/** The street in one line, the place in another. */
export function getAddressText({
  addressLine1,
  addressLine2,
  city,
  state,
  zipCode,
  country,
}: Address): string {
  const place = join(', ', [city?.name, join(' ', [state?.name, zipCode]), country.name]);
  return `${join(', ', [addressLine1, addressLine2])}\n${place}`;
}

const toDays = (hours: number) => Math.round(hours / 24);

export const getDeliveryEstimateLabel = (minHours: number, maxHours: number): string =>
  `Estimated delivery ${toDays(minHours)}-${toDays(maxHours)} business days`;
