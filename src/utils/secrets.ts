/** Entries under such names open an account, a card or a service. */
const SECRET_NAME =
  /password|secret|cvv|cvc|security_?code|card_?number|authorization|cookie|api[-_]?key|tokens?$/i;

const QUERY_PARAMETER = /(^|[?&])([\w-]+)=[^&#\s]*/g;

function readRecord(text: string): object | undefined {
  if (!/^\s*[{[]/.test(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A text may itself be a record, a form or an address. */
export function withoutSecretsInText(text: string): string {
  const record = readRecord(text);
  if (record) return stringifyWithoutSecrets(record);
  return text.replace(QUERY_PARAMETER, (parameter, start, name) =>
    SECRET_NAME.test(name) ? start : parameter,
  );
}

function omitSecrets(name: string, value: unknown): unknown {
  if (SECRET_NAME.test(name)) return undefined;
  return typeof value === 'string' ? withoutSecretsInText(value) : value;
}

const stringifyWithoutSecrets = (record: object): string => JSON.stringify(record, omitSecrets);

/** A plain copy of a record that may be given to others. */
export const withoutSecrets = <Value extends object>(record: Value): Value =>
  JSON.parse(stringifyWithoutSecrets(record));
