import { record } from '@/platform/recorder';

import type { AnalyticsBase } from './types';
import { withStandardEvents } from './withStandardEvents';

const tell = async (call: keyof AnalyticsBase, data: unknown) => record('firebaseAnalytics', call, data);

export const analyticsService = withStandardEvents({
  logEvent: (name, params) => tell('logEvent', { name, params }),
  setUserId: id => tell('setUserId', id),
  setUserProperty: (name, value) => tell('setUserProperties', { [name]: value }),
  setUserProperties: properties => tell('setUserProperties', properties),
  setSessionTimeoutDuration: milliseconds => tell('setSessionTimeoutDuration', milliseconds),
});
