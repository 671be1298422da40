import { bugsnagHandleError } from './crashReports/bugsnagHandleError';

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
