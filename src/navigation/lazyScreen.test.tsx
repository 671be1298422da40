import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';

import { AppProviders, openApp } from '@/testing/openApp';
import { networkReports } from '@/testing/platform/network';

import { lazyScreen } from './lazyScreen';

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

test('a screen whose code could not be fetched opens by itself when the network is back', async () => {
  openApp();
  const load = jest.fn<Promise<ComponentType>, []>().mockRejectedValueOnce(new Error('Offline'));
  load.mockResolvedValue(() => <Text>Shoes</Text>);
  const Screen = lazyScreen(load);
  networkReports.report(false);
  await render(<Screen />, { wrapper: AppProviders });
  expect(screen.getByText(OFFLINE)).toBeOnTheScreen();
  await act(async () => networkReports.report(true));
  expect(screen.getByText('Shoes')).toBeOnTheScreen();
});
