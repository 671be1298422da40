import { render, screen, userEvent } from '@testing-library/react-native';

import { restartApp } from '@/platform/restart';
import { doSetError } from '@/store/error';
import { AppProviders, openApp } from '@/testing/openApp';

import { ErrorComponent } from './ErrorComponent';
import { FullError } from './FullError';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));
const OFFLINE = /When your internet connection is back/;
const GENERAL = /Our engineers have been alerted/;
const refresh = () => userEvent.setup().press(screen.getByRole('button', { name: 'Refresh' }));

test('the page that stands in for the whole app needs no store, and restarts it', async () => {
  await render(<ErrorComponent />);
  expect(screen.getByText(GENERAL)).toBeOnTheScreen();
  await refresh();
  expect(restartApp).toHaveBeenCalled();
});

test.each([
  ['its own error wins over that of the app', 'network', { error: '' }, GENERAL],
  ['the error of the app', 'network', {}, OFFLINE],
  ['its own error', '', { error: 'network' }, OFFLINE],
])('%s', async (_, appError, props, text) => {
  const { store } = openApp();
  store.dispatch(doSetError(appError));
  const errorAtRefetch: string[] = [];
  await render(
    <FullError {...props} handlePressFromError={() => errorAtRefetch.push(store.getState().error)} />,
    { wrapper: AppProviders },
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
  await refresh();
  expect(errorAtRefetch).toEqual(['']);
});
