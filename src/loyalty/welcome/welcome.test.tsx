import { screen } from '@testing-library/react-native';

import { plainStorage } from '@/platform/plainStorage';
import { custom, page } from '@/storefront/testing/content';
import { renderScreens } from '@/testing/renderScreens';

import { CONTENT, openLoyalty, section } from '../testing/openLoyalty';
import { LoyaltyWelcomeScreen } from './LoyaltyWelcomeScreen';

const WELCOME = section('loyalty-welcome', { title: 'Hello', ctaButtonTitle: 'Show me' });

test.each([
  ['what the editors say', { body: page(WELCOME) }, 'Show me'],
  ['its own words for another section', { body: page(section('loyalty-faq', {}), WELCOME) }, 'LEARN MORE'],
  ['its own words when there is nothing', { body: page(custom('new')) }, 'LEARN MORE'],
  ['its own words when they can’t be had', { status: 404 }, 'LEARN MORE'],
])('the welcome shows %s, and only once', async (_, answer, expected) => {
  await plainStorage.remove('hasSeenLoyaltyWelcome');
  openLoyalty({ answers: { [CONTENT]: answer } });
  await renderScreens({ LoyaltyWelcomeScreen });
  await screen.findByText(expected);
  expect(await plainStorage.read('hasSeenLoyaltyWelcome')).toBe('true');
});
