import { record } from '@/platform/recorder';
import { withoutSecretsInText } from '@/utils/secrets';

import { createErrorBoundary } from './ErrorBoundary';
import type { StartCrashReporter } from './types';

export const startCrashReporter: StartCrashReporter = ({ shouldSend }) => {
  const report = (error: unknown, section?: Record<string, unknown>) => {
    const message = withoutSecretsInText((error as Error | undefined)?.message ?? String(error));
    if (shouldSend(message)) record('crashReporter', 'notify', { message, section });
  };

  window.addEventListener('error', event => report(event.error ?? event.message));
  window.addEventListener('unhandledrejection', event => report(event.reason));

  return {
    notify: ({ error, section }) => report(error, section),
    setUser: (id, email, name) => record('crashReporter', 'setUser', { id, email, name }),
    leaveBreadcrumb: (message, details) => record('crashReporter', 'leaveBreadcrumb', { message, details }),
    ErrorBoundary: createErrorBoundary(report),
  };
};
