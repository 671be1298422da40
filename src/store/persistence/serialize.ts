/** A failure that is kept in a slice carries its request; the headers that open the platform stay out. */
const SECRET_KEYS = new Set(['authorization', 'x-api-key']);

type HttpFailure = { name: 'AxiosError'; config?: unknown; request?: unknown };

const isHttpFailure = (value: unknown): value is HttpFailure =>
  typeof value === 'object' && value !== null && (value as HttpFailure).name === 'AxiosError';

function withoutSecrets(key: string, value: unknown): unknown {
  if (SECRET_KEYS.has(key.toLowerCase())) return undefined;
  // A request's configuration also holds its body: passwords and card data.
  return isHttpFailure(value) ? { ...value, config: undefined, request: undefined } : value;
}

export const serialize = (state: unknown): string => JSON.stringify(state, withoutSecrets);
