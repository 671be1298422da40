import { startCrashReporter } from '@/platform/crashReporter';

/** A lost connection and a time-out are everyday life on a phone, no faults. */
export const shouldSendError = (message: string) =>
  message !== 'Network Error' && !/timeout of(.* )?exceeded/.test(message);

export const Bugsnag = startCrashReporter({ shouldSend: shouldSendError });

export const BugsnagErrorBoundary = Bugsnag.ErrorBoundary;
