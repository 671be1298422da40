import { useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { Reachability } from '@/platform/network/types';
import { forgetOpened, restartApp } from '@/platform/restart';
import { doSetError } from '@/store/error';
import { AppProviders, openApp } from '@/testing/openApp';
import { networkReports } from '@/testing/platform/network';

import { lookForNetwork, useSetupNetworkConnectionChange } from './useSetupNetworkConnectionChange';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn(), forgetOpened: jest.fn() }));

const { store } = openApp();
const getError = () => store.getState().error;

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(restartApp).mockClear();
  store.dispatch(doSetError(''));
});

const report = (isReachable: Reachability) => act(() => networkReports.report(isReachable));

async function startApp(isReachable: Reachability = true) {
  await report(isReachable);
  return renderHook(useSetupNetworkConnectionChange, { wrapper: AppProviders });
}

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** The button of the error page. */
async function look() {
  const looking = lookForNetwork();
  await wait(1000);
  await looking;
}

// The first test, since the app remembers that it has had a network.
test('an app that was started without a network starts anew when there is one, and not before', async () => {
  await startApp(false);
  await wait(500);
  expect(getError()).toBe('network');
  await look();
  expect(getError()).toBe('network');
  expect(restartApp).not.toHaveBeenCalled();
  await report(true);
  await wait(20);
  expect(restartApp).toHaveBeenCalledTimes(1);
  expect(forgetOpened).toHaveBeenCalledTimes(1);
});

test('a short loss of the network changes nothing', async () => {
  await startApp();
  await report(false);
  await wait(9000);
  await report(true);
  await wait(60000);
  expect(getError()).toBe('');
  expect(restartApp).not.toHaveBeenCalled();
});

test('a screen that a short loss has left without its content gets it on the return', async () => {
  const queryFn = jest.fn().mockRejectedValue(new Error('No network'));
  await startApp();
  await report(false);
  const { result } = await renderHook(() => useQuery({ queryKey: ['list'], queryFn }), {
    wrapper: AppProviders,
  });
  await wait(1000);
  expect(result.current.isError).toBe(true);
  queryFn.mockResolvedValue('shoes');
  await report(true);
  await wait(100);
  expect(result.current.data).toBe('shoes');
});

test('a longer loss shows the error page, and the return leaves everything as it was', async () => {
  await startApp();
  await report(false);
  await wait(6000);
  await report(null);
  await report(false);
  await wait(4000);
  expect(getError()).toBe('network');
  await look();
  expect(getError()).toBe('network');
  await report(true);
  expect(getError()).toBe('');
  await wait(20);
  expect(restartApp).not.toHaveBeenCalled();
});

test('a network that comes back right after the start leaves no error page behind', async () => {
  await startApp(false);
  await wait(300);
  await report(true);
  await wait(60000);
  expect(getError()).toBe('');
});

test('nothing is left running when the app closes its screens', async () => {
  const { unmount } = await startApp();
  await report(false);
  await unmount();
  await wait(60000);
  expect(getError()).toBe('');
});
