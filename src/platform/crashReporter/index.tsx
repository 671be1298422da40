import BugsnagPluginReact from '@bugsnag/plugin-react';
import Bugsnag from '@bugsnag/react-native';
import { createElement } from 'react';
import * as React from 'react';

import type { StartCrashReporter } from './types';

export const startCrashReporter: StartCrashReporter = ({ shouldSend }) => {
  const client = Bugsnag.start({
    plugins: [new BugsnagPluginReact()],
    onError: event => shouldSend(event.errors[0]?.errorMessage ?? ''),
  });
  const Boundary = client.getPlugin('react')!.createErrorBoundary(React);

  return {
    notify: ({ error, section }) =>
      client.notify(error as Error, event => {
        event.addMetadata('customData', section);
      }),
    setUser: (id, email, name) => client.setUser(id, email, name),
    leaveBreadcrumb: (message, details) => client.leaveBreadcrumb(message, details),
    ErrorBoundary: ({ FallbackComponent, children }) => createElement(Boundary, { FallbackComponent: () => createElement(FallbackComponent) }, children),
  };
};
