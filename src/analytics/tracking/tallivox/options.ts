import { Bugsnag } from '../../crashReports/Bugsnag';
import type { TrackedEvent } from '../types';
import type { TallivoxPayload } from './payload';

const leaveTrace = (message: string, _details?: unknown) => Bugsnag.leaveBreadcrumb(message);

/**
 * What goes wrong in tracking can be read in the next crash report. The details stay out of it: they may tell
 * who the shopper is.
 */
export const logger = { warn: leaveTrace, error: leaveTrace };

type MaybePayload = TallivoxPayload | null | undefined;

export type TallivoxOptions = {
  /** Changes a payload before it is sent; nothing in its place keeps it back. */
  transformPayload?: (payload: TallivoxPayload, event: TrackedEvent) => MaybePayload | Promise<MaybePayload>;
  /** Names under which the address of a web page may hold what was searched for. */
  searchQueryParameters?: string[];
};

const complain = (option: keyof TallivoxOptions, ending: string) =>
  logger.error(`[Tallivox] - Invalid value provided for ${option} option${ending}`);

function findFault(names: unknown): string | undefined {
  if (!Array.isArray(names)) return '. It must be an array.';
  if (names.length === 0) return '. It must contain a value';
  return names.every(name => typeof name === 'string')
    ? undefined
    : '. All parameters should be typed as string';
}

/** Invalid options are logged and ignored. */
export function readTallivoxOptions({
  transformPayload = undefined,
  searchQueryParameters,
}: TallivoxOptions) {
  const isUsable = !transformPayload || typeof transformPayload === 'function';
  if (!isUsable) complain('transformPayload', '. It must be a function.');

  const fault = searchQueryParameters && findFault(searchQueryParameters);
  if (fault) complain('searchQueryParameters', fault);
  return { transformPayload: (isUsable && transformPayload) || null, searchQueryParameters };
}
