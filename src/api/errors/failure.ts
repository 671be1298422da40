import { getStatus } from '@/platform/http';

import { parseError } from './parseError';

/** What is kept of a failed request, in slices too: never what was sent. */
export type Failure = {
  message: string;
  /** The platform's own. */
  code?: string | number;
  /** Of the HTTP answer, if there was one. */
  status?: number;
};

export function toFailure(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  const code = parseError(error)?.errorCode;
  const status = getStatus(error);
  return { message, ...(code && { code }), ...(status && { status }) };
}
