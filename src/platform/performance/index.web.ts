import type { StartHttpMetric } from './types';

/** A browser shows the duration of every request itself. */
export const startHttpMetric: StartHttpMetric = async () => async () => undefined;
