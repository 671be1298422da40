import { renderHook, waitFor } from '@testing-library/react-native';

import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { settings } from '@/platform/settings';
import { AppProviders, openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';

import { makeDetails } from '../testing/products';
import { getCampaignIds, useQueryDYRecommendations } from './useQueryDYRecommendations';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn() }));
jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(true);

const CHOOSE = `POST ${settings.DYNAMIC_YIELD_SERVE_URL}/v2/serve/user/choose`;
const ENGAGEMENT = `POST ${settings.DYNAMIC_YIELD_COLLECT_URL}/v2/collect/user/engagement`;
const cookies = [
  { name: '_dyid_server', value: 'u1' },
  { name: '_dyjsession', value: 's1' },
];
const slots = [9, 8, 7].map(id => ({ sku: String(id), slotId: `slot-${id}` }));

const product = (id: number) => ({ body: makeDetails({ id }) });
const campaign = (variations: object[]) => ({
  body: { cookies, choices: [{ decisionId: 'd', variations }] },
});

function show(answers: Answers, selector = 'PDP Recs') {
  const { store, getRequests } = openApp({ [ENGAGEMENT]: { body: {} }, ...answers });
  const rendered = renderHook(() => useQueryDYRecommendations('PRODUCT', selector, ['1']), {
    wrapper: AppProviders,
  });
  const sentTo = (ending: string) => getRequests().filter(({ path }) => path.endsWith(ending));
  return { store, sentTo, rendered };
}

test('the products that can be had are shown in the campaign’s order', async () => {
  const { store, rendered } = show({
    [CHOOSE]: campaign([{ payload: { data: { slots, custom: { title: 'For you' } } } }]),
    'GET /commerce/v1/products/9': product(9),
    'GET /commerce/v1/products/8': { status: 404 },
    'GET /commerce/v1/products/7': product(7),
  });
  const { result } = await rendered;
  await waitFor(() => expect(result.current.dataToDisplay?.map(({ result: { id } }) => id)).toEqual([9, 7]));
  expect(result.current.DYRecs?.title).toBe('For you');
  expect(getCampaignIds(result.current.screenContent, 7)).toEqual({ decisionId: 'd', slotId: 'slot-7' });
  expect(getCampaignIds(result.current.screenContent, 1)).toBeUndefined();
  expect(store.getState().user.dyUser).toMatchObject({ userId: 'u1', sessionId: { value: 's1' } });
});

test('a campaign with nothing to show is reported once for each answer', async () => {
  const { rendered, sentTo } = show({ [CHOOSE]: campaign([]) });
  const { result } = await rendered;
  // The first answer brings a session, in whose name the campaign is asked for again.
  await waitFor(() => expect(sentTo('/engagement')).toHaveLength(2));
  expect(sentTo('/engagement')[0]!.body).toMatchObject({ engagements: [{ type: 'CLICK', decisionId: 'd' }] });
  expect(sentTo('/choose')).toHaveLength(2);
  expect(result.current.DYRecs).toBeUndefined();
});

test('without a campaign nothing is asked', async () => {
  const { rendered, sentTo } = show({}, '');
  const { result } = await rendered;
  expect(result.current).toEqual({ screenContent: undefined, DYRecs: undefined, dataToDisplay: undefined });
  expect(sentTo('')).toHaveLength(0);
});
