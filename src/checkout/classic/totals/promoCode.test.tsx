/*
 * Runs the promo code page against a refused and then an accepted code, within the real steps of
 * the classic checkout. The server's answer is swapped between the two presses of the same button.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { featureFlags, resetFlagCache } from '@/featureFlags/flags';
import { press } from '@/testing/renderScreens';

import { openSteps } from '../testing/openSteps';

jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));
jest.mock('@/platform/webView', () => ({ WebView: () => null }));

test('the page for codes and points goes on saying why a code is refused, and closes with a good one', async () => {
  // The flag is set and the cache reset before the steps open, so that the first render already
  // offers the page.
  featureFlags.enableLoyaltyProgram.value = true;
  resetFlagCache();
  const { answers } = await openSteps();
  const CODE = 'PUT /checkout/v1/orders/*/promocodes';
  // Kept so that the second attempt can get the original answer back.
  const accept = answers[CODE]!;
  answers[CODE] = { status: 400, body: { errors: [{ message: 'For orders from $500.' }] } };
  await press('Promo Code & Orbisk Points');
  await fireEvent.changeText(await screen.findByTestId('promoCodeInput'), 'TEN');
  await press('Apply');
  await screen.findAllByText('For orders from $500.');
  // The refusal may at first stand in several places, hence findAll above. After three seconds of
  // fake time exactly one must be left.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getAllByText('For orders from $500.')).toHaveLength(1);

  answers[CODE] = accept;
  await press('Apply');
  await screen.findByText('$140.00');
});
