import { isAxiosError } from 'axios';

/** A new token, more time or less haste may help with these. */
const WORTH_ANOTHER_TRY = [401, 403, 408, 429];

/** The platform has understood the request and would answer the same again. */
export function isFinalAnswer(error: unknown): boolean {
  const status = isAxiosError(error) ? (error.response?.status ?? 0) : 0;
  return status >= 400 && status < 500 && !WORTH_ANOTHER_TRY.includes(status);
}
