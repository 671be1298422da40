export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export type HttpRequest = {
  url: string;
  method?: HttpMethod;
  headers?: Record<string, string>;
  /** Sent as JSON. */
  body?: unknown;
  /** How long the whole answer may take, in ms. */
  timeout: number;
  signal?: AbortSignal;
  /** An equal request is on its way. */
  isRepeated?: boolean;
};

/** `data` is the body, read as JSON where it is JSON. */
export type HttpResponse = { status: number; headers: Record<string, string>; data: unknown };

/** A request that got no answer, or a status other than 200 to 299. */
export class HttpError extends Error {
  readonly name = 'HttpError';
  constructor(
    message: string,
    readonly request: HttpRequest,
    readonly response?: HttpResponse,
  ) {
    super(message);
  }

  /** Keeps the request out of logs and reports, because it may contain a login or card data. */
  toJSON() {
    return { name: this.name, message: this.message, status: this.response?.status };
  }
}

/** The caller has cancelled the request. */
export class CancelledError extends Error {
  readonly name = 'CancelledError';
}

/** The HTTP status of a failed request. 0 if there was no answer, or for any other error. */
export const getStatus = (error: unknown): number =>
  error instanceof HttpError ? (error.response?.status ?? 0) : 0;

function readBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function exchange({ url, method, headers, body, isRepeated }: HttpRequest, signal: AbortSignal) {
  const response = await fetch(url, {
    method,
    signal,
    // Browsers would hold it back until the other one is answered, to take its answer from the cache.
    cache: isRepeated ? 'no-store' : undefined,
    headers: { 'Content-Type': 'application/json', ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const data = readBody(await response.text());
  return { status: response.status, headers: Object.fromEntries(response.headers.entries()), data };
}

/** Crash reporting recognises network problems by these two texts and ignores them. */
const NO_ANSWER = 'Network Error';
const getTimeoutText = (timeout: number) => `timeout of ${timeout}ms exceeded`;

/** A network that asks for a login, or a proxy, answers with a page of its own in the place of any service. */
const isWebPage = ({ data }: HttpResponse) => typeof data === 'string' && /<html|<!doctype html/i.test(data);

/** Whether an answer with this status says that the requested record doesn't exist, or no longer exists. */
export const saysGone = (status?: number): boolean => status === 404 || status === 410;

/** One HTTP request. */
export async function sendHttp(request: HttpRequest): Promise<HttpResponse> {
  const { timeout, signal } = request;
  const controller = new AbortController();
  const abort = () => controller.abort();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    abort();
  }, timeout);
  if (signal?.aborted) abort();
  signal?.addEventListener('abort', abort);

  let response: HttpResponse;
  try {
    response = await exchange(request, controller.signal);
  } catch {
    if (signal?.aborted) throw new CancelledError('The request was given up');
    throw new HttpError(isLate ? getTimeoutText(timeout) : NO_ANSWER, request);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
  const { status } = response;
  const isDone = status >= 200 && status < 300;
  // Callers rely on these: what was to be deleted is gone then.
  if ((isDone || saysGone(status)) && isWebPage(response)) throw new HttpError(NO_ANSWER, request);
  if (isDone) return response;
  throw new HttpError(`Request failed with status code ${status}`, request, response);
}
