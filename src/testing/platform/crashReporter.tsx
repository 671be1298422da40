import type { PropsWithChildren } from 'react';

/** What a test reads of the reports that the app has made. */
export const crashReporter = {
  notify: jest.fn(),
  setUser: jest.fn(),
  leaveBreadcrumb: jest.fn(),
  /** It holds nothing back: a test fails with what it renders. */
  ErrorBoundary: ({ children }: PropsWithChildren) => children,
};

export const startCrashReporter = () => crashReporter;
