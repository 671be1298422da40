import { getStatus } from '@/platform/http';

import { id, maybe, number, record, text } from '../shapes';
import type { ValueOf } from '../shapes';
import { parseError } from './parseError';

/** The part of a failed request that may be stored. It never contains what was sent. */
export const failureShape = record({
  message: text,
  /** The platform's own. */
  code: maybe(id),
  /** Of the HTTP answer, if there was one. */
  status: maybe(number),
});
export type Failure = ValueOf<typeof failureShape>;

export function toFailure(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  const code = parseError(error)?.errorCode;
  const status = getStatus(error);
  return { message, ...(code && { code }), ...(status && { status }) };
}
