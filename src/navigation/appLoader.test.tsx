import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { planMerges } from '@/bag/merge';
import { emptyBagData } from '@/bag/slice';
import { connectServices } from '@/providers/connectServices';
import { rootReducer } from '@/providers/store/reducers';
import { doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '@/session/actions';
import { doBecomeInactive, doEnterBackground, doEnterForeground } from '@/store/appState';
import { createAppStore } from '@/store/createAppStore';
import { getStoreState, setStore } from '@/store/getStore';
import { networkReports } from '@/testing/platform/network';
import { pushDevice } from '@/testing/platform/push';
import { stubPlatform } from '@/testing/stubPlatform';

import { useAppStateForEffects } from './appLoader/useAppStateForEffects';
import { useFinishMerges } from './appLoader/useFinishMerges';
import { useReplaceGuestInTime } from './appLoader/useReplaceGuestInTime';
import { useSetOneSignalAppStateTags } from './appLoader/useSetOneSignalAppStateTags';
import { useSetOneSignalUserTags } from './appLoader/useSetOneSignalUserTags';

const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60 * 1000).toISOString();
const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'bag', wishlistId: 'guest-wishlist' };
const MEMBER = {
  id: 42,
  email: 'a@b.c',
  name: 'Robin Lee',
  bagId: 'bag',
  wishlistId: 'my-wishlist',
  password: '',
};

async function run(useRoutine: () => void) {
  const store = createAppStore(rootReducer);
  setStore(store);
  connectServices();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  await renderHook(useRoutine, { wrapper });
  return (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(async () => actions.forEach(action => store.dispatch(action)));
}

test('the push service knows a member by the account, and forgets the rest at logout', async () => {
  const dispatch = await run(useSetOneSignalUserTags);
  await dispatch(doPostRegisteredUserSuccess(MEMBER));
  expect(pushDevice.externalUserId).toBe('42');
  pushDevice.tags = {
    ...pushDevice.tags,
    email: 'a@b.c',
    firstName: 'Robin',
    lastName: 'Lee',
    cartItemName: 'Shoe',
  };
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  expect(pushDevice.externalUserId).toBeUndefined();
  expect(pushDevice.tags).toEqual({ externalUserId: '42', cartItemName: 'Shoe' });
});

test('campaigns see since when the app is in the background', async () => {
  pushDevice.tags = {};
  const dispatch = await run(useSetOneSignalAppStateTags);
  await dispatch(doBecomeInactive());
  await dispatch(doEnterForeground());
  expect(pushDevice.tags).toEqual({});
  await dispatch(doEnterBackground());
  expect(pushDevice.tags).toEqual({ appBackgroundedAt: expect.stringMatching(/^\d{10}$/) });
  await dispatch(doEnterForeground());
  expect(pushDevice.tags).toEqual({});
});

test('a guest that ran out meanwhile is replaced before the wishlist is fetched again', async () => {
  const answers: Record<string, unknown> = { guestusers: GUEST, ip: '1.2.3.4' };
  const calls = stubPlatform(({ path }) => {
    const name = path.split('/').at(-1)!;
    return { body: answers[name] ?? { accessToken: 'token', expiresIn: 3600, items: [], count: 0 } };
  });
  const dispatch = await run(useAppStateForEffects);
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(60), wishlistId: 'old' } }));
  expect(calls).toEqual([]);
  await dispatch(doEnterBackground());
  await dispatch(doEnterForeground());
  await waitFor(() => expect(calls.at(-1)?.path).toMatch(/guest-wishlist$/));
  expect(calls.some(({ path }) => path.endsWith('/old'))).toBe(false);
});

test('a guest that is running out is replaced before the shop would close, by the tab that is looked at', async () => {
  jest.useFakeTimers();
  const answers: Record<string, unknown> = { guestusers: { ...GUEST, id: 8 }, ip: '1.2.3.4' };
  stubPlatform(({ path }) => ({
    body: answers[path.split('/').at(-1)!] ?? { accessToken: 'token', expiresIn: 3600, items: [], count: 0 },
  }));
  const getGuestId = () => getStoreState().user.ovcProfile.guest?.id;
  const waitForCheck = () => act(() => jest.advanceTimersByTimeAsync(61000));
  const dispatch = await run(useReplaceGuestInTime);
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(63.5) } }));
  expect(getGuestId()).toBe(GUEST.id);
  await waitForCheck();
  expect(getGuestId()).toBe(8);

  await dispatch(doEnterBackground());
  await dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: inMinutes(62.5) } }));
  await waitForCheck();
  expect(getGuestId()).toBe(GUEST.id);
  await dispatch(doEnterForeground());
  expect(getGuestId()).toBe(8);
});

test('what a guest has left comes to the account when the network is back', async () => {
  const calls = stubPlatform(() => ({ body: { ...emptyBagData, accessToken: 'token', expiresIn: 3600 } }));
  const getMerges = () => calls.map(({ path }) => path).filter(path => path.includes('/merge/'));
  const dispatch = await run(useFinishMerges);
  await dispatch(doPostGuestUserSuccess({ res: GUEST }));
  const member = { ...MEMBER, bagId: 'my-bag' };
  await dispatch(planMerges(getStoreState(), member), doPostRegisteredUserSuccess(member));
  await act(() => networkReports.report(false));
  expect(getMerges()).toEqual([]);
  await act(() => networkReports.report(true));
  await waitFor(() => expect(getMerges()).toContain('/commerce/v1/bags/my-bag/merge/bag'));
});
