import axios, { AxiosError } from 'axios';
import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

type Request = {
  method: string;
  path: string;
  /** The query. */
  params: unknown;
  headers: Record<string, string>;
  body: unknown;
};
type Answer = { status?: number; body?: unknown } | 'no answer';
type Handler = (request: Request) => Answer | undefined | Promise<Answer | undefined>;

const readRequest = ({
  method,
  baseURL,
  url,
  params,
  headers,
  data,
}: InternalAxiosRequestConfig): Request => ({
  method: method!.toUpperCase(),
  path: `/${url!.replace(baseURL ?? '', '').replace(/^\//, '')}`,
  params,
  headers: { ...headers.toJSON() } as Record<string, string>,
  body: data && JSON.parse(data),
});

/** Answers every HTTP request of the app in a test, and gives the list of them as it grows. */
export function stubPlatform(handler: Handler): Request[] {
  const requests: Request[] = [];
  axios.defaults.adapter = async config => {
    const request = readRequest(config);
    requests.push(request);
    const answer = (await handler(request)) ?? { status: 404 };
    if (answer === 'no answer') throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config, {});

    const { status = 200, body } = answer;
    const response: AxiosResponse = { status, statusText: '', headers: {}, config, data: body, request: {} };
    if (status < 300) return response;
    throw new AxiosError(`Status ${status}`, AxiosError.ERR_BAD_RESPONSE, config, {}, response);
  };
  return requests;
}
