import axios from 'axios';
import type { AxiosInstance, AxiosResponse, InternalAxiosRequestConfig } from 'axios';

import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { startHttpMetric } from '@/platform/performance';

import { constants } from './constants';
import { isOVCErrorAs201 } from './errors/parseError';

type MeasuredConfig = InternalAxiosRequestConfig & { metric?: ReturnType<typeof startHttpMetric> };

/** Measuring never disturbs the request that it measures. */
const startMetric = (config: MeasuredConfig) => {
  config.metric = startHttpMetric(config.url ?? '', config.method ?? 'get');
  config.metric.catch(() => undefined);
  return config;
};

const stopMetric = (config?: MeasuredConfig, response?: AxiosResponse) => {
  config?.metric
    ?.then(stop =>
      stop({ status: response?.status, contentType: String(response?.headers['content-type'] ?? '') }),
    )
    .catch(() => undefined);
};

/** A client for one call to the platform that sends no bearer token: for the calls that ask for one. */
export function createClient(functionName = ''): AxiosInstance {
  const customMessage = functionName || 'No [functionName] provided';
  const client = axios.create({
    baseURL: constants.base_url,
    timeout: constants.timeout,
    headers: constants.headers['x-www-form'],
  });

  client.interceptors.request.use(startMetric);
  client.interceptors.response.use(
    response => {
      if (isOVCErrorAs201(response)) {
        const { data, status, statusText, headers } = response;
        const extraData = { data, status, statusText, headers };
        bugsnagHandleError({ error: new Error('OVC Error as 201'), customMessage, extraData });
      }
      stopMetric(response.config, response);
      return response;
    },
    error => {
      bugsnagHandleError({ error, customMessage });
      stopMetric(error.config, error.response);
      return Promise.reject(error);
    },
  );
  return client;
}
