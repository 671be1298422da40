import type { HoldConnection } from './types';

/** A phone has connections for everybody, so that every report is tried, whatever became of the last one. */
export const holdConnection: HoldConnection = send => send();
export const REST = 0;
