import { screen } from '@testing-library/react-native';

import { press, renderScreens } from '@/testing/renderScreens';

import { openShop } from '../testing/openShop';
import { CartScreen } from './CartScreen';

jest.mock('@/platform/webView', () => ({ WebView: () => null }));
jest.mock('./useCountryForCheckout', () => ({ useCountryForCheckout: () => ({ isReady: true }) }));

test('a bag that Apple Pay can not buy says what has sold out meanwhile', async () => {
  const shop = openShop();
  shop.addElsewhere('guest-bag', { productId: 17, merchantId: 11218, size: 42, scale: 204, quantity: 1 });
  await renderScreens({ CartScreen });
  await screen.findByText('Shopping Cart (1)');
  shop.sellOut(42);
  await press('Check out with');
  await screen.findByText(/ran out of stock of some items/);
  await screen.findByText('Out of Stock');
});
