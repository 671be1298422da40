/** So many may wait for a service that doesn't answer; the oldest go first. */
const LARGEST_QUEUE = 200;

/**
 * Sends one thing after another, in the order given, and never two at once: a service that hangs then holds one
 * connection, and the shop keeps the others. What can't be sent is lost.
 */
export function createOutbox<Item>(send: (item: Item) => Promise<unknown>) {
  const waiting: Item[] = [];
  let isSending = false;

  async function sendAll() {
    isSending = true;
    while (waiting.length > 0) {
      await send(waiting.shift()!).catch(() => undefined);
    }
    isSending = false;
  }

  return {
    add(item: Item) {
      waiting.push(item);
      if (waiting.length > LARGEST_QUEUE) waiting.shift();
      if (!isSending) void sendAll();
    },
    /** Takes back what has not been sent yet. */
    takeWaiting: () => waiting.splice(0),
  };
}
