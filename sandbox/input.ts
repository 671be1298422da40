import { badRequest } from './errors.ts';

/** Functions that read fields of a request body, and reject wrong types. */

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether records and lists lie in one another deeper than so many levels. */
export const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some(inner => isDeeperThan(levels - 1, inner)));

/** An absent record reads as an empty one. */
export const recordIn = (body: Record<string, unknown>, name: string): Record<string, unknown> => {
  const value = body[name] ?? {};
  if (!isRecord(value)) throw badRequest(`"${name}" must be a record.`);
  return value;
};

/** An absent list reads as an empty one. */
export const recordsIn = (body: Record<string, unknown>, name: string): Record<string, unknown>[] => {
  const value = body[name] ?? [];
  if (!Array.isArray(value) || !value.every(isRecord))
    throw badRequest(`"${name}" must be a list of records.`);
  return value;
};

/** An absent text reads as "". */
export const textIn = (body: Record<string, unknown>, name: string): string => {
  const value = body[name] ?? '';
  if (typeof value === 'number') return String(value);
  if (typeof value !== 'string') throw badRequest(`"${name}" must be a text.`);
  return value.trim();
};

export const requiredText = (body: Record<string, unknown>, name: string): string => {
  const value = textIn(body, name);
  if (!value) throw badRequest(`"${name}" is missing.`);
  return value;
};

/** Passwords count as typed, blanks included. */
export const requiredSecret = (body: Record<string, unknown>, name: string): string => {
  const value = body[name];
  if (typeof value !== 'string' || !value) throw badRequest(`"${name}" is missing.`);
  return value;
};

export const wholeNumberIn = (
  body: Record<string, unknown>,
  name: string,
  {
    min = 0,
    max = Number.MAX_SAFE_INTEGER,
    otherwise,
  }: { min?: number; max?: number; otherwise?: number } = {},
): number => {
  const value = body[name] ?? otherwise;
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  if (typeof number !== 'number' || !Number.isInteger(number) || number < min || number > max) {
    throw badRequest(`"${name}" must be a whole number${min > 0 ? ` from ${min}` : ''}.`);
  }
  return number;
};
