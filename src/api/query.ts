type QueryValue = string | number | boolean | null | undefined;
export type Query = { [parameter: string]: QueryValue | readonly (string | number)[] };

/** A list goes as one parameter, its entries apart by commas. Parameters without a value are left out. */
export function toQuery(query: Query = {}): string {
  const parameters = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(
      ([name, value]) =>
        `${encodeURIComponent(name)}=${[value]
          .flat()
          .map(entry => encodeURIComponent(entry!))
          .join(',')}`,
    );
  return parameters.length > 0 ? `?${parameters.join('&')}` : '';
}
