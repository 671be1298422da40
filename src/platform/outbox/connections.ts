import type { HoldConnection } from './types';

/** A phone has connections for everybody. */
export const holdConnection: HoldConnection = send => send();
