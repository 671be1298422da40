import { alertReducer } from '@/components/organisms/alert/slice';
import type { AlertState } from '@/components/organisms/alert/slice';
import { rootNavigationPush } from '@/navigation/rootNavigation';
import { openStoreRating } from '@/platform/rating';
import { setStore } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import { loggedCalls } from '@/testing/platform/analytics';
import { waitFor } from '@testing-library/react-native';

import { openAppStoreRatingPromptModal } from './openAppStoreRatingPromptModal';

jest.mock('@/platform/rating', () => ({ openStoreRating: jest.fn() }));
jest.mock('@/navigation/rootNavigation', () => ({ rootNavigationPush: jest.fn() }));

let alert: AlertState;
const dispatch = (action: Parameters<typeof alertReducer>[1]) => (alert = alertReducer(alert, action));
setStore({ dispatch } as unknown as AppStore);

/** The alert closes, and then runs what belongs to the button. */
function answer(word: 'Yes' | 'No') {
  const pressed = [alert.buttonProps, alert.button2Props].find(button => button?.text === word);
  alert = { ...alert, visible: false };
  pressed!.onPress!({} as never);
}

const findInteraction = () =>
  waitFor(() => {
    const call = loggedCalls.logEvent.mock.calls.find(([name]) => name === 'Rate_App_Interaction');
    expect(call).toBeDefined();
    return call![1];
  });

beforeEach(() => {
  loggedCalls.logEvent.mockClear();
  jest.mocked(rootNavigationPush).mockClear();
});

test('who would not recommend the app may say why', async () => {
  openAppStoreRatingPromptModal({ eventNameKey: 'rateAppTap' });
  expect(alert).toMatchObject({
    visible: true,
    title: expect.stringContaining('recommend'),
    disableCloseX: true,
  });
  answer('No');
  expect(alert).toMatchObject({
    visible: true,
    title: expect.stringContaining('feedback'),
    disableCloseX: true,
  });
  answer('Yes');
  expect(alert.visible).toBe(false);
  const page = { label: 'Contact Us', url: expect.stringMatching(/^http/) };
  expect(rootNavigationPush).toHaveBeenCalledWith('WebViewScreen', page);
  expect(await findInteraction()).toEqual({ Would_Recommend: 'false', Would_Give_Feedback: 'true' });
});

test('who wants neither is left alone', async () => {
  openAppStoreRatingPromptModal({ eventNameKey: 'rateAppTap' });
  answer('No');
  answer('No');
  expect(alert.visible).toBe(false);
  expect(rootNavigationPush).not.toHaveBeenCalled();
  expect(await findInteraction()).toEqual({ Would_Recommend: 'false', Would_Give_Feedback: 'false' });
});

test.each([
  ['opens', true, false],
  ['does not open, and the shopper is told', false, true],
])('for who would recommend it the store %s', async (_, hasOpened, isTold) => {
  jest.mocked(openStoreRating).mockResolvedValue(hasOpened);
  const wouldRateAppOnPress = jest.fn();
  openAppStoreRatingPromptModal({
    eventNameKey: 'postCheckoutRating',
    preferInApp: true,
    wouldRateAppOnPress,
  });
  answer('Yes');
  expect(wouldRateAppOnPress).toHaveBeenCalledTimes(1);
  expect(openStoreRating).toHaveBeenCalledWith({ preferInApp: true });
  expect(await findInteraction()).toMatchObject({ Would_Recommend: 'true' });
  await waitFor(() => expect(alert.visible).toBe(isTold));
  // This one can be closed.
  if (isTold) expect(alert).toEqual({ visible: true, title: expect.stringContaining('error') });
});
