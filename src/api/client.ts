import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { getLocalizationHeaders } from '@/localization/locale';
import { CancelledError, HttpError, sendHttp } from '@/platform/http';
import type { HttpMethod, HttpRequest, HttpResponse } from '@/platform/http';
import { startHttpMetric } from '@/platform/performance';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { constants } from './constants';
import { hasNoAnswer, isRefused } from './errors/failureKinds';
import { isOVCErrorAs201 } from './errors/parseError';
import { readPlatformTime } from './platformTime';
import { readShape } from './shapes';
import type { Shape } from './shapes';
import { toQuery } from './urlParts';
import type { Query } from './urlParts';
import { noteAnswer } from './unlessSilent';

export type Call<Answer = unknown> = {
  /** The name of the call, under which crash reports are grouped. */
  name: string;
  method?: HttpMethod;
  /** From the table `url_paths`. */
  path: string;
  query?: Query;
  body?: object;
  /** Replaces the headers with the shopper's region and language. */
  headers?: Record<string, string>;
  /** The expected shape of the answer. Without it the answer is ignored. */
  answer?: Shape<Answer>;
  /** Set this if the answer has a `status` field whose value "Error" is handled by the caller. */
  readsErrorStatus?: boolean;
  /** A refusal is an answer like any other, so it isn't reported. */
  mayBeRefused?: boolean;
  /**
   * The shopper can't go on without the answer, so a call that gets none is sent again. Only for calls that may arrive
   * twice and have short answers.
   */
  isUrgent?: boolean;
  /** How long, in ms, an urgent call waits for an answer before it is sent again. */
  patience?: number;
};

/** Measures the request's duration. Failures of the measurement are ignored. */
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
    noteAnswer();
    stopMeasuring(response);
    // Answers to GET requests may come from a cache, with an old date.
    if (call.method === 'POST') readPlatformTime(response);
    return response;
  } catch (error) {
    const response = error instanceof HttpError ? error.response : undefined;
    if (response) noteAnswer();
    stopMeasuring(response);
    throw error;
  }
}

/** Also a refusal. A lost request counts only when nothing else is on its way. */
const getFirstAnswer = (attempts: Promise<HttpResponse>[]) =>
  new Promise<HttpResponse>((resolve, reject) => {
    let underWay = attempts.length;
    const fail = (error: unknown) => {
      underWay -= 1;
      if (underWay === 0 || !hasNoAnswer(error)) reject(error);
    };
    attempts.forEach(attempt => attempt.then(resolve, fail));
  });

/**
 * On a slow line an answer may still be coming when the call is sent again, so it is waited for as well. Each further time
 * comes after twice the pause, because the platform may be slow for being asked too much.
 */
async function sendUntilAnswered(call: Call, request: HttpRequest): Promise<HttpResponse> {
  let { patience: pause = 8000 } = call;
  const end = new AbortController();
  const { signal } = end;
  const attempts = [sendMeasured(call, { ...request, signal })];
  try {
    for (let left = request.timeout - pause; call.isUrgent && left > 0; left -= pause) {
      const response = await withTimeLimit(getFirstAnswer(attempts), pause, () => undefined);
      if (response) return response;
      pause *= 2;
      // Browsers have few connections, which those that are lost would keep busy.
      const timeout = Math.min(left, pause);
      attempts.push(sendMeasured(call, { ...request, timeout, isRepeated: true, signal }));
    }
    return await getFirstAnswer(attempts);
  } finally {
    end.abort();
  }
}

/**
 * Sends a call without getting a token first. Only for the calls that request tokens and for a login: everything else
 * uses `request`.
 */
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
    const response = await sendUntilAnswered(call, request);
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
    const isExpected = error instanceof CancelledError || (call.mayBeRefused && isRefused(error));
    if (!isExpected) bugsnagHandleError({ error, customMessage: name });
    throw error;
  }
}
