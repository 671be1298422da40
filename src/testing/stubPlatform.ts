import { base_url } from '@/api/urlPaths';

export type Request = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
};
export type Answer = { status?: number; body?: unknown; headers?: Record<string, string> } | 'no answer';
type Handler = (request: Request) => Answer | undefined | Promise<Answer | undefined>;

function readRequest(address: string, { method = 'GET', headers, body }: RequestInit): Request {
  const [path = '', query] = address.replace(base_url, '').split('?');
  return {
    method,
    path,
    query: Object.fromEntries(new URLSearchParams(query)),
    headers: headers as Record<string, string>,
    body: body && JSON.parse(body as string),
  };
}

/** Answers every HTTP request of the app in a test, and returns the list of them as it grows. */
export function stubPlatform(handler: Handler): Request[] {
  const requests: Request[] = [];
  globalThis.fetch = async (address, init = {}) => {
    const request = readRequest(String(address), init);
    requests.push(request);
    const cancelled = new Promise<never>((_, reject) => init.signal?.addEventListener('abort', reject));
    const answer = (await Promise.race([handler(request), cancelled])) ?? { status: 404 };
    if (answer === 'no answer') throw new TypeError('Network request failed');
    const { status = 200, body, headers = {} } = answer;
    const text = async () => (body === undefined ? '' : JSON.stringify(body));
    return { status, headers: new Map(Object.entries(headers)), text } as unknown as Response;
  };
  return requests;
}
