import type { StartHttpMetric } from './types';

/** Loaded with the first request, so that the app starts without it. */
const sdk = () => import('@react-native-firebase/perf');

export const startHttpMetric: StartHttpMetric = async (url, method) => {
  const { getPerformance, httpMetric } = await sdk();
  const metric = httpMetric(getPerformance(), url, method.toUpperCase() as 'GET');
  await metric.start();
  return async ({ status, contentType }) => {
    if (status) metric.setHttpResponseCode(status);
    if (contentType) metric.setResponseContentType(contentType);
    await metric.stop();
  };
};
