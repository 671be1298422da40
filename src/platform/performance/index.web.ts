import type { StartHttpMetric } from './types';

/** Not measured in browsers, whose developer tools show the duration of every request. */
export const startHttpMetric: StartHttpMetric = async () => async () => undefined;
