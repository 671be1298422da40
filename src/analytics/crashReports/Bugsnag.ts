import { startCrashReporter } from '@/platform/crashReporter';
import type { CrashReporter } from '@/platform/crashReporter/types';
import { withoutSecrets } from '@/utils/secrets';

/** Network errors and timeouts are not reported. */
export const shouldSendError = (message: string) =>
  message !== 'Network Error' && !/timeout of(.* )?exceeded/.test(message);

const reporter = startCrashReporter({ shouldSend: shouldSendError });

export const Bugsnag: CrashReporter = {
  ...reporter,
  leaveBreadcrumb: (message, details) =>
    reporter.leaveBreadcrumb(message, details && withoutSecrets(details)),
};

export const BugsnagErrorBoundary = Bugsnag.ErrorBoundary;
