/** Hands events on to one listener. What comes while nobody listens waits for the next who does. */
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
