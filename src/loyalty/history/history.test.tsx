import { act, screen } from '@testing-library/react-native';

import { rootNavigate } from '@/navigation/rootNavigation';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';
import { openApp } from '@/testing/openApp';

import { LoyaltyRewardHistoryScreen } from './LoyaltyRewardHistoryScreen';

const entry = (action: string, points: number, status: string, created_at: string) => ({
  action,
  points,
  status,
  created_at,
});

test('the latest comes first, and a reward names its code', async () => {
  openApp();
  const historyItems = [
    entry('Create An Account', 10, 'Approved', '2022-04-12T12:29:38.000Z'),
    entry('$5 Off', -5, 'MK-1', '2022-04-12T12:38:44.000Z'),
    entry('$20 off', -20, 'Approved', '2022-04-12T12:50:00.000Z'),
    entry('Correction', -5, 'MK-2', '2022-04-12T13:20:58.000Z'),
    entry('Nothing', 0, '', '2021-04-12T13:20:58.000Z'),
  ];
  await renderScreens({ LoyaltyRewardHistoryScreen }, { historyItems });
  const texts = (await screen.findAllByTestId('rewardHistoryRow')).map(row =>
    row.queryAll(({ type }) => type === 'Text').map(text => text.props.children),
  );
  expect(texts).toEqual([
    ['Correction', 'Apr 12, 2022', '-5 Pts'],
    ['$20 off', 'Apr 12, 2022', '-20 Pts'],
    ['$5 Off redeemed (Code MK-1)', 'Apr 12, 2022', '-5 Pts'],
    ['Create An Account', 'Apr 12, 2022', '+10 Pts'],
    ['Nothing', 'Apr 12, 2021', '0 Pts'],
  ]);
});

test('without a history there is a way back', async () => {
  openApp();
  await renderScreens({ LoyaltyLandingScreen: () => null, LoyaltyRewardHistoryScreen });
  await act(() => rootNavigate('LoyaltyRewardHistoryScreen'));
  await screen.findByText('Start Earning!');
  await press('RETURN TO VANTREL');
  expect(await findOpenScreen()).toEqual(['LoyaltyLandingScreen', undefined]);
});
