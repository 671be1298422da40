import { getStatus } from '@/platform/http';

/** A new token, more time or less haste may help with these. */
const WORTH_ANOTHER_TRY = [401, 403, 408, 429];

/** The platform has understood the request and would answer the same again. */
export function isFinalAnswer(error: unknown): boolean {
  const status = getStatus(error);
  return status >= 400 && status < 500 && !WORTH_ANOTHER_TRY.includes(status);
}
