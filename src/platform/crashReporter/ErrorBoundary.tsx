import { Component } from 'react';
import type { ComponentType, ReactNode } from 'react';

type Props = { FallbackComponent: ComponentType; children?: ReactNode };

/** Shows the fallback in place of children that can't be drawn, and tells why. */
export const createErrorBoundary = (report: (error: unknown) => void): ComponentType<Props> =>
  class ErrorBoundary extends Component<Props> {
    state = { hasFailed: false };
    static getDerivedStateFromError = () => ({ hasFailed: true });

    componentDidCatch(error: unknown) {
      report(error);
    }

    render() {
      const { FallbackComponent, children } = this.props;
      return this.state.hasFailed ? <FallbackComponent /> : children;
    }
  };
