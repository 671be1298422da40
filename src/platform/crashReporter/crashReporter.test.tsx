import Bugsnag from '@bugsnag/react-native';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import type * as CrashReporter from './index';

jest.mock('@bugsnag/react-native', () => ({ __esModule: true, default: { start: jest.fn() } }));

const { startCrashReporter } = jest.requireActual<typeof CrashReporter>('./index');
const start = jest.mocked(Bugsnag.start);
const shouldSend = (message: string) => message !== 'Network Error';

const Failing = () => {
  throw new Error('Can’t be drawn');
};

test('a report carries its section, and neither events nor notes carry secrets', () => {
  const notify = jest.fn();
  start.mockReturnValue({ notify } as never);
  startCrashReporter({ shouldSend }).notify({ error: new Error('x'), section: { customMessage: 'doLogin' } });

  const addMetadata = jest.fn();
  notify.mock.lastCall[1]({ addMetadata });
  expect(addMetadata).toHaveBeenCalledWith('customData', { customMessage: 'doLogin' });

  const { onError, onBreadcrumb } = start.mock.lastCall![0] as unknown as Record<
    'onError' | 'onBreadcrumb',
    (subject: object) => boolean
  >;
  expect(onError({ errors: [{ errorMessage: 'Network Error' }] })).toBe(false);
  const quoting = { errors: [{ errorMessage: '{"token":"abc","orderId":1}' }] };
  expect(onError(quoting)).toBe(true);
  expect(quoting.errors).toEqual([{ errorMessage: '{"orderId":1}' }]);

  const note = { message: 'fetch() failed', metadata: { url: 'https://shop.example/?a=1&token=abc' } };
  onBreadcrumb(note);
  expect(note.metadata.url).toBe('https://shop.example/?a=1&');
});

test('without the service the app runs, and a screen that fails still gives way to the error page', async () => {
  start.mockImplementation(() => {
    throw new Error('No project key');
  });
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const { notify, leaveBreadcrumb, ErrorBoundary } = startCrashReporter({ shouldSend });
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('No project key'));
  notify({ error: new Error('x'), section: {} });
  leaveBreadcrumb('screen:');

  // React logs every failure to render.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await render(
    <ErrorBoundary FallbackComponent={() => <Text>Sorry</Text>}>
      <Failing />
    </ErrorBoundary>,
  );
  expect(screen.getByText('Sorry')).toBeTruthy();
});
