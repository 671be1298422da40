import { getStatus, HttpError, saysGone } from '@/platform/http';

import { SilenceError } from '../unlessSilent';
import { getObjection, isOVCErrorAs201, parseError } from './parseError';

/** Classifies failed requests. */

export function isRefused(error: unknown): boolean {
  const status = getStatus(error);
  return status >= 400 && status < 500;
}

/** Status codes after which the same request may succeed later: expired token, timeout, too many requests. */
const WORTH_ANOTHER_TRY = [401, 403, 408, 429];

/** The platform has refused the request unread. */
export const isUnjudged = (error: unknown): boolean => WORTH_ANOTHER_TRY.includes(getStatus(error));

/** The platform would give the same answer to the same request, so a retry is useless. */
export const isFinalAnswer = (error: unknown): boolean => isRefused(error) && !isUnjudged(error);

/** Status codes of a platform that is too busy to judge a request, and of gateways before it, whatever reason they give. */
const BUSY = [408, 429, 502, 503, 504];
export const isBusy = (error: unknown): boolean => BUSY.includes(getStatus(error));

/** Why the platform refuses what was asked. Undefined if it gives no reason, or hasn't judged the request. */
export const getRefusal = (error: unknown) => (isBusy(error) ? undefined : getObjection(error));

/** The platform has decided, also if it refuses with status 500 and says why. */
export const isJudged = (error: unknown): boolean => isFinalAnswer(error) || !!getRefusal(error);

export const isGone = (error: unknown): boolean => saysGone(getStatus(error));

/** For deletions: the record may have been deleted on another device, or by a request whose answer was lost. */
export function acceptGone(error: unknown): void {
  if (!isGone(error)) throw error;
}

/**
 * The platform rejects this e-mail and password. 401 and 403 are about the app's own access, and other status codes are
 * temporary.
 */
export const isLoginRefused = (error: unknown): boolean =>
  getStatus(error) === 400 || /invalid username/i.test(String(parseError(error)?.errorMessage));

/**
 * The platform no longer knows the guest for whom a token was requested. 401 and 403 don't count: they concern the app's
 * own access, and the guest's bag still exists.
 */
export const isGuestUnknown = (error: unknown): boolean => getStatus(error) === 400 || isGone(error);

/** The network is gone, or nobody answers. */
export const hasNoAnswer = (error: unknown): boolean =>
  error instanceof SilenceError || (error instanceof HttpError && !error.response);

/** The request may have been carried out: there was no answer, or one that doesn't tell. */
export const isOutcomeUnknown = (error: unknown): boolean =>
  error instanceof HttpError &&
  (getStatus(error) === 408 || !isRefused(error)) &&
  !isOVCErrorAs201(error.response);
