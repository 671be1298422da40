import { startCrashReporter } from '@/platform/crashReporter';
import type { CrashReporter } from '@/platform/crashReporter/types';
import { withoutSecrets } from '@/utils/secrets';

/** A lost connection and a time-out are everyday life on a phone, no faults. */
export const shouldSendError = (message: string) =>
  message !== 'Network Error' && !/timeout of(.* )?exceeded/.test(message);

const reporter = startCrashReporter({ shouldSend: shouldSendError });

export const Bugsnag: CrashReporter = {
  ...reporter,
  leaveBreadcrumb: (message, details) =>
    reporter.leaveBreadcrumb(message, details && withoutSecrets(details)),
};

export const BugsnagErrorBoundary = Bugsnag.ErrorBoundary;
