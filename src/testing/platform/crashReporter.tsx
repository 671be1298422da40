import { Fragment } from 'react';

/** What a test reads of the reports that the app has made. */
export const crashReporter = {
  notify: jest.fn(),
  setUser: jest.fn(),
  leaveBreadcrumb: jest.fn(),
  ErrorBoundary: Fragment,
};

export const startCrashReporter = () => crashReporter;
