/** Passes events on to one listener, and buffers them while there is none. */
export function createInbox<Event>() {
  let listener: ((event: Event) => void) | undefined;
  let waiting: Event[] = [];

  return {
    deliver(event: Event) {
      if (listener) listener(event);
      else waiting.push(event);
    },
    listen(next: (event: Event) => void): () => void {
      listener = next;
      const events = waiting;
      waiting = [];
      events.forEach(next);
      return () => {
        if (listener === next) listener = undefined;
      };
    },
  };
}
