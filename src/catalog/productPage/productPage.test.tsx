import { focusManager, onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { doFetchBagDetails } from '@/bag/operations';
import { doMarkBagItem, emptyBagData } from '@/bag/slice';
import { pdpScreen, selectSize } from '@/elementIds';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { errorTexts } from '@/localization/texts/errorTexts';
import { rootNavigate, rootNavigationPush, rootNavigationRef } from '@/navigation/rootNavigation';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { getPDPImages } from '../model/images';
import type { Product } from '../model/types';
import { doGetProductDetailsSuccess } from '../products/slice';
import { makeBagLine, makeDetails, makeEntry, makePrice, makeSize, ownOffer } from '../testing/products';
import { ProductDetailsScreen } from './ProductDetailsScreen';
import { rememberTappedProduct } from './tappedProduct';

const DETAILS = 'GET /commerce/v1/products/17';
const BAG = 'GET /commerce/v1/bags/guest-bag';
const ADD = 'POST /commerce/v1/bags/guest-bag/items';
const SUBSCRIBE = 'PUT /marketing/v1/subscriptions';

const sizes = [makeSize('42 EU'), makeSize('43 EU', [ownOffer(0)])];
const product = makeDetails({ sizes });
const bag = (count: number) => ({
  body: { ...emptyBagData, id: 'guest-bag', count, items: count ? [makeBagLine()] : [] },
});

const other: Product = makeEntry({ id: 1 });

async function openPage(answers: Answers = {}, { isStored = false, tapped = other } = {}) {
  const given: Answers = {
    [DETAILS]: { body: product },
    [BAG]: bag(0),
    [ADD]: bag(1),
    'GET /settings/v1/countries/US': { body: { code: 'US', name: 'United States', platformId: 216 } },
    ...answers,
  };
  const shop = openApp(given);
  rememberTappedProduct({ product: tapped });
  if (isStored) shop.store.dispatch(doGetProductDetailsSuccess({ productId: 17, res: product }));
  await renderScreens(
    {
      ProductDetailsScreen: () => (
        <>
          <ProductDetailsScreen />
          <MKAlertModal />
        </>
      ),
      CartScreen: () => null,
    },
    { productId: 17, productName: 'Scree Trail Mid' },
  );
  const find = (request: string) =>
    shop.getRequests().filter(({ method, path }) => `${method} ${path}` === request);
  return { ...shop, answers: given, find };
}

/** What is hidden at first comes when the page has slid in. */
const arrive = () => act(() => jest.advanceTimersByTimeAsync(1000));

/**
 * On the uppermost page. The open sheet of sizes keeps the rest of it from screen readers, but not from fingers.
 */
async function tap(testID: string) {
  const elements = await screen.findAllByTestId(testID, { includeHiddenElements: true });
  await act(() => jest.advanceTimersByTimeAsync(600));
  await fireEvent.press(elements.at(-1)!);
}
const addToCart = () => tap(pdpScreen.ADD_TO_CART_BTN);

async function chooseSize(index: number) {
  await arrive();
  await tap(selectSize.BTN);
  await tap(selectSize.LIST_ITEM(index));
}
const getChosenSize = () =>
  within(screen.getByTestId(selectSize.BTN, { includeHiddenElements: true })).queryByText('42 EU', {
    includeHiddenElements: true,
  });

test.each([
  ['tile', makeEntry({ price: 120, priceWithoutDiscount: 150, promotionPercentage: 20 })],
  ['line of the bag', makeBagLine({ price: makePrice(150, 20) })],
])('shows what the tapped %s knew until the platform has told more', async (_, tapped) => {
  let answer = (_: { body: unknown }) => undefined as void;
  await openPage({ [DETAILS]: () => new Promise(resolve => (answer = resolve)) }, { tapped });

  expect(screen.getByText('Scree Trail Mid')).toBeOnTheScreen();
  expect(screen.getByText('\u201CGallery White\u201D')).toBeOnTheScreen();
  expect(screen.getByText('$120')).toBeOnTheScreen();
  expect(screen.getByTestId(pdpScreen.ADD_TO_CART_BTN)).toBeDisabled();

  await waitFor(() => expect(answer).toHaveLength(1));
  await arrive();
  await act(async () => answer({ body: product }));
  expect(await screen.findByText(product.result.description)).toBeOnTheScreen();
  const [enlarged] = getPDPImages('zoom', product);
  const pictures = screen.container.queryAll(({ type }) => type === 'Image');
  expect(pictures.map(({ props }) => props.source?.uri)).toContain(enlarged);
});

test('puts the chosen size into the bag, says so and leads there', async () => {
  const { find } = await openPage();
  await chooseSize(0);
  await addToCart();

  expect(await screen.findByText('VIEW CART (1)')).toBeOnTheScreen();
  expect(find(ADD).map(({ body }) => body)).toEqual([
    { productId: 17, merchantId: 11218, quantity: 1, size: 42, scale: 204 },
  ]);
  await press('VIEW CART (1)');
  expect(await findOpenScreen()).toEqual(['CartScreen', undefined]);
});

test('what was added is no longer told once another device has bought it', async () => {
  const { store, answers } = await openPage();
  await chooseSize(0);
  await addToCart();
  await screen.findByText('VIEW CART (1)');
  answers[BAG] = bag(0);
  await act(async () => void store.dispatch(doFetchBagDetails()));
  await waitFor(() => expect(screen.queryByText('VIEW CART (0)')).toBeNull());
  expect(screen.queryByText('ADDED TO YOUR CART')).toBeNull();
});

test('what is in the bag is not added to while it is being changed', async () => {
  const line = makeBagLine({ size: makeSize('44 EU') });
  const { store } = await openPage({ [BAG]: { body: { ...bag(1).body, items: [line] } } });
  const change = (loadingState: 'editing' | 'idle') =>
    act(async () => void store.dispatch(doMarkBagItem({ itemId: line.id, loadingState })));
  await chooseSize(0);
  await change('editing');
  await addToCart();
  expect(screen.queryByText('VIEW CART (1)')).toBeNull();
  await change('idle');
  await addToCart();
  await screen.findByText('VIEW CART (1)');
});

test('of a full bag, what was just added is shown first', async () => {
  const items = [
    makeBagLine({ id: 'line-1', productId: 18, productName: 'Old Tee' }),
    makeBagLine({ id: 'line-2', productName: 'Added Mid' }),
    makeBagLine({ id: 'line-3', productId: 19, productName: 'New Boot' }),
  ];
  await openPage({ [ADD]: { body: { ...bag(3).body, items } } });
  await chooseSize(0);
  await addToCart();

  await screen.findByText('VIEW CART (3)');
  const names = screen.getAllByText(/^(Old Tee|Added Mid|New Boot)$/).map(({ children }) => children[0]);
  expect(names).toEqual(['Added Mid', 'New Boot', 'Old Tee']);
});

test('a tap on a page that still slides in is not lost', async () => {
  await openPage({}, { isStored: true });
  await act(async () => undefined);
  await fireEvent.press(screen.getByTestId(pdpScreen.ADD_TO_CART_BTN));
  await arrive();
  expect(screen.getByTestId(selectSize.BTN)).toBeExpanded();
});

test('a size chosen while the bag is on its way stays chosen, one that went into the bag does not', async () => {
  let answer = (_: { body: unknown }) => undefined as void;
  await openPage({ [BAG]: () => new Promise(resolve => (answer = resolve)) }, { isStored: true });
  await arrive();
  await addToCart();
  await tap(selectSize.LIST_ITEM(0));
  await act(async () => answer(bag(0)));
  await arrive();
  expect(getChosenSize()).not.toBeNull();

  await addToCart();
  await screen.findByText('VIEW CART (1)');
  expect(getChosenSize()).toBeNull();
});

test.each([
  { delay: 4000, name: '9 US' },
  { delay: 8000, name: '42 EU' },
])('an open size keeps the name with which it takes presses: $name', async ({ delay, name }) => {
  const body = [{ scales: [{ sizes: [{ position: 42, code: '9' }] }] }];
  await openPage({
    'GET /commerce/v1/sizescalemappings': () => new Promise(resolve => setTimeout(resolve, delay, { body })),
  });
  await chooseSize(0);
  const size = () => within(screen.getByTestId(selectSize.LIST_ITEM(0)));
  expect(screen.getByTestId(selectSize.LIST_ITEM(0))).not.toBeSelected();
  expect(size().queryByText(/EU|US/)).toBeNull();

  await act(() => jest.advanceTimersByTimeAsync(5000));
  await tap(selectSize.LIST_ITEM(0));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(size().getByText(name)).toBeOnTheScreen();
});

test('a look at another screen takes no choice from open sizes', async () => {
  const { find } = await openPage();
  await chooseSize(0);
  await act(async () => rootNavigate('CartScreen'));
  await arrive();
  const before = find(BAG).length;
  await act(async () => rootNavigationRef.goBack());
  await arrive();
  expect(find(BAG)).toHaveLength(before + 1);
  expect(getChosenSize()).not.toBeNull();
});

test('what was added on one product page is not told again on those below', async () => {
  await openPage();
  await arrive();
  await act(async () => rootNavigationPush('ProductDetailsScreen', { productId: 17 }));
  await chooseSize(0);
  await addToCart();
  expect(await screen.findByText('VIEW CART (1)')).toBeOnTheScreen();

  await act(async () => rootNavigationRef.goBack());
  await arrive();
  expect(screen.getByText('ADD TO CART')).toBeOnTheScreen();
  expect(screen.queryByText('VIEW CART (1)')).toBeNull();
});

test('tells of its own additions, and of nothing else that happens to the bag', async () => {
  const { store, answers } = await openPage({ [ADD]: { status: 500 } });
  await chooseSize(0);
  answers[BAG] = bag(1);
  await act(async () => void store.dispatch(doFetchBagDetails()));
  await arrive();
  expect(store.getState().bag.data?.count).toBe(1);
  expect(screen.queryByText('VIEW CART (1)')).toBeNull();

  answers[BAG] = { status: 500 };
  await act(async () => void store.dispatch(doFetchBagDetails()));
  await arrive();
  expect(store.getState().bag.error).toBeTruthy();
  expect(screen.queryByText(errorTexts.addToCartErr)).toBeNull();

  await chooseSize(0);
  await addToCart();
  expect(await screen.findByText(errorTexts.addToCartErr)).toBeOnTheScreen();
  expect(getChosenSize()).not.toBeNull();
});

test('a name that the editors’ tool sends as a number is shown as any other', async () => {
  const name = { contentTypeCode: 'shortDescription', components: [{ type: 'number', value: 550 }] };
  await openPage({ 'GET /content/v1/search/contents': { body: { entries: [name] } } });
  expect(await screen.findByText('550')).toBeOnTheScreen();
});

test('the product is read again when the app has returned', async () => {
  const { find } = await openPage();
  await arrive();
  const before = find(DETAILS).length;
  await act(async () => focusManager.onFocus());
  expect(find(DETAILS)).toHaveLength(before + 1);
});

test('the chosen size stays the same when the platform numbers the sizes anew', async () => {
  const { answers } = await openPage();
  await chooseSize(0);
  const [first, second] = sizes;
  const renumbered = [
    { ...first!, sizeId: second!.sizeId },
    { ...second!, sizeId: '44' },
  ];
  answers[DETAILS] = { body: makeDetails({ sizes: renumbered }) };
  await act(async () => focusManager.onFocus());
  await arrive();
  expect(getChosenSize()).not.toBeNull();
});

test.each([false, true])(
  'a product that is not sold (any more: %s) leads to others like it',
  async isStored => {
    await openPage({ [DETAILS]: { status: 404 } }, { isStored, tapped: isStored ? product : other });
    await arrive();
    await press('FIND SIMILAR PRODUCTS');
    expect(await findOpenScreen()).toEqual(['SearchResultsScreen', { searchKeyword: 'Scree Trail Mid' }]);
  },
);

test('a product that the platform can not tell of now can be asked for again', async () => {
  const { answers } = await openPage({ [DETAILS]: { body: '<html>' } });
  await arrive();
  answers[DETAILS] = { body: product };
  await press('Refresh');
  expect(await screen.findByText(product.result.description)).toBeOnTheScreen();
});

test('a page that was opened without a network fills when that is back', async () => {
  onlineManager.setOnline(false);
  const { answers } = await openPage({ [DETAILS]: { status: 500 } });
  await arrive();
  expect(await screen.findByText('Refresh')).toBeOnTheScreen();

  answers[DETAILS] = { body: product };
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText(product.result.description)).toBeOnTheScreen();
});

test('a stored product stays when it can not be fetched, and can be tried again', async () => {
  const { answers, find } = await openPage({ [DETAILS]: { status: 500 } }, { isStored: true });
  await arrive();
  expect(await screen.findByText(/Please tap the 'Retry' button/)).toBeOnTheScreen();
  expect(screen.getByText(product.result.description)).toBeOnTheScreen();

  answers[DETAILS] = { body: product };
  const before = find(DETAILS).length;
  await press('RETRY');
  expect(await screen.findByText('Size')).toBeOnTheScreen();
  expect(find(DETAILS)).toHaveLength(before + 1);
});

test.each([
  [
    'is told',
    { body: {} },
    "We'll send an email to robin@mirelka.example when size 43 EU Mens is back in stock!",
  ],
  ['learns of a refusal', { body: { status: 'Error' } }, /unable to schedule this notification/],
])('who asks for news of a sold-out size %s', async (_, answer, message) => {
  const { find } = await openPage({ [SUBSCRIBE]: answer });
  await chooseSize(1);
  await tap(pdpScreen.GET_NOTIFIED);
  for (const address of ['robin', 'robin@mirelka.example ']) {
    await fireEvent.changeText(await screen.findByLabelText('Email'), address);
    await press('NOTIFY ME');
    await arrive();
  }

  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(screen.getByTestId(pdpScreen.GET_NOTIFIED)).toBeEnabled();
  expect(find(SUBSCRIBE)[0]!.body).toEqual({
    customerId: 7,
    topics: [
      {
        type: 'BackInStock',
        specification: { productId: 17, countryId: 216, size: '43', scale: '204' },
        channels: [
          {
            platform: 'email',
            address: 'robin@mirelka.example',
            source: 'BackInStockProductPage',
            active: true,
          },
        ],
      },
    ],
  });
});
