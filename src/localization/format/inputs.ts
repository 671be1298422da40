export const validatePasswordForLogin = (password: string): boolean => password.trim().length >= 7;

const PASSWORD_CONDITIONS = [/[!@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/, /[A-Z]/, /[0-9]/];

/** At least 8 characters, and two of: a special character, a capital letter, a digit. */
export const validateNewPassword = (password: string): boolean =>
  password.trim().length >= 8 && PASSWORD_CONDITIONS.filter(kind => kind.test(password)).length >= 2;

const POST_OFFICE_BOX = [
  /(^|\s)po(\s*$|\s+(box|\d))/i,
  /(^|\s)p\.o(\.|\s|$)/i,
  /\bp(ost|ostal)?([\s.]*[o0](ffice)?)?[\s.]*box\b/i,
];

/** Parcels can't be delivered to a post-office box. */
export const validateAddressField = (line: string): boolean =>
  !POST_OFFICE_BOX.some(pattern => pattern.test(line));

/** A number that is pasted from the contacts can have invisible marks, and hyphens of its own. */
export const cleanPhoneNumber = (text: string): string =>
  text.replace(/\p{Cf}/gu, '').replace(/\p{Pd}/gu, '-');

export const sanitizeInputValue = (text: string): string => text.trim();

const isRecord = (value: unknown): value is object =>
  Object.prototype.toString.call(value) === '[object Object]';

/** A copy of a form's values with every text trimmed, also in nested records; lists stay as they are. */
export const sanitizeStringsInObject = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, sanitizeValue(value)])) as T;

function sanitizeValue(value: unknown): unknown {
  if (typeof value === 'string') return sanitizeInputValue(value);
  return isRecord(value) ? sanitizeStringsInObject(value) : value;
}
