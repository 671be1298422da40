import { withStandardEvents } from './withStandardEvents';

/** Loaded with the first event, so that the app starts without it. */
const sdk = async () => (await import('@react-native-firebase/analytics')).getAnalytics();

export const analyticsService = withStandardEvents({
  logEvent: async (name, params) => (await sdk()).logEvent(name, params),
  setUserId: async id => (await sdk()).setUserId(id),
  setUserProperty: async (name, value) => (await sdk()).setUserProperty(name, value),
  setUserProperties: async properties => (await sdk()).setUserProperties(properties),
  setSessionTimeoutDuration: async milliseconds => (await sdk()).setSessionTimeoutDuration(milliseconds),
});
