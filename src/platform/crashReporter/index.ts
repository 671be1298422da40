import Bugsnag from '@bugsnag/react-native';
import type { Client } from '@bugsnag/react-native';

import { createErrorBoundary } from './ErrorBoundary';
import type { StartCrashReporter } from './types';

/** A build without a project key, or a phone that refuses, has no crash reports and runs all the same. */
function start(shouldSend: (message: string) => boolean): Client | undefined {
  try {
    return Bugsnag.start({ logger: null, onError: event => shouldSend(event.errors[0]?.errorMessage ?? '') });
  } catch {
    return undefined;
  }
}

export const startCrashReporter: StartCrashReporter = ({ shouldSend }) => {
  const client = start(shouldSend);
  return {
    notify: ({ error, section }) =>
      client?.notify(error as Error, event => {
        event.addMetadata('customData', section);
      }),
    setUser: (id, email, name) => client?.setUser(id, email, name),
    leaveBreadcrumb: (message, details) => client?.leaveBreadcrumb(message, details),
    ErrorBoundary: createErrorBoundary((error, section) =>
      client?.notify(error as Error, event => {
        event.severity = 'error';
        event.unhandled = true;
        event.addMetadata('react', section);
      }),
    ),
  };
};
