import { focusManager } from '@tanstack/react-query';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openCheckout } from '@/checkout/testing/openCheckout';
import { featureFlags, resetFlagCache, stringFlags } from '@/featureFlags/flags';
import { openNewCheckout } from '@/navigation/navigateToCheckout';
import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import { getStoreState } from '@/store/getStore';
import { press, renderScreens } from '@/testing/renderScreens';

import { NewCheckoutStackNavigator } from '../NewCheckoutStackNavigator';
import { useCheckoutStore } from '../store/useCheckoutStore';

jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));
jest.mock('@/platform/webView', () => ({ WebView: () => null }));

const CODE = 'PUT /checkout/v1/orders/*/promocodes';
const POINTS = 'GET /mk/loyalty/v1/user';
const REDEEM = 'POST /mk/loyalty/v1/redeem';
const refuse = (message: string, status = 400) => ({ status, body: { errors: [{ code: 1, message }] } });

beforeEach(() => {
  featureFlags.enableLoyaltyProgram.value = true;
  stringFlags.applePayAutoPromoCode.value = 'APPLE';
  resetFlagCache();
});

async function open(isMember: boolean) {
  let rewardCount = 0;
  const app = openCheckout({
    isMember,
    answers: {
      [POINTS]: { body: { points_balance: 100 } },
      'GET /mk/loyalty/v1/redemption-options': {
        body: [
          { id: 1, name: '$10 Off', amount: 100 },
          { id: 2, name: '$20 Off', amount: 101 },
        ],
      },
      'GET /mk/loyalty/v1/campaigns': { body: [] },
      [REDEEM]: () => ({ body: { reward_text: `REWARD-${++rewardCount}` } }),
    },
  });
  await renderScreens({ CartScreen: () => null, NewCheckoutStackNavigator });
  await act(() => openNewCheckout('CheckoutRootScreen'));
  await waitFor(() => expect(useCheckoutStore.getState().isLoading).toBe(false));
  await press('Do you have a Promo Code?');
  return app;
}

const getField = () => screen.getByTestId('promoCodeInput');
const hasClosed = () => waitFor(() => expect(getCurrentRouteName()).toBe('CheckoutRootScreen'));

test('a code is refused in the platform’s words, or put on the order', async () => {
  const { answers, getRequests } = await open(false);
  const healthy = answers[CODE]!;
  const submit = async (code: string, answer = healthy) => {
    answers[CODE] = answer;
    await fireEvent.changeText(getField(), code);
    await press('Apply Promo Code');
  };
  await submit('APPLE ');
  await screen.findByText(/automatically applied/);
  expect(getRequests(CODE)).toHaveLength(0);

  for (const status of [409, 500]) {
    const reason = `This code expired in ${status}.`;
    await submit('OLD', refuse(reason, status));
    await screen.findAllByText(reason);
    // The banner goes, and the reason stays under the field.
    await act(() => jest.advanceTimersByTimeAsync(3000));
    expect(screen.getAllByText(reason)).toHaveLength(1);
    await fireEvent.changeText(getField(), 'OLDER');
    expect(screen.queryByText(reason)).toBeNull();
  }
  await submit('OLD', refuse(''));
  await screen.findByText('Please enter a valid promo code');
  for (const answer of ['no answer', refuse('Too many requests', 429)] as const) {
    await submit('TEN', answer);
    await screen.findByText('Error applying promo code');
    expect(screen.queryByText('Please enter a valid promo code')).toBeNull();
  }

  await submit(' TEN ');
  await hasClosed();
  expect(getRequests(CODE).at(-1)!.body).toEqual({ promocode: 'TEN' });
  expect(await screen.findByText('$140.00')).toBeTruthy();
});

async function redeem(points = 'You have 100 points') {
  await press('Apply Vantrel Points');
  await screen.findByText(points);
  await fireEvent.press(screen.getByRole('button', { name: 'Select Reward Amount' }));
  expect(screen.queryByText(/^\$20 Off/)).toBeNull();
  await press('Done');
  await press('Redeem Reward');
}

test('the code of a reward that the order didn’t get is applied without spending points again', async () => {
  const { answers, getRequests } = await open(true);
  const healthy = answers[CODE]!;
  answers[CODE] = refuse('This code is for orders from $500.');
  await redeem();
  await screen.findAllByText('This code is for orders from $500.');
  expect(getField().props.value).toBe('REWARD-1');

  answers[CODE] = healthy;
  await press('Apply Promo Code');
  await hasClosed();
  expect(getRequests(REDEEM)).toHaveLength(1);
  await press('PLACE ORDER');
  await screen.findByText('Thank you for your order!');
  await waitFor(() => expect(getStoreState().user.unusedRewards).toEqual([]));
});

test('another code that is pasted into the field takes the place of the offered reward’s', async () => {
  const { answers } = await open(true);
  answers[CODE] = refuse('This code is for orders from $500.');
  await redeem();
  await screen.findAllByText('This code is for orders from $500.');
  for (const [text, left] of [
    ['REWARD-1 ', 'REWARD-1 '],
    ['REWARD-1TEN', 'TEN'],
    ['REWARD-1TEN1', 'TEN1'], // typed before the phone has shown the last change
    ['TENREWARD-1', 'TEN'],
    ['REWTENARD-1', 'TEN'],
    ['REWARD-TEN', 'REWARD-TEN'],
  ] as const) {
    await fireEvent.changeText(getField(), text);
    expect(getField().props.value).toBe(left);
  }
});

test('points stay on show, and can be spent, when they can’t be read again', async () => {
  const { answers } = await open(true);
  await press('Apply Vantrel Points');
  await screen.findByText('You have 100 points');
  answers[POINTS] = { status: 500 };
  await act(async () => focusManager.onFocus());
  await press('Enter Promo Code');
  await redeem();
  await hasClosed();
});

test('a refused code that was removed gets another chance before a reward is bought anew', async () => {
  const { answers, orders, getRequests } = await open(true);
  const healthy = { ...answers };
  const removeCode = () => fireEvent.changeText(getField(), '');
  answers[CODE] = refuse('This code is for orders from $500.');
  await redeem();
  await screen.findAllByText('This code is for orders from $500.');
  await removeCode();
  // They were spent on it.
  answers[POINTS] = { body: { points_balance: 0 } };
  await act(() => rootNavigationRef.goBack());
  await press('Do you have a Promo Code?');
  expect(getField().props.value).toBe('');
  answers[CODE] = healthy[CODE]!;
  await redeem('You have 0 points');
  await hasClosed();
  expect(orders.at(-1)!.promocode).toBe('REWARD-1');

  answers[POINTS] = healthy[POINTS]!;
  await press('Do you have a Promo Code?');
  expect(getField().props.value).toBe('REWARD-1');
  answers[CODE] = refuse('This code has been used.');
  await press('Apply Promo Code');
  await screen.findAllByText('This code has been used.');
  await removeCode();
  await redeem();
  await screen.findAllByText('This code has been used.');
  expect(getRequests(REDEEM)).toHaveLength(1);
  answers[CODE] = healthy[CODE]!;
  await press('Apply Vantrel Points');
  await press('Redeem Reward');
  await hasClosed();
  expect(orders.at(-1)!.promocode).toBe('REWARD-2');
});
