import { act, render, screen, waitFor } from '@testing-library/react-native';

import { EditableProductListContext } from '@/catalog/contexts';
import type { EditableProductListContextValue } from '@/catalog/contexts';
import { doGetProductDetails } from '@/catalog/products/operations';
import { makeBagLine, makeDetails } from '@/catalog/testing/products';
import { AppProviders, openApp } from '@/testing/openApp';

import { AttributesSection } from './AttributesSection';

const CODES = [{ scales: [{ gender: 1, sizes: [{ position: 42, code: '8.5' }] }] }];

afterEach(() => void jest.useRealTimers());

const showLine = (context: EditableProductListContextValue = 'CartScreen') =>
  render(
    <EditableProductListContext value={context}>
      <AttributesSection product={makeBagLine()} />
    </EditableProductListContext>,
    { wrapper: AppProviders },
  );

test('the bag writes a size once, when its place and scale are known', async () => {
  const waiting: (() => void)[] = [];
  const answerLate = (body: unknown) => () =>
    new Promise<{ body: unknown }>(resolve => waiting.push(() => resolve({ body })));
  const answerNext = async () => {
    expect(screen.queryByText(/^Size/)).toBeNull();
    await waitFor(() => expect(waiting).toHaveLength(1));
    await act(async () => waiting.pop()!());
  };
  const { store } = openApp({
    'GET /commerce/v1/products/17': answerLate(makeDetails()),
    'GET /commerce/v1/products/17/sizeguides': { body: [] },
    'GET /commerce/v1/sizescalemappings': answerLate(CODES),
  });
  await showLine();
  expect(screen.queryByText(/^Size/)).toBeNull();
  await act(() => void store.dispatch(doGetProductDetails({ productId: 17 })));
  await answerNext();
  await answerNext();
  await screen.findByText('Size 8.5 US Mens');
});

test.each([
  ['an order', 'OrderDetailsScreen'],
  ['the checkout', 'ReviewOrderScreen'],
] as const)(
  '%s writes a size as the bag does, also of a product that the phone does not know',
  async (_, context) => {
    openApp({
      'GET /commerce/v1/products/17': { body: makeDetails() },
      'GET /commerce/v1/sizescalemappings': { body: CODES },
    });
    await showLine(context);
    await screen.findByText('Size 8.5 US Mens');
  },
);

test('a size that nothing more is known about for long is written as the line has it', async () => {
  jest.useFakeTimers();
  openApp();
  await showLine();
  expect(screen.queryByText(/^Size/)).toBeNull();
  await act(() => jest.advanceTimersByTime(5000));
  screen.getByText('Size 42 EU');
});
