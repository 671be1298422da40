import { act, renderHook } from '@testing-library/react-native';

import { platformAnalytics } from '@/analytics/platformAnalytics';
import { makeDetails, makeSize, ownOffer, partnerOffer } from '@/catalog/testing/products';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { useCMSSiteKeys } from '@/ovcConfig/siteKeys';
import { AppProviders } from '@/testing/openApp';

import { doFetchBagDetails } from '../operations';
import { openShop } from '../testing/openShop';
import { useAddToCartPress } from './useAddToCartPress';
import { useIsCartItemLimitActiveAndCartExceedsLimit } from './useIsCartItemLimitActiveAndCartExceedsLimit';

jest.mock('@/navigation/rootNavigation');
jest.mock('@/ovcConfig/siteKeys');

afterEach(() => jest.restoreAllMocks());

const OWN = ownOffer(5);
const LINE = { productId: 17, merchantId: OWN.merchantId, scale: 204, quantity: 1 };
const PARTNER = partnerOffer(5);
type Shop = ReturnType<typeof openShop>;
const PRODUCT = makeDetails({ sizes: [makeSize('42 EU'), makeSize('43 EU'), makeSize('44 EU')] });

/** Renders a hook in an app whose bag holds these lines, by "size × quantity". */
async function openWith<Result>(lines: Record<number, number>, useReader: () => Result) {
  const shop = openShop();
  for (const [size, quantity] of Object.entries(lines)) {
    shop.addElsewhere('guest-bag', { ...LINE, size: Number(size), quantity });
  }
  await shop.run(doFetchBagDetails());
  const { result } = await renderHook(useReader, { wrapper: AppProviders });
  return { ...shop, result };
}

describe('a change from size 42 to 43', () => {
  const changeSize = async (
    lines: Record<number, number>,
    variant = OWN,
    {
      faults = [] as ('refused' | 'never arrives')[],
      taps = [1],
      begin = (_: Shop) => undefined as void,
    } = {},
  ) => {
    const shop = await openWith(lines, useAddToCartPress);
    shop.trouble('POST', ...faults);
    shop.trouble('PATCH', ...faults);
    begin(shop);
    const bagItemBeingEdited = shop.getState().bag.data!.items[0]!;
    const tap = (size: number) =>
      shop.result.current({
        status: 'editing size',
        product: PRODUCT,
        selectedSize: PRODUCT.sizes[size]!,
        variant,
        bagItemBeingEdited,
      });
    await act(() => Promise.all(taps.map(tap)));
    // One wait, which no request between interrupts: an order would have both sizes.
    expect(shop.waits).toEqual([true, false]);
    return shop;
  };

  test.each([
    ['a single unit', { 42: 1 }, OWN, ['17 43 × 1']],
    ['a single unit, to another merchant', { 42: 1 }, PARTNER, ['17 43 × 1']],
    ['one unit of several', { 42: 3 }, OWN, ['17 42 × 2', '17 43 × 1']],
    ['a single unit, to a size that is there', { 42: 1, 43: 1 }, OWN, ['17 43 × 2']],
    ['one unit of several, to a size that is there', { 42: 2, 43: 1 }, OWN, ['17 42 × 1', '17 43 × 2']],
  ])('moves %s', async (_name, before, offer, after) => {
    const { getLines, getShownLines } = await changeSize(before, offer);
    expect(getLines()).toEqual(after);
    expect(getShownLines()).toEqual(after);
  });

  test.each([
    ['a single unit', { 42: 1 }, OWN],
    ['a single unit, to another merchant', { 42: 1 }, PARTNER],
    ['one unit of several', { 42: 2 }, OWN],
    ['a single unit, to a size that is there', { 42: 1, 43: 1 }, OWN],
  ])('that is refused is told, and keeps %s', async (_name, before, offer) => {
    const shop = await changeSize(before, offer, { faults: ['refused', 'refused', 'refused'] });
    expect(shop.getLines()).toEqual(
      Object.entries(before).map(([size, quantity]) => `17 ${size} × ${quantity}`),
    );
    expect(shop.getState().bag.error).toBeTruthy();
  });

  test('takes the new unit out again when the old one has to stay', async () => {
    const begin = (shop: Shop) => shop.trouble('PATCH', 'refused');
    const { getLines, getState } = await changeSize({ 42: 2 }, OWN, { begin });
    expect(getLines()).toEqual(['17 42 × 2']);
    expect(getState().bag.error).toBeTruthy();
  });

  test.each<[string, (shop: Shop) => void, string[]]>([
    [
      'leaves alone what another phone has added',
      ({ addElsewhere }) => addElsewhere('guest-bag', { ...LINE, size: 42 }),
      ['17 42 × 1', '17 43 × 1'],
    ],
    [
      'does not bring back what another phone has removed',
      ({ emptyElsewhere }) => emptyElsewhere('guest-bag'),
      [],
    ],
  ])('%s', async (_name, begin, after) => {
    const { getLines } = await changeSize({ 42: 1 }, OWN, { begin });
    expect(getLines()).toEqual(after);
  });

  test('moves one unit of several over a bad line', async () => {
    const { getLines } = await changeSize({ 42: 3 }, OWN, { faults: ['never arrives'] });
    expect(getLines()).toEqual(['17 42 × 2', '17 43 × 1']);
  });

  test.each([
    ['a size that is there', { 42: 3, 43: 1 }, [1, 1], ['17 42 × 2', '17 43 × 2']],
    ['a new size', { 42: 3 }, [1, 1], ['17 42 × 2', '17 43 × 1']],
    ['the first of two sizes', { 42: 3 }, [1, 2], ['17 42 × 2', '17 43 × 1']],
  ])('moves one unit to %s, however often one is tapped', async (_name, before, taps, after) => {
    const { getLines } = await changeSize(before, OWN, { taps });
    expect(getLines()).toEqual(after);
  });
});

test.each([
  ['ProductDetailsScreen', [598]],
  ['CartScreen', []],
])('an addition on the %s is tracked by the ids %j', async (route, ids) => {
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  const track = jest.spyOn(platformAnalytics, 'track').mockImplementation();
  const shop = await openWith({}, useAddToCartPress);
  await act(() =>
    shop.result.current({
      status: 'posting',
      product: PRODUCT,
      selectedSize: PRODUCT.sizes[0]!,
      variant: OWN,
    }),
  );
  expect(track.mock.calls.map(([, properties]) => properties?.tid)).toEqual(ids);
  expect(shop.getRequests('POST').map(({ body }) => body)).toEqual([
    { productId: 17, merchantId: OWN.merchantId, quantity: 1, size: 42, scale: 204 },
  ]);
});

test.each([
  ['5', 4, false, false],
  ['5', 5, true, false],
  ['5', 6, true, true],
  ['0', 6, false, false],
  ['5 ', 6, true, true],
  ['any', 6, false, false],
  ['-1', 6, false, false],
  ['1,000', 6, false, false],
])(
  'with a limit of %s, %i units stop an addition: %s, and a checkout: %s',
  async (cartItemLimit, count, ...stops) => {
    const useStops = () => ({
      addition: useIsCartItemLimitActiveAndCartExceedsLimit({ isAddToCartButton: true }),
      checkout: useIsCartItemLimitActiveAndCartExceedsLimit({ isAddToCartButton: false }),
    });
    jest.mocked(useCMSSiteKeys).mockReturnValue({ cartItemLimit, blockedScalesByCategories: [] });
    const { result } = await openWith({ 42: count }, useStops);
    const { addition, checkout } = result.current;
    expect([addition, checkout].map(stop => stop.isCartItemLimitActiveAndCartExceedsLimit)).toEqual(stops);
    expect(addition.cartExceedsLimitText).toBe(
      stops[0] ? "To ensure a smooth experience, you're limited to 5 items per order." : '',
    );
  },
);
