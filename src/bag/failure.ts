import { isAxiosError } from 'axios';

import { parseError } from '@/api/errors/parseError';

/** What a slice keeps of a failed request: never its headers or its body. */
export type Failure = { message: string; code?: string | number };

export function toFailure(error: unknown): Failure {
  const message = error instanceof Error ? error.message : String(error);
  const code = isAxiosError(error) ? parseError(error)?.errorCode : undefined;
  return code ? { message, code } : { message };
}
