import { renderHook } from '@testing-library/react-native';

import type { Reachability } from '@/platform/network/types';
import { restartApp } from '@/platform/restart';
import { errorReducer } from '@/store/error';
import { setStore } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import { networkReports } from '@/testing/platform/network';

import { useSetupNetworkConnectionChange } from './useSetupNetworkConnectionChange';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

let error = '';
const dispatch = (action: never) => (error = errorReducer(error, action));
setStore({ dispatch, getState: () => ({ error }) } as unknown as AppStore);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(restartApp).mockClear();
  error = '';
});

const { report } = networkReports;

async function startApp(isReachable: Reachability = true) {
  report(isReachable);
  return renderHook(useSetupNetworkConnectionChange);
}

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

test('a short loss of the network changes nothing', async () => {
  await startApp();
  report(false);
  await wait(9000);
  report(true);
  await wait(60000);
  expect(error).toBe('');
  expect(restartApp).not.toHaveBeenCalled();
});

test('a longer loss shows the error page, and the return restarts the app', async () => {
  await startApp();
  report(false);
  await wait(6000);
  report(null);
  report(false);
  await wait(4000);
  expect(error).toBe('network');
  report(true);
  expect(error).toBe('');
  await wait(20);
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('who starts without a network is told soon', async () => {
  await startApp(false);
  await wait(500);
  expect(error).toBe('network');
});

test('a network that comes back right after the start leaves no error page behind', async () => {
  await startApp(false);
  await wait(300);
  report(true);
  await wait(60000);
  expect(error).toBe('');
});

test('nothing is left running when the app closes its screens', async () => {
  const { unmount } = await startApp();
  report(false);
  await unmount();
  await wait(60000);
  expect(error).toBe('');
});
