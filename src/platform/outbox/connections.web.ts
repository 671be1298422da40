import type { HoldConnection } from './types';

/** A browser keeps six connections to one address. Services that hang must not take them from the shop. */
const MOST_AT_ONCE = 2;

/** How long, in ms, a service is left alone that doesn't answer, or refuses several reports in a row. */
export const REST = 30000;

let held = 0;
const waiting: (() => void)[] = [];

export const holdConnection: HoldConnection = async send => {
  if (held < MOST_AT_ONCE) held += 1;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await send();
  } finally {
    // Whoever waits longest takes the connection over.
    const next = waiting.shift();
    if (next) next();
    else held -= 1;
  }
};
