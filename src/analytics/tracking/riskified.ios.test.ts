import { waitFor } from '@testing-library/react-native';

import type { fraudPrevention as FraudPrevention } from '@/platform/fraudPrevention';

/** What the phone keeps from one launch to the next. */
const mockKept = new Map<string, string>();

jest.mock('@/platform/plainStorage', () => ({
  plainStorage: {
    read: async (key: string) => mockKept.get(key) ?? null,
    write: async (key: string, value: string) => void mockKept.set(key, value),
  },
}));

/** One launch of the app on this phone, as far as tracking is concerned. */
async function launch({ isRiskifiedEnabled }: { isRiskifiedEnabled: boolean }) {
  jest.resetModules();
  const { fraudPrevention } = require('@/platform/fraudPrevention') as {
    fraudPrevention: typeof FraudPrevention;
  };
  const start = jest.spyOn(fraudPrevention, 'start');
  const logRequest = jest.spyOn(fraudPrevention, 'logRequest');
  const { platformAnalytics } = require('../platformAnalytics');
  require('./setUpTracking').setUpTracking({ isRiskifiedEnabled });
  await waitFor(() => expect(platformAnalytics.isReady).toBe(true));
  platformAnalytics.screen('bag');
  platformAnalytics.screen('shop');
  return { start, logRequest };
}

test('on iOS the fraud prevention service joins in the first launch that finds it switched on', async () => {
  const off = await launch({ isRiskifiedEnabled: false });
  expect(off.start).not.toHaveBeenCalled();
  expect(mockKept.has('hasSetupRiskifiedIOS')).toBe(false);

  const first = await launch({ isRiskifiedEnabled: true });
  expect(first.start).toHaveBeenCalledTimes(1);
  expect(first.logRequest.mock.calls).toEqual([[expect.stringMatching(/\/platform\/CartScreen$/)]]);

  const second = await launch({ isRiskifiedEnabled: true });
  expect(second.start).not.toHaveBeenCalled();
});
