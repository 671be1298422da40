/** So long a service is left alone after it has not answered. */
const REST = 30000;

/** A refusal is an answer too; no connection and a time-out are none. */
const isUnanswered = (failure: unknown) => !(failure as { response?: unknown } | null)?.response;

/**
 * A line for what is told to one outside service: one request at a time, in their order. A service that hangs
 * then holds one connection, soon none, and the shop keeps the others.
 */
export function createOutbox() {
  let last: Promise<unknown> = Promise.resolve();
  let restsUntil = 0;

  return function sendInLine<Answer>(send: () => Promise<Answer>): Promise<Answer> {
    const answer = last.then(async () => {
      if (Date.now() < restsUntil) throw new Error('The service does not answer');
      try {
        return await send();
      } catch (failure) {
        if (isUnanswered(failure)) restsUntil = Date.now() + REST;
        throw failure;
      }
    });
    last = answer.catch(() => undefined);
    return answer;
  };
}
