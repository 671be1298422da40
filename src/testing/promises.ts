/** A promise that the test resolves. */
export function createDeferred() {
  let resolve = () => undefined as void;
  const promise = new Promise<void>(run => (resolve = run));
  return { promise, resolve };
}

/** Runs everything that doesn't wait for a deferred promise. */
export async function flushPromises() {
  for (let turn = 0; turn < 10; turn += 1) await new Promise(resolve => setTimeout(resolve, 0));
}
