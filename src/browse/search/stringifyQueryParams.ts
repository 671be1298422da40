/** Several values of one parameter are sent as one text. */
export const stringifyQueryParams = (params: Record<string, readonly (string | number)[]>) =>
  Object.fromEntries(Object.entries(params).map(([name, values]) => [name, values.join('|')]));
