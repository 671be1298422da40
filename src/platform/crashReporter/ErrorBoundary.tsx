import { Component } from 'react';
import type { ComponentType, ErrorInfo, ReactNode } from 'react';

type Props = { FallbackComponent: ComponentType; children?: ReactNode };

/** Shows the fallback in place of children that can't be rendered, and tells which component has failed. */
export const createErrorBoundary = (
  report: (error: unknown, section: { componentStack: string }) => void,
): ComponentType<Props> =>
  class ErrorBoundary extends Component<Props> {
    state = { hasFailed: false };
    static getDerivedStateFromError = () => ({ hasFailed: true });

    componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
      report(error, { componentStack: componentStack ?? '' });
    }

    render() {
      const { FallbackComponent, children } = this.props;
      return this.state.hasFailed ? <FallbackComponent /> : children;
    }
  };
