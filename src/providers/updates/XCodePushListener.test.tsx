import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import type { PendingUpdate } from '@/platform/updates/types';
import { AppProviders, openApp } from '@/testing/openApp';
import { createDeferred } from '@/testing/promises';

import { XCodePushListener } from './XCodePushListener';

const mockUpdates = {
  getPendingUpdate: jest.fn<Promise<PendingUpdate | undefined>, []>(),
  restart: jest.fn(),
};
jest.mock('@/platform/updates', () => ({
  get updates() {
    return mockUpdates;
  },
}));

let mockPayment: Promise<void> | undefined;
jest.mock('@/navigation/payingShopper', () => ({ untilCheckoutIsLeft: () => mockPayment }));

const setAlertProps = jest.fn();
let listener: XCodePushListener | null;
const draw = (props: Partial<ComponentProps<typeof XCodePushListener>> = {}) => (
  <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
    <XCodePushListener
      ref={instance => void (listener = instance)}
      setAlertProps={setAlertProps}
      userIsPastOnboarding
      {...props}
    />
  </SafeAreaInsetsContext>
);

const install = (update: PendingUpdate | undefined) =>
  act(async () => {
    mockUpdates.getPendingUpdate.mockResolvedValue(update);
    listener!.codePushStatusDidChange('downloading');
    listener!.codePushStatusDidChange('installed');
  });
const press = (name: string) =>
  userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText(name));
const getIsBannerShown = () => screen.queryByRole('button', { name: /LATER/ }) !== null;

beforeEach(() => {
  openApp();
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  { update: { description: 'Please note: this MANDATORY fix …' }, shows: 'alert' },
  { update: { description: 'Faster search' }, shows: 'banner' },
  { update: { description: '' }, shows: 'nothing' },
  { update: undefined, shows: 'nothing' },
])('the update $update shows: $shows', async ({ update, shows }) => {
  await render(draw(), { wrapper: AppProviders });
  await install(update);
  expect(setAlertProps).toHaveBeenCalledTimes(shows === 'alert' ? 1 : 0);
  expect(getIsBannerShown()).toBe(shows === 'banner');
});

test('a mandatory update waits for the end of onboarding, is told once and restarts the app', async () => {
  await render(draw({ userIsPastOnboarding: false }), { wrapper: AppProviders });
  await install({ description: 'mandatory' });
  expect(setAlertProps).not.toHaveBeenCalled();

  await screen.rerender(draw());
  await screen.rerender(draw({ userIsPastOnboarding: false }));
  await screen.rerender(draw());
  expect(setAlertProps).toHaveBeenCalledTimes(1);

  const [{ onRequestClose, disableCloseX }] = setAlertProps.mock.calls[0];
  expect(disableCloseX).toBe(true);
  await act(() => onRequestClose());
  expect(mockUpdates.restart).not.toHaveBeenCalled();
  jest.advanceTimersByTime(600);
  expect(mockUpdates.restart).toHaveBeenCalledTimes(1);
});

test('a mandatory update waits while the shopper pays', async () => {
  const payment = createDeferred();
  mockPayment = payment.promise;
  await render(draw(), { wrapper: AppProviders });
  await install({ description: 'mandatory' });
  expect(setAlertProps).not.toHaveBeenCalled();
  await act(async () => payment.resolve());
  expect(setAlertProps).toHaveBeenCalledTimes(1);
});

test('an optional update can be put off; the next one is offered again', async () => {
  await render(draw(), { wrapper: AppProviders });
  await install({ description: 'one' });
  await press('LATER');
  expect(getIsBannerShown()).toBe(false);

  await install({ description: 'two' });
  expect(getIsBannerShown()).toBe(true);
  await act(() => jest.advanceTimersByTime(50000));
  expect(getIsBannerShown()).toBe(false);
  expect(mockUpdates.restart).not.toHaveBeenCalled();
});
