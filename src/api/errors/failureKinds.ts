import { getStatus, HttpError } from '@/platform/http';

import { isOVCErrorAs201, parseError } from './parseError';

/** What a failed request tells. */

export function isRefused(error: unknown): boolean {
  const status = getStatus(error);
  return status >= 400 && status < 500;
}

/** A new token, more time or less haste may help with these. */
const WORTH_ANOTHER_TRY = [401, 403, 408, 429];

/** The platform has understood the request and would answer the same again. */
export const isFinalAnswer = (error: unknown): boolean =>
  isRefused(error) && !WORTH_ANOTHER_TRY.includes(getStatus(error));

/** There is nothing of that id, or no longer. */
export const isGone = (error: unknown): boolean => [404, 410].includes(getStatus(error));

/** The platform doesn't take this name and password. A 401 or 403 speaks of the app, the rest of the moment. */
export const isLoginRefused = (error: unknown): boolean =>
  getStatus(error) === 400 || /invalid username/i.test(String(parseError(error)?.errorMessage));

/** The request may have been carried out: its answer is lost, or says nothing. */
export const isOutcomeUnknown = (error: unknown): boolean =>
  error instanceof HttpError && !isRefused(error) && !isOVCErrorAs201(error.response);
