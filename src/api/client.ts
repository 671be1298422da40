import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { getLocalizationHeaders } from '@/localization/locale';
import { CancelledError, HttpError, sendHttp } from '@/platform/http';
import type { HttpMethod, HttpRequest, HttpResponse } from '@/platform/http';
import { startHttpMetric } from '@/platform/performance';

import { constants } from './constants';
import { isOVCErrorAs201 } from './errors/parseError';
import { readPlatformTime } from './platformTime';
import { readShape } from './shapes';
import type { Shape } from './shapes';
import { toQuery } from './urlParts';
import type { Query } from './urlParts';

export type Call<Answer = unknown> = {
  /** The calling routine, under whose name crash reports are filed. */
  name: string;
  method?: HttpMethod;
  /** From the table `url_paths`. */
  path: string;
  query?: Query;
  body?: object;
  /** In place of those that tell the shopper's region and language. */
  headers?: Record<string, string>;
  /** How the answer is read. Without it nobody reads the answer. */
  answer?: Shape<Answer>;
  /** The answer has a status of its own, and "Error" is one that the caller reads. */
  readsErrorStatus?: boolean;
};

/** Measuring never disturbs the request that it measures. */
function measure({ path, method = 'GET' }: Call) {
  const metric = startHttpMetric(path, method);
  return (response?: HttpResponse) => {
    const outcome = { status: response?.status, contentType: response?.headers['content-type'] ?? '' };
    metric.then(stop => stop(outcome)).catch(() => undefined);
  };
}

async function sendMeasured(call: Call, request: HttpRequest): Promise<HttpResponse> {
  const stopMeasuring = measure(call);
  try {
    const response = await sendHttp(request);
    stopMeasuring(response);
    // What is fetched may come from a cache, with the time at which it went there.
    if (call.method === 'POST') readPlatformTime(response);
    return response;
  } catch (error) {
    stopMeasuring(error instanceof HttpError ? error.response : undefined);
    throw error;
  }
}

/** Sends a call as it is, without the shopper's token: for the calls that ask for one. `request` is for all others. */
export async function sendCall<Answer>(call: Call<Answer>, accessToken?: string): Promise<Answer> {
  const { name, path, method, query, body, headers = getLocalizationHeaders(), answer } = call;
  const request: HttpRequest = {
    url: `${constants.base_url}/${path.replace(/^\//, '')}${toQuery(query)}`,
    method,
    headers: accessToken ? { ...headers, Authorization: `Bearer ${accessToken}` } : headers,
    body,
    timeout: constants.timeout,
  };
  try {
    const response = await sendMeasured(call, request);
    // The platform reports some failures under a success status.
    if (isOVCErrorAs201(response)) {
      const error = new HttpError('OVC Error as 201', request, response);
      if (!call.readsErrorStatus) throw error;
      bugsnagHandleError({ error, customMessage: name });
    }
    if (!answer) return undefined as Answer;
    const read = readShape(answer, response.data);
    if ('misfit' in read) throw new HttpError(`Unreadable answer: ${read.misfit}`, request, response);
    return read.value;
  } catch (error) {
    if (!(error instanceof CancelledError)) bugsnagHandleError({ error, customMessage: name });
    throw error;
  }
}
