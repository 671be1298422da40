import type { ServerResponse } from 'node:http';

/** What the running app is told: changed flags, or something to open. */
type LiveEvent = 'flags' | 'link' | 'push' | 'quickAction' | 'update';

/** Server-sent events to every app that listens. */
export class EventHub {
  readonly #listeners = new Set<ServerResponse>();

  connect(response: ServerResponse): void {
    this.#listeners.add(response);
    response.on('close', () => this.#listeners.delete(response));
  }

  /** Returns how many connections there were. */
  send(event: LiveEvent, data: unknown): number {
    for (const listener of this.#listeners) {
      write(listener, `event: ${event}\ndata: ${JSON.stringify(data)}\n\n`);
    }
    return this.#listeners.size;
  }

  close(): void {
    for (const listener of this.#listeners) listener.end();
    this.#listeners.clear();
  }
}

/** `flush`, because the development server's compression would hold small chunks back. */
export const write = (response: ServerResponse & { flush?: () => void }, text: string): void => {
  response.write(text);
  response.flush?.();
};
