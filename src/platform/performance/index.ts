import { getPerformance, httpMetric } from '@react-native-firebase/perf';

import type { StartHttpMetric } from './types';

export const startHttpMetric: StartHttpMetric = async (url, method) => {
  const metric = httpMetric(getPerformance(), url, method.toUpperCase() as 'GET');
  await metric.start();
  return async ({ status, contentType }) => {
    if (status) metric.setHttpResponseCode(status);
    if (contentType) metric.setResponseContentType(contentType);
    await metric.stop();
  };
};
