import { createHash } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';

import { isRecord } from '../input.ts';

interface LoggedRequest {
  /** Which part of the local platform was called, a key of `LOCAL_PATHS`. */
  service: string;
  method: string;
  /** Without the prefix of the service. */
  path: string;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  body: unknown;
  status: number;
  at: string;
}

const LONGEST_LOG = 2000;

export class RequestLog {
  #requests: LoggedRequest[] = [];

  add(request: LoggedRequest): void {
    this.#requests.push({
      ...request,
      headers: maskSecrets(request.headers) as IncomingHttpHeaders,
      body: maskSecrets(request.body),
    });
    if (this.#requests.length > LONGEST_LOG) this.#requests.shift();
  }

  all(): LoggedRequest[] {
    return this.#requests;
  }

  clear(): void {
    this.#requests = [];
  }
}

const SECRET_NAMES =
  /^(authorization|cookie|x-api-key|dy-api-key|cardCvv|cardNumber|paymentData|.*password)$/i;

/** The same secret always gets the same mask, so that a reader can tell one token from another. */
const mask = (secret: string): string => {
  const [, scheme = '', value = ''] = /^(Bearer )?(.*)$/is.exec(secret) ?? [];
  return `${scheme}<${createHash('sha256').update(value).digest('hex').slice(0, 8)}>`;
};

const maskSecrets = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(maskSecrets);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      SECRET_NAMES.test(name) && field
        ? mask(typeof field === 'string' ? field : JSON.stringify(field))
        : maskSecrets(field),
    ]),
  );
};
