import type { HoldConnection } from './types';

/** Phones don't limit the connections, so every report is sent, and a failing service is not paused. */
export const holdConnection: HoldConnection = send => send();
export const REST = 0;
