import { request } from 'node:http';
import type { ClientRequest, IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';

import { SharedObject } from './expoClasses.ts';

type Options = { method: string; headers: [name: string, value: string][] };

class NativeResponse extends SharedObject {
  answer?: IncomingMessage;

  // The app's own class of responses asks for these by `super`, which finds no fields.
  get status() {
    return this.answer?.statusCode;
  }
  get _rawHeaders() {
    return Object.entries(this.answer?.headers ?? {});
  }
  text() {
    return this.answer && text(this.answer);
  }
}

class NativeRequest extends SharedObject {
  readonly response: NativeResponse;
  running?: ClientRequest;

  constructor(response: NativeResponse) {
    super();
    this.response = response;
  }

  async start(url: string, { method, headers }: Options, body: Uint8Array | null) {
    this.response.answer = await new Promise((resolve, reject) => {
      this.running = request(url, { method, headers: Object.fromEntries(headers) }, resolve);
      this.running.on('error', reject).end(body ?? undefined);
    });
  }

  cancel() {
    this.running?.destroy();
  }
}

/** The app's `fetch` is made of these. */
export const ExpoFetchModule = { NativeRequest, NativeResponse };
