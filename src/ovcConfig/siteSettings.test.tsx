import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { queryClient } from '@/api/queryClient';

import { fetchPlatformInstances, fetchSiteFeatures } from './requests';
import { OVCConfigOverrideContext, useCMSSiteFeatures } from './siteFeatures';
import type { CMSSiteFeatures } from './siteFeatures';
import { useCMSSiteKeys } from './siteKeys';

jest.mock('./requests');

const draw = <Result,>(useReader: () => Result, overrides: CMSSiteFeatures = {}) =>
  renderHook(useReader, {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={queryClient}>
        <OVCConfigOverrideContext value={overrides}>{children}</OVCConfigOverrideContext>
      </QueryClientProvider>
    ),
  });

const hasAnswered = () => waitFor(() => expect(queryClient.isFetching()).toBe(0));

beforeEach(() => {
  queryClient.clear();
  jest.resetAllMocks();
});

const LIMIT = 'maxLimitProductDisclaimer';
const SCALES = 'blockedScalesCategoriesProduct';

test.each([
  [undefined, '0', []],
  [[{ name: LIMIT, integrationKey: '' }, { name: SCALES }], '0', []],
  [
    [
      { name: LIMIT, integrationKey: '9' },
      { name: `${LIMIT}Preview`, integrationKey: '1' },
    ],
    '9',
    [],
  ],
  [
    [
      { name: SCALES, integrationKey: '1' },
      { name: SCALES, integrationKey: '135967,136330' },
    ],
    '0',
    [135967, 136330],
  ],
  [[{ name: SCALES, integrationKey: '' }], '0', [0]],
])('site keys %j', async (siteKeys, cartItemLimit, blockedScalesByCategories) => {
  jest.mocked(fetchPlatformInstances).mockResolvedValue({ siteKeys });
  const { result } = await draw(useCMSSiteKeys);
  await hasAnswered();
  await waitFor(() => expect(result.current).toEqual({ cartItemLimit, blockedScalesByCategories }));
});

const FEATURES = [
  { name: 'silentSales', status: true },
  { name: 'removePromoBox', status: true },
  { name: 'removePromoBox', status: false },
];

test.each([
  { features: [], overrides: {}, expected: {} },
  { features: FEATURES, overrides: {}, expected: { hasSilentSale: true, hasRemovePromoBox: false } },
  {
    features: FEATURES,
    overrides: { hasSilentSale: false },
    expected: { hasSilentSale: false, hasRemovePromoBox: false },
  },
])('site features $features under $overrides', async ({ features, overrides, expected }) => {
  jest.mocked(fetchSiteFeatures).mockResolvedValue(features);
  const { result } = await draw(useCMSSiteFeatures, overrides);
  await hasAnswered();
  await waitFor(() => expect(result.current).toEqual(expected));
});

test('nobody asks the platform for features that are fixed', async () => {
  const fixed = { hasSilentSale: true, hasRemovePromoBox: false };
  const { result } = await draw(useCMSSiteFeatures, fixed);
  expect(result.current).toEqual(fixed);
  expect(fetchSiteFeatures).not.toHaveBeenCalled();
});
