import type { HoldConnection } from './types';

/** Browsers open at most six connections to one host. Slow services must not take them from the shop. */
const MOST_AT_ONCE = 2;

/** How long, in ms, no reports are sent to a service that doesn't answer, or has rejected several in a row. */
export const REST = 30000;

let held = 0;
const waiting: (() => void)[] = [];

export const holdConnection: HoldConnection = async send => {
  if (held < MOST_AT_ONCE) held += 1;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await send();
  } finally {
    // The connection goes to the call that has waited longest.
    const next = waiting.shift();
    if (next) next();
    else held -= 1;
  }
};
