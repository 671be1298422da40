import { holdConnection, REST } from './connections';

/** After so many rejected reports in a row, the service is paused. A report without any answer pauses it at once. */
const MOST_FAILURES = 3;

const isAnswered = (failure: unknown) => !!(failure as { response?: unknown } | null)?.response;

/**
 * Creates a queue of reports to one outside service. Reports are sent one at a time and in order, so that a slow
 * service blocks only one connection.
 */
export function createOutbox(rest = REST) {
  let last: Promise<unknown> = Promise.resolve();
  let failures = 0;
  let restsUntil = 0;

  return function enqueue<Answer>(send: () => Promise<Answer>): Promise<Answer> {
    const result = last.then(async () => {
      if (Date.now() < restsUntil) throw new Error('The service is left alone for a while');
      try {
        const answer = await holdConnection(send);
        failures = 0;
        return answer;
      } catch (failure) {
        failures += isAnswered(failure) ? 1 : MOST_FAILURES;
        if (failures >= MOST_FAILURES) restsUntil = Date.now() + rest;
        throw failure;
      }
    });
    last = result.catch(() => undefined);
    return result;
  };
}
