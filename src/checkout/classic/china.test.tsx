/*
 * Runs the checkout with the catalog region set to China, through two Alipay cases: a payment page
 * closed unpaid and then paid on a second order, and a charge that is refused. The web view is
 * replaced by a stub that keeps its latest props in a shared variable, through which the tests
 * play the provider's redirect.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { checkoutUrls } from '@/checkout/services/redirectPage';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import type { WebViewProps } from '@/platform/webView/types';
import { getStoreState } from '@/store/getStore';
import { press } from '@/testing/renderScreens';

import { goToReview, openSteps } from './testing/openSteps';

jest.mock('@/localization/locale', () => ({
  ...jest.requireActual('@/localization/locale'),
  getCatalogRegion: () => 'CN',
  getPostalLocale: () => 'any',
}));

/**
 * Jest hoists mock factories above the imports and lets them refer to outer variables only if
 * their names start with "mock", so the prefix has to stay.
 */
let mockPage: WebViewProps | undefined;
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const PAY = 'to Buy';

/**
 * Reports a navigation to the cancel address. The first test uses it for the unpaid and the paid
 * attempt alike, so the outcome there follows from the order's state, not from the address.
 */
const closePage = () =>
  act(() =>
    mockPage!.onNavigationStateChange!({
      url: checkoutUrls.cancelUrl,
      loading: true,
      canGoBack: false,
      canGoForward: false,
    }),
  );

test('an order in China is paid by Alipay, at the second attempt with a new order', async () => {
  const charge = () => ({ status: 'Processing', redirectUrl: 'https://pay.example/1' });
  const { orders, payAtProvider, countCharges, getRequests } = await openSteps({ charge });
  await goToReview('Alipay');
  await press(PAY);
  await waitFor(() => expect(mockPage?.source.uri).toBe('https://pay.example/1'));
  const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
  expect(instrument!.body).toMatchObject({ payer: { email: 'robin@shop.example' } });
  await closePage();
  await press(PAY);
  await waitFor(() => expect(countCharges()).toBe(2));
  // Paying the second order, index 1, before the page closes is what makes this closing end in the
  // confirmation.
  payAtProvider(orders[1]!);
  await closePage();
  await screen.findByText('Thank you for your order!');
  expect(orders).toHaveLength(2);
  expect(screen.getByText('Order Number: MK101')).toBeTruthy();
});

test('an Alipay payment that is refused leads back to the choice of payments', async () => {
  const { orders } = await openSteps({ charge: () => ({ status: 'Error' }) });
  await goToReview('Alipay');
  await press(PAY);
  await waitFor(() => expect(getStoreState().alert.subtitle).toContain('via Alipay'));
  await act(() => getStoreState().alert.button2Props!.onPress!({ inputValue: '', isValid: true }));
  await waitFor(() => expect(getCurrentRouteName()).toBe('ShippingOptionsScreen'));
  expect(orders).toHaveLength(2);
});
