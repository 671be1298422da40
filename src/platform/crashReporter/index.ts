import Bugsnag from '@bugsnag/react-native';
import type { Client, Event } from '@bugsnag/react-native';

import { withoutSecrets, withoutSecretsInText } from '@/utils/secrets';

import { createErrorBoundary } from './ErrorBoundary';
import type { StartCrashReporter } from './types';

/**
 * What the filter sees and the service gets. A failure may quote what was sent, and the SDK itself notes the address of
 * every request on the way.
 */
function prepare(event: Event): string {
  for (const failure of event.errors) failure.errorMessage = withoutSecretsInText(failure.errorMessage);
  event.breadcrumbs = withoutSecrets(event.breadcrumbs);
  return event.errors[0]?.errorMessage ?? '';
}

/** A build without a project key, or a phone that refuses, has no crash reports and runs all the same. */
function start(shouldSend: (message: string) => boolean): Client | undefined {
  try {
    return Bugsnag.start({ logger: null, onError: event => shouldSend(prepare(event)) });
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
