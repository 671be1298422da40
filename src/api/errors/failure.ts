import { parseError } from './parseError';

/** What is kept of a failed request, in slices too: never what was sent. */
export type Failure = { message: string; code?: string | number };

export function toFailure(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  const code = parseError(error)?.errorCode;
  return code ? { message, code } : { message };
}
