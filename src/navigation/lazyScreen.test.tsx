import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';

import { restartApp } from '@/platform/restart';
import { AppProviders, openApp } from '@/testing/openApp';

import { lazyScreen } from './lazyScreen';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const OFFLINE = /When your internet connection is back/;

test('a screen whose code is stalled offers a way on, and gives way to the code when that comes after all', async () => {
  openApp();
  const code = Promise.withResolvers<ComponentType>();
  const Screen = lazyScreen(() => code.promise);
  await render(<Screen />, { wrapper: AppProviders });
  await act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText(OFFLINE)).toBeNull();
  await act(() => jest.advanceTimersByTime(20000));
  expect(screen.getByText(OFFLINE)).toBeOnTheScreen();

  await act(async () => code.resolve(() => <Text>Shoes</Text>));
  expect(screen.getByText('Shoes')).toBeOnTheScreen();
});

test('a screen whose code could not be fetched is tried again, and offers a restart after two failures', async () => {
  openApp();
  const load = jest.fn<Promise<ComponentType>, []>().mockRejectedValue(new Error('Leads nowhere'));
  const Screen = lazyScreen(load);
  await render(<Screen />, { wrapper: AppProviders });
  expect(screen.getByText(OFFLINE)).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(9000));
  expect(load).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.getByText(OFFLINE)).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Refresh' }));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(restartApp).toHaveBeenCalledTimes(1);

  load.mockResolvedValue(() => <Text>Shoes</Text>);
  await act(() => jest.advanceTimersByTimeAsync(10000));
  expect(screen.getByText('Shoes')).toBeOnTheScreen();
});
