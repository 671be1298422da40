/** A "password" key within JSON text that was itself written into a JSON string, up to the next brace. */
const PASSWORD_IN_NESTED_JSON = /,\\"password\\".*?\}/g;

const SENSITIVE_KEYS = ['password', 'customer'];

export const stripSensitiveData = (text: string): string =>
  text.toLowerCase().includes('secret') ? '' : text.replace(PASSWORD_IN_NESTED_JSON, '');

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** A copy without sensitive keys at any depth; what is no object comes back unchanged. */
export function stripSensitiveDataFromObject<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(stripSensitiveDataFromObject) as Value;
  if (!isRecord(value)) return value;
  const kept = Object.entries(value).filter(([key]) => !SENSITIVE_KEYS.includes(key));
  return Object.fromEntries(kept.map(([key, entry]) => [key, stripSensitiveDataFromObject(entry)])) as Value;
}
