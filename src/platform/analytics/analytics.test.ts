import { getAnalytics } from '@react-native-firebase/analytics';

import type * as Analytics from './index';

jest.mock('@react-native-firebase/analytics', () => ({ getAnalytics: jest.fn() }));

const { analyticsService } = jest.requireActual<typeof Analytics>('./index');

test('on a phone a standard event goes to the SDK by its name, and a failure comes back to the caller', async () => {
  const logEvent = jest.fn().mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('Full'));
  jest.mocked(getAnalytics).mockReturnValue({ logEvent } as never);
  await analyticsService.logBeginCheckout({ items: [], value: 1, currency: 'USD' });
  expect(logEvent).toHaveBeenCalledWith('begin_checkout', { items: [], value: 1, currency: 'USD' });
  await expect(analyticsService.logAppOpen()).rejects.toThrow('Full');
});
