import type { ComponentType, ReactNode } from 'react';

export type Report = { error: unknown; section: Record<string, unknown> };

export type CrashReporter = {
  /** Reports a failure that the app has dealt with, with one section of details named "customData". */
  notify(report: Report): void;
  setUser(id?: string, email?: string, name?: string): void;
  leaveBreadcrumb(message: string, details?: Record<string, string>): void;
  /** Reports a failure to render below it and shows the fallback instead. */
  ErrorBoundary: ComponentType<{ FallbackComponent: ComponentType; children?: ReactNode }>;
};

export type StartCrashReporter = (options: { shouldSend: (message: string) => boolean }) => CrashReporter;
