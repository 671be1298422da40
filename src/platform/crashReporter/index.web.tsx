import { Component } from 'react';
import type { ComponentType, ReactNode } from 'react';

import { record } from '@/platform/recorder';

import type { StartCrashReporter } from './types';

export const startCrashReporter: StartCrashReporter = ({ shouldSend }) => {
  const report = (error: unknown, section?: Record<string, unknown>) => {
    const message = (error as Error | undefined)?.message ?? String(error);
    if (shouldSend(message)) record('crashReporter', 'notify', { message, section });
  };

  class ErrorBoundary extends Component<{ FallbackComponent: ComponentType; children?: ReactNode }> {
    state = { hasFailed: false };
    static getDerivedStateFromError = () => ({ hasFailed: true });

    componentDidCatch(error: unknown) {
      report(error);
    }

    render() {
      const { FallbackComponent, children } = this.props;
      return this.state.hasFailed ? <FallbackComponent /> : children;
    }
  }

  window.addEventListener('error', event => report(event.error));
  window.addEventListener('unhandledrejection', event => report(event.reason));

  return {
    notify: ({ error, section }) => report(error, section),
    setUser: (id, email, name) => record('crashReporter', 'setUser', { id, email, name }),
    leaveBreadcrumb: (message, details) => record('crashReporter', 'leaveBreadcrumb', { message, details }),
    ErrorBoundary,
  };
};
