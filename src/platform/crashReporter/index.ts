import Bugsnag from '@bugsnag/react-native';
import type { Breadcrumb, Client, Event } from '@bugsnag/react-native';

import { withoutSecrets, withoutSecretsInText } from '@/utils/secrets';

import { createErrorBoundary } from './ErrorBoundary';
import type { StartCrashReporter } from './types';

/** Removes secrets from the report's messages, which may quote the failed request. */
function prepare({ errors }: Event): string {
  for (const failure of errors) failure.errorMessage = withoutSecretsInText(failure.errorMessage);
  return errors[0]?.errorMessage ?? '';
}

/**
 * Removes secrets from a breadcrumb when it is left, because the SDK records the address of every request. Cleaning the
 * final report would be too late for native crashes, which never reach this code.
 */
function cleanNote(note: Breadcrumb): void {
  note.message = withoutSecretsInText(note.message);
  note.metadata = withoutSecrets(note.metadata);
}

/** If the SDK fails to start, the app runs without crash reports. */
function start(shouldSend: (message: string) => boolean): Client | undefined {
  try {
    return Bugsnag.start({
      logger: null,
      onBreadcrumb: cleanNote,
      onError: event => shouldSend(prepare(event)),
    });
  } catch (error) {
    // eslint-disable-next-line no-console -- a native project that starts no client shows itself nowhere else
    console.warn(`There will be no crash reports: ${(error as Error).message}`);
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
