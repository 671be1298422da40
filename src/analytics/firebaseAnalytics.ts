import { bugsnagHandleError } from './crashReports/bugsnagHandleError';

/**
 * The shopper's steps go to this service. Features log their own events through `events`, and the service's
 * standard ones here, within `safelyLogFirebase`.
 */
export { analyticsService as firebaseAnalytics } from '@/platform/analytics';

/**
 * Runs a call to the analytics service. Its failure becomes a crash report under the given message and never
 * reaches the feature that logs.
 */
export async function safelyLogFirebase(call: () => unknown, customMessage: string): Promise<void> {
  try {
    await call();
  } catch (error) {
    bugsnagHandleError({ error, customMessage });
  }
}
