import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getInitialInputState } from '@/checkout/services/addressForm';
import { doSetCheckoutFormCache } from '@/checkout/services/formCache';
import { openCheckout } from '@/checkout/testing/openCheckout';
import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import { doFetchRegisteredUserDetailsSuccess, doPostGuestUserSuccess } from '@/session/actions';
import { getStoreState } from '@/store/getStore';
import { GUEST, MEMBER } from '@/testing/openApp';
import { press, renderScreens } from '@/testing/renderScreens';
import type { Answer, Request } from '@/testing/stubPlatform';

import { ORDER_TAGS_PATH } from '../../../../config/localPlatform';
import { CheckoutStackNavigator } from '../CheckoutStackNavigator';
import { ovcCNCities, ovcCNStates } from './china/places';

jest.mock('@/platform/webView', () => ({ WebView: () => null }));
let mockRegion = 'US';
jest.mock('@/localization/locale', () => ({
  ...jest.requireActual('@/localization/locale'),
  getCatalogRegion: () => mockRegion,
  getPostalLocale: () => (mockRegion === 'CN' ? 'any' : mockRegion),
}));
beforeEach(() => {
  mockRegion = 'US';
});

const BOOK = '/legacy/v1/addressbook';
const NEW_YORK = { id: 33, countryId: 216, code: 'NY', name: 'New York' };
const SAVED = {
  id: 'home',
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  addressLine2: '',
  zipCode: '10001',
  phone: '2125550100',
  city: { id: 3, name: 'New York', stateId: 33, countryId: 216 },
  state: NEW_YORK,
  country: { id: 216, name: 'United States', alpha2Code: 'US', continentId: 5 },
};
const ABROAD = {
  ...SAVED,
  id: 'abroad',
  zipCode: 'N1 9GU',
  city: { id: 4, name: 'London', stateId: 0, countryId: 215 },
  state: undefined,
  country: { id: 215, name: 'United Kingdom', alpha2Code: 'GB', continentId: 3 },
};

const makeTyped = (addressLine1: string, zipCode: string) => ({
  ...getInitialInputState(),
  ...{ firstName: 'Robin', lastName: 'Lee', addressLine1, zipCode, city: 'New York' },
  ...{ state: NEW_YORK, phone: '2125550100', email: 'robin@shop.example' },
});

type Options = {
  isMember?: boolean;
  /** A call that the platform refuses until it is mended. */
  failure?: string;
  /** The streets that were typed before. */
  typed?: [shipping: string, billing: string];
  zipCode?: string;
  firstName?: string;
};

async function open({
  isMember = true,
  failure,
  typed,
  zipCode = '10001',
  firstName = 'Robin',
}: Options = {}) {
  const app = openCheckout({
    isMember,
    answers: {
      'GET /settings/v1/countries/*/states': { body: [NEW_YORK] },
      [`GET ${BOOK}`]: { body: [SAVED, ABROAD] },
      [`POST ${BOOK}`]: { status: 201, body: {} },
    },
  });
  const healthy = { ...app.answers };
  if (failure) app.answers[failure] = { status: 400 };
  if (typed) {
    const [Shipping, Billing] = typed.map(street => ({ ...makeTyped(street, zipCode), firstName }));
    app.store.dispatch(doSetCheckoutFormCache({ Shipping, Billing }));
  }
  await renderScreens({ CartScreen: () => null, CheckoutStackNavigator });
  await act(() => rootNavigationRef.navigate('CheckoutStackNavigator' as never));
  return { ...app, mend: () => Object.assign(app.answers, healthy) };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const CONTINUE = 'CONTINUE TO SHIPPING OPTIONS';

/** Types a street that the look-up doesn't know. */
async function enterStreet(street: string) {
  await fireEvent.press(screen.getByRole('button', { name: /^Street Address/ }));
  await fireEvent.changeText(screen.getByTestId('autofill-modal-input'), street);
  await act(() => jest.advanceTimersByTime(350));
  await press(street);
  await press('OKAY');
}
async function fillIn(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) await type(label, text);
}
const seeStep = (name: string) => waitFor(() => expect(getCurrentRouteName()).toBe(name));
const seeAlert = () => waitFor(() => expect(getStoreState().alert.visible).toBe(true));
const answerAlert = () => act(() => getStoreState().alert.buttonProps!.onPress!(''));

test('a guest’s address goes onto the order, which could only be made at the second try', async () => {
  const failure = 'POST /checkout/v1/orders';
  const { mend, orders, getRequests } = await open({ isMember: false, failure });
  await seeAlert();
  mend();
  await answerAlert();
  await press(CONTINUE);
  await screen.findByText('Please enter a valid phone number.');

  await fillIn({
    'First Name*': 'Ann',
    'Last Name*': 'Lee',
    'Phone*': '2125550199',
    'Email*': 'ann@lee.example',
  });
  await enterStreet('5 Own Road');
  await fillIn({ 'Zip/Postal*': '10001', 'City*': 'New York' });
  await fireEvent.press(screen.getByRole('button', { name: /^State/ }));
  await press('Done');
  await press(CONTINUE);
  await seeStep('ShippingOptionsScreen');

  const address = { addressLine1: '5 Own Road', city: { name: 'New York' }, state: { id: 33, code: 'NY' } };
  expect(orders[0]!.body).toMatchObject({
    email: 'ann@lee.example',
    shippingAddress: address,
    billingAddress: address,
  });
  expect(getRequests(`POST ${ORDER_TAGS_PATH}`)).toHaveLength(1);
  expect(getStoreState().formCache.byGuests.US!.Shipping).toMatchObject({
    city: 'New York',
    state: NEW_YORK,
  });
});

test('postal code and town stay when the street follows them, and go when another one takes its place', async () => {
  await open({ isMember: false });
  const readTown = () => ['Zip/Postal*', 'City*'].map(label => screen.getByLabelText(label).props.value);
  // A browser fills in all fields but the street, which is a button.
  await fillIn({ 'Zip/Postal*': '10001', 'City*': 'New York' });
  await enterStreet('5 Own Road');
  expect(readTown()).toEqual(['10001', 'New York']);
  await enterStreet('6 Other Road');
  expect(readTown()).toEqual(['', '']);
});

test('a member keeps both addresses for the next time, each once, though the second fails at first', async () => {
  const { answers, mend, orders, getRequests } = await open({ typed: ['5 Own Road', '6 Bill Road'] });
  answers[`POST ${BOOK}`] = ({ body }) =>
    (body as { addressLine1: string }).addressLine1 === '6 Bill Road' ? { status: 400 } : { body: {} };
  await press('Use shipping address for billing');
  await press(CONTINUE);
  await press('Save');
  await screen.findByText(/^Oops/);
  mend();
  await press('Save');
  await seeStep('ShippingOptionsScreen');

  const streets = getRequests(`POST ${BOOK}`).map(({ body }) => (body as typeof SAVED).addressLine1);
  expect(streets).toEqual(['5 Own Road', '6 Bill Road', '6 Bill Road']);
  expect(orders[0]!.body).toMatchObject({
    shippingAddress: { addressLine1: '5 Own Road' },
    billingAddress: { addressLine1: '6 Bill Road' },
  });
});

test('an address that is saved while its window is closed goes nowhere', async () => {
  const { answers, orders } = await open({ typed: ['5 Own Road', ''] });
  let save = () => {};
  answers[`POST ${BOOK}`] = () =>
    new Promise(resolve => {
      save = () => resolve({ body: {} });
    });
  await press(CONTINUE);
  await press('Save');
  await fireEvent.press(screen.getByLabelText('close'));
  await type('Zip/Postal*', '10118 ');
  await act(async () => save());
  expect(getCurrentRouteName()).toBe('DomesticCheckoutFormScreen');
  await press(CONTINUE);
  await press('No Thanks');
  await seeStep('ShippingOptionsScreen');
  expect(orders[0]!.body).toMatchObject({ shippingAddress: { zipCode: '10118' } });
});

test('an American address gets the bill of a British order', async () => {
  mockRegion = 'GB';
  const { orders } = await open({ typed: ['1 High Street', ''], zipCode: 'N1 9GU' });
  await press('Saved Addresses');
  await press(/New York/);
  expect(screen.getByText('ENTER A BILLING ADDRESS')).toBeTruthy();
  await press(CONTINUE);
  await press('No Thanks');
  await seeStep('ShippingOptionsScreen');
  expect(orders[0]!.body).toMatchObject({
    shippingAddress: { country: { id: 215 } },
    billingAddress: { zipCode: '10001', country: { id: 216 } },
  });
});

test('a saved address abroad gets the bill, whatever its postal code looks like', async () => {
  const { orders } = await open({ typed: ['1 Main St', ''] });
  await press('Saved Addresses');
  await press(/London/);
  expect(screen.getByText('ENTER A BILLING ADDRESS')).toBeTruthy();
  await press(CONTINUE);
  await seeStep('ShippingOptionsScreen');
  expect(orders[0]!.body).toMatchObject({
    shippingAddress: { addressLine1: '1 Main St', country: { id: 216 } },
    billingAddress: { zipCode: 'N1 9GU', city: { name: 'London' }, country: { id: 215 } },
  });
});

test('no earlier address gets the bill in place of one abroad when the checkout is opened again', async () => {
  await open({ typed: ['1 Main St', '6 Bill Road'] });
  await press('Saved Addresses');
  await press(/London/);
  await act(() => rootNavigationRef.goBack());
  await act(() => rootNavigationRef.navigate('CheckoutStackNavigator' as never));
  await press(CONTINUE);
  await screen.findByText('ENTER A BILLING ADDRESS');
  expect(screen.getByText('Please enter a street address.')).toBeTruthy();
});

test('a parcel for somebody else keeps its name, and nothing can be typed while it is being sent', async () => {
  const { answers, orders } = await open({ typed: ['5 Own Road', ''], firstName: 'Kim' });
  const patch = answers['PATCH /checkout/v1/orders/*'] as (request: Request) => Answer;
  let answer = () => {};
  answers['PATCH /checkout/v1/orders/*'] = request =>
    new Promise(resolve => (answer = () => resolve(patch(request))));
  await press(CONTINUE);
  await press('No Thanks');
  await waitFor(() => expect(screen.queryByLabelText('Apt/Suite')).toBeNull());
  await act(async () => answer());
  await seeStep('ShippingOptionsScreen');
  expect(orders[0]!.body).toMatchObject({ shippingAddress: { firstName: 'Kim', lastName: 'Lee' } });
});

test('a bill can go to a post-office box, a parcel can’t', async () => {
  const { orders } = await open({ isMember: false, typed: ['5 Own Road', 'PO Box 6'] });
  await press('Use shipping address for billing');
  await type('Apt/Suite', 'PO Box 5');
  await press(CONTINUE);
  await screen.findByText(/^Unfortunately, we cannot ship to PO Box/);
  await type('Apt/Suite', '5');
  await press(CONTINUE);
  await seeStep('ShippingOptionsScreen');
  expect(orders[0]!.body).toMatchObject({ billingAddress: { addressLine1: 'PO Box 6' } });
});

test('what is missing in the other form is shown there', async () => {
  await open({ typed: ['5 Own Road', ''] });
  await press('Use shipping address for billing');
  await press(CONTINUE);
  await screen.findByText('ENTER A BILLING ADDRESS');
  expect(screen.getByText('Please enter a street address.')).toBeTruthy();
});

test('what was typed stays when the checkout begins again for a new guest', async () => {
  const { store } = await open({ isMember: false });
  await type('First Name*', 'Kim');
  await act(() => store.dispatch(doPostGuestUserSuccess({ res: { ...GUEST, id: 8, bagId: 'next-bag' } })));
  expect(screen.getByLabelText('First Name*').props.value).toBe('Kim');
  expect(store.getState().alert.visible).toBe(false);
});

test('whoever signs in in another tab gets the account’s order, and is told to check it', async () => {
  const { store } = await open({ isMember: false });
  await type('First Name*', 'Kim');
  await act(() => store.dispatch(doFetchRegisteredUserDetailsSuccess({ res: MEMBER })));
  expect(screen.getByLabelText('First Name*').props.value).toBe('Robin');
  expect(store.getState().alert).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
});

describe('in China', () => {
  beforeEach(() => {
    mockRegion = 'CN';
  });
  const turnWheel = (index: number) =>
    fireEvent.scroll(screen.getByTestId('wheel'), {
      nativeEvent: { contentOffset: { x: 0, y: index * 40 } },
    });
  const readPlace = () => screen.getAllByRole('button', { name: /^(Province|City)/ }).map(readName);
  const readName = (button: { props: Record<string, unknown> }) => button.props.accessibilityLabel;

  test('the city follows the province, and both go onto the order', async () => {
    const { orders } = await open({ isMember: false });
    await fireEvent.press(await screen.findByRole('button', { name: /^Province/ }));
    await turnWheel(9);
    await press('Done');
    expect(screen.queryByText('东城')).toBeNull();
    await turnWheel(4);
    await press('Done');
    expect(readPlace()).toEqual(['Province*, 江苏', 'City*, 苏州']);

    await fillIn({
      'Address*': '观前街1号',
      'Postal code*': '215000',
      'Last Name*': '李',
      'First Name*': '雷',
    });
    await fillIn({ 'Email*': 'lei@shop.example', 'Phone*': '13800138000' });
    await press(CONTINUE);
    await seeStep('ShippingOptionsScreen');
    const address = {
      addressLine1: '观前街1号',
      city: { name: '苏州' },
      state: { id: 210, code: 'JS', name: '江苏' },
      country: { id: 42 },
    };
    expect(orders[0]!.body).toMatchObject({
      email: 'lei@shop.example',
      shippingAddress: address,
      billingAddress: address,
    });

    await act(() => rootNavigationRef.goBack());
    await fireEvent.press(screen.getByRole('button', { name: /^Province/ }));
    await turnWheel(0);
    await press('Done');
    expect(readPlace()).toEqual(['Province*, 北京', 'City*']);
    expect(screen.getByRole('button', { name: CONTINUE })).toBeDisabled();
  });

  test('the provinces are those of the platform, and every city lies in one', () => {
    const { STATES } = jest.requireActual('../../../../sandbox/states');
    expect(ovcCNStates).toEqual(STATES.CN);
    const provinceIds = new Set(ovcCNCities.map(({ stateId }) => stateId));
    expect([...provinceIds]).toEqual(ovcCNStates.map(({ id }) => id));
  });
});
