import { Bugsnag } from '../crashReports/Bugsnag';

const leaveTrace = (message: string, _details?: unknown) => Bugsnag.leaveBreadcrumb(message);

/**
 * What goes wrong in tracking can be read in the next crash report. The details stay out of it: they may tell
 * who the shopper is.
 */
export const logger = { warn: leaveTrace, error: leaveTrace };
