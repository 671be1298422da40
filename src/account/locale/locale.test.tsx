import { screen, waitFor } from '@testing-library/react-native';

import { setAppRegionAndLanguage } from '@/localization/changeLocale';
import { doTrackProductDetailViewTime } from '@/session/slices/viewHistory';

import { openAccounts } from '../testing/openAccounts';
import { press } from '../testing/user';
import { LocaleSelectionScreen } from './LocaleSelectionScreen';

jest.mock('@/localization/changeLocale', () => ({ setAppRegionAndLanguage: jest.fn() }));

const getSave = () => screen.getByRole('button', { name: 'SAVE' });

test('only another choice can be saved, and it is applied once it is confirmed', async () => {
  const { renderScreen, store } = openAccounts();
  store.dispatch(doTrackProductDetailViewTime({ productId: 17, timestamp: new Date() }));
  const getViews = () => store.getState().user.tracking.productDetailViewTimes;

  await renderScreen(LocaleSelectionScreen);
  await press(/REGION \/ CURRENCY/);
  await press(/China - CN¥/);
  expect(getSave()).toBeEnabled();
  await press(/United States - USD\$/);
  expect(getSave()).toBeDisabled();
  await press(/China - CN¥/);

  await press('SAVE');
  await screen.findByText('Please Confirm');
  expect(getViews()).not.toEqual({});
  await press('Confirm');
  const choice = { localeRegion: 'CN', languageCode: 'en' };
  await waitFor(() => expect(setAppRegionAndLanguage).toHaveBeenCalledWith(choice));
  expect(getViews()).toEqual({});
});
