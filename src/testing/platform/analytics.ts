import { withStandardEvents } from '@/platform/analytics/withStandardEvents';

const succeed = () => jest.fn<Promise<void>, unknown[]>().mockResolvedValue(undefined);

/** What a test reads of the events that the app has logged. */
export const loggedCalls = {
  logEvent: succeed(),
  setUserId: succeed(),
  setUserProperty: succeed(),
  setUserProperties: succeed(),
  setSessionTimeoutDuration: succeed(),
};

export const analyticsService = withStandardEvents(loggedCalls);
