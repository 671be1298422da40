import { act, renderHook } from '@testing-library/react-native';

import { makeApplePayRequestFromCartOrPDP } from '@/checkout/chunk';
import { errorTexts } from '@/localization/texts/errorTexts';
import { logBranchEvent } from '@/platform/deepLinks';
import { AppProviders, openApp } from '@/testing/openApp';

import { makeDetails, makeSize, ownOffer, partnerOffer } from '../testing/products';
import { useApplePayPurchase } from './useApplePayPurchase';

jest.mock('@/navigation/useDisableNav');
jest.mock('@/checkout/chunk', () => ({ makeApplePayRequestFromCartOrPDP: jest.fn() }));
const pay = jest.mocked(makeApplePayRequestFromCartOrPDP);

const size = makeSize('42 EU', [ownOffer(1, 150), partnerOffer(1, 120)]);
const setBanner = jest.fn();

beforeEach(() => jest.clearAllMocks());

async function buy(product = makeDetails({ sizes: [size] })) {
  const { getRequests } = openApp();
  const { result } = await renderHook(() => useApplePayPurchase(product, setBanner), {
    wrapper: AppProviders,
  });
  await act(() => result.current.buy(size));
  expect(result.current.isProcessing).toBe(false);
  return getRequests().filter(({ path }) => path.endsWith('/products/17'));
}

test('sells one unit of the cheaper offer', async () => {
  pay.mockResolvedValue({ kind: 'closed' });
  await buy();
  expect(pay).toHaveBeenCalledWith(
    expect.objectContaining({
      bagIdOrItemList: [{ productId: 17, merchantId: 12949, variantId: '12949-42', quantity: 1 }],
      userId: 7,
      isLoggedIn: false,
      checkoutContext: 'PDP',
    }),
  );
  expect(
    jest.mocked(logBranchEvent).mock.calls.map(([{ eventName, params }]) => [eventName, params?.revenue]),
  ).toEqual([
    ['InitiatePurchase', 120],
    ['AddPaymentInfo', 120],
  ]);
  expect(setBanner).not.toHaveBeenCalled();
});

test.each([
  ['a post-office box', 'postOfficeBox', errorTexts.poBoxError],
  ['a device that can not pay', 'noApplePay', errorTexts.cannotProcessApplePay],
] as const)(
  '%s is told, and the product, which may have sold out, is read again',
  async (_, reason, text) => {
    pay.mockResolvedValue({ kind: 'failed', reason, error: undefined });
    expect(await buy()).toHaveLength(1);
    expect(setBanner.mock.calls).toEqual([[{ visible: true, text }]]);
  },
);

test('an offer that the platform does not sell as such sends nothing', async () => {
  await buy(makeDetails({ sizes: [size], variants: [] }));
  expect(pay).not.toHaveBeenCalled();
  expect(logBranchEvent).not.toHaveBeenCalled();
  expect(setBanner).toHaveBeenCalledWith({ visible: true, text: errorTexts.cannotProcessApplePay });
});
