/*
 * Runs the checkout's address pages as a shopper would, first as a guest and then as a member with
 * an address book, and ends with a table of single field values for the validation. Requests are
 * answered from an `answers` record that a test can change midway, to make a call fail, wait or
 * recover. Expectations look at the current route, the checkout store, the form cache and the
 * recorded orders. Later steps of a test build on the state left by the earlier ones, so their
 * order matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getInitialInputState } from '@/checkout/services/addressForm';
import { doSetCheckoutFormCache, formCacheTransform } from '@/checkout/services/formCache';
import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import { doPostGuestUserSuccess } from '@/session/actions';
import { doEnterBackground, doEnterForeground } from '@/store/appState';
import { getStore, getStoreState } from '@/store/getStore';
import { GUEST, MEMBER } from '@/testing/openApp';
import { press } from '@/testing/renderScreens';
import type { Answer, Request } from '@/testing/stubPlatform';

import { validateAddress } from '../addressFields';
import { getPatchAddressFromFormCacheData } from '../store/requests';
import {
  checkout,
  COUNTRY,
  fillIn,
  hold,
  lookUp,
  open,
  openAsGuest,
  PLACES,
  read,
  readStreet,
  SETTINGS,
  type,
} from '../testing/openAddressForm';
import { TEST_IDS } from './AddressFormScreen';

// Jest's Babel plugin hoists this call above the imports, so the screens get the empty component
// when they load.
jest.mock('@/platform/webView', () => ({ WebView: () => null }));

test('a guest types an address once, and finds it chosen in the next checkout', async () => {
  const { beginning, orders } = await openAsGuest(PLACES);
  // The form is still empty, so validation has to hold the guest back with a message.
  await press('SAVE & CONTINUE TO DELIVERY');
  await screen.findByText('Please enter your street address here');
  await fillIn();
  // The phone is the last field, so its submit key sends the form, where an earlier field would
  // pass the focus on. The button isn't pressed this time.
  await fireEvent(screen.getByLabelText('Phone*'), 'submitEditing');
  await waitFor(() => expect(getCurrentRouteName()).toBe('DeliveryMethodScreen'));
  expect(checkout().shippingAddress).toMatchObject({ firstName: 'Ann', email: 'ann@mirelka.example' });

  const { formCache } = getStoreState();
  // What the checkout has just cached must come through the transform unchanged.
  expect(formCacheTransform(formCache)).toEqual(formCache);
  // Starts a second checkout from the same beginning. Nothing is typed in it, so the address in
  // its order can only be the one remembered from the first.
  await act(() => checkout().initialize(beginning));
  expect(orders.at(-1)!.body).toMatchObject({
    email: 'ann@mirelka.example',
    shippingAddress: {
      addressLine1: '1 Main St',
      zipCode: '12207',
      city: { name: 'Albany' },
      state: { id: 33, code: 'NY' },
      country: { id: 216 },
    },
  });
});

test('an address can’t be saved before the country is known, which is then asked for again', async () => {
  const { answers } = await openAsGuest({ ...PLACES, [COUNTRY]: { status: 400 } });
  await fillIn();
  // The answer is repaired before the first press, yet that press still fails, because the country
  // isn't in the store at that time. The test then waits for the country to arrive before it saves
  // again.
  answers[COUNTRY] = SETTINGS[COUNTRY]!;
  await press('SAVE & CONTINUE TO DELIVERY');
  await screen.findByText('Error saving address');
  await waitFor(() => expect(getStoreState().ovcConfig.countries.US!.data).toBeDefined());
  await press('SAVE & CONTINUE TO DELIVERY');
  await waitFor(() => expect(getCurrentRouteName()).toBe('DeliveryMethodScreen'));
});

test('a bill can go elsewhere, also next time', async () => {
  const { beginning, orders } = await openAsGuest(PLACES);
  await fillIn();
  await press('SAVE & CONTINUE TO DELIVERY');
  await press('CONTINUE TO PAYMENT');
  await fireEvent(await screen.findByLabelText('Use shipping address for billing'), 'valueChange', false);
  await fillIn();
  // `fillIn` types the same address as before, so the city is changed to tell the two apart:
  // Albany for the parcel, Troy for the bill.
  await type('City*', 'Troy');
  await press('SAVE & CONTINUE');
  await waitFor(() => expect(getCurrentRouteName()).toBe('CheckoutRootScreen'));
  const PLACES_OF_ORDER = {
    shippingAddress: { city: { name: 'Albany' } },
    billingAddress: { city: { name: 'Troy' } },
  };
  await waitFor(() => expect(orders[0]!.body).toMatchObject(PLACES_OF_ORDER));

  await act(() => checkout().initialize(beginning));
  // The new checkout starts with the switch on, while the store still remembers Troy as the
  // billing address.
  expect(checkout()).toMatchObject({ ...PLACES_OF_ORDER, useShippingAddressForBilling: true });
});

test('a guest goes on with what was typed in the other checkout, which is no address before it is complete', async () => {
  const { beginning } = await openAsGuest(PLACES);
  // Last name and city, among others, are left empty, so this counts as something begun and not as
  // an address to order to.
  const typed = { ...getInitialInputState(), firstName: 'Ann', addressLine1: '1 Main St', zipCode: '12207' };
  await act(() => getStore().dispatch(doSetCheckoutFormCache({ Shipping: typed })));
  await act(() => checkout().initialize(beginning));
  expect(checkout().shippingAddress).toBeUndefined();

  // The form takes its starting values once, when it is mounted. It has to be left and opened
  // again to show what was cached in the meantime.
  await act(() => rootNavigationRef.goBack());
  await press('1. SHIPPING ADDRESS');
  expect([read('First Name*'), read('Last Name*'), readStreet()]).toEqual([
    'Ann',
    '',
    'Street Address*, 1 Main St',
  ]);
});

test('what a guest types is kept when the phone goes into the pocket, changes of a saved address are not', async () => {
  await openAsGuest(PLACES);
  // Hides the imported `type` within this test. It edits the first name, sends the app to the
  // background and back, and returns the name found in the form cache, not the one on the screen.
  const type = async (name: string) => {
    await fireEvent.changeText(screen.getByLabelText('First Name*'), name);
    await act(() => getStore().dispatch(doEnterBackground()));
    await act(() => getStore().dispatch(doEnterForeground()));
    return getPatchAddressFromFormCacheData('Shipping')?.firstName;
  };
  expect(await type('Ann')).toBe('Ann');
  await fillIn();
  await press('SAVE & CONTINUE TO DELIVERY');
  await waitFor(() => expect(getCurrentRouteName()).toBe('DeliveryMethodScreen'));
  await act(() => rootNavigationRef.goBack());
  // The form now shows an address that was saved before, so "Anna" isn't cached and the name from
  // the save, "Ann", is still there.
  expect(await type('Anna')).toBe('Ann');
});

describe('a member', () => {
  const ADDRESSES = '/account/v1/users/1/addresses';
  // The id is also the house number, so a row can be found by its text: `/^2 Main St/` is the
  // address with id "2".
  const makeAddress = (id: string, address = {}) => ({
    id,
    firstName: 'Robin',
    lastName: 'Lee',
    addressLine1: `${id} Main St`,
    zipCode: '12207',
    country: { id: 216, name: 'United States', alpha2Code: 'US' },
    createdDate: '2024-01-01',
    ...address,
  });

  /** An account with an address book that keeps what is done with it. */
  async function openAsMember(...addresses: (string | ReturnType<typeof makeAddress>)[]) {
    // The three answers below share this variable, so a list asked for after a POST or DELETE
    // shows its effect.
    let book = addresses.map(address => (typeof address === 'string' ? makeAddress(address) : address));
    return open({
      answers: {
        ...PLACES,
        [`GET ${ADDRESSES}`]: () => ({ body: book }),
        [`POST ${ADDRESSES}`]: ({ body }) => {
          // A second address added while "new" is still in the book becomes "newer", which lets a
          // test tell a correction from the address it replaces.
          const id = book.some(address => address.id === 'new') ? 'newer' : 'new';
          const added = makeAddress(id, { ...(body as object), id, createdDate: '2025-01-01' });
          book = [...book, added];
          return { status: 201, body: added };
        },
        [`DELETE ${ADDRESSES}/*`]: ({ path }) => {
          // The slash keeps id "1" from matching a path that ends in "/11". `filter` makes a new
          // array, so a list that was answered earlier keeps its old content; the test with the
          // late list relies on that.
          book = book.filter(({ id }) => !path.endsWith(`/${id}`));
          return { body: {} };
        },
      },
    });
  }
  const remove = async (index = 0) => {
    await fireEvent.press(screen.getAllByText('Delete')[index]!);
    // Confirms by calling the handler of the alert's second button from the store. Without this
    // step the press on "Delete" has only opened the question.
    await act(() => getStoreState().alert.button2Props!.onPress!({ inputValue: '', isValid: true }));
  };

  test('chooses where the order goes, and finds a new address chosen', async () => {
    const { answers, beginning } = await openAsMember('1', '2');
    await press(/^2 Main St/);
    expect(checkout().shippingAddress).toMatchObject({ id: '2', email: beginning.email });

    // The working answer is put aside and put back after the failure. The second press succeeds
    // without typing again, which shows that the form kept its content.
    const add = answers[`POST ${ADDRESSES}`]!;
    answers[`POST ${ADDRESSES}`] = { status: 500 };
    await press('Add New Address');
    await fillIn();
    await press('SAVE ADDRESS');
    await screen.findByText('Error saving address');
    answers[`POST ${ADDRESSES}`] = add;
    await press('SAVE ADDRESS');
    await waitFor(() => expect(getCurrentRouteName()).toBe('ShippingAddressScreen'));
    expect(checkout().shippingAddress).toMatchObject({ id: 'new', email: beginning.email });
    // The book appends the new address, but the store is expected to list it first. Its
    // `createdDate` is later than that of the others.
    expect(checkout().userAddresses.map(({ id }) => id)).toEqual(['new', '1', '2']);
  });

  test('deletes addresses, after which the order goes to none of them', async () => {
    const { answers } = await openAsMember('1', '2');
    const call = `DELETE ${ADDRESSES}/*`;
    const healthy = answers[call]!;
    answers[call] = { status: 500 };
    await remove();
    await screen.findByText('Error deleting address');
    // A failed deletion must leave the address in the list.
    expect(screen.getByText(/^1 Main St/)).toBeTruthy();

    answers[call] = healthy;
    // The platform may not be asked for the list again.
    answers[`GET ${ADDRESSES}`] = { status: 400 };
    await remove();
    await waitFor(() => expect(screen.queryByText(/^1 Main St/)).toBeNull());
    // Only the shipping choice is dropped. The billing address still holds the deleted one.
    expect(checkout()).toMatchObject({ shippingAddress: undefined, billingAddress: { id: '1' } });
    await press(/^2 Main St/);
    await remove();
    // Address "2" was the last one, so the screen is left without a press.
    await waitFor(() => expect(getCurrentRouteName()).toBe('CheckoutRootScreen'));
    expect(checkout().shippingAddress).toBeUndefined();
  });

  test('gets no parcel at an address that is being deleted, unless that fails', async () => {
    const { answers, orders, beginning } = await openAsMember('1', '2');
    await press(/^2 Main St/);
    // The deletion stays unanswered until `release`, so the state in between can be looked at
    // before the failure arrives.
    const { respond, release } = hold(() => ({ status: 500 }));
    answers[`DELETE ${ADDRESSES}/*`] = respond;
    await remove(1);
    expect(checkout().shippingAddress).toBeUndefined();
    // The list is left before the answer comes, so restoring the choice can't depend on that
    // screen being in front.
    await act(() => rootNavigationRef.goBack());
    await release('2');
    expect(checkout().shippingAddress).toMatchObject({ id: '2', email: beginning.email });
    await waitFor(() => expect(orders[0]!.body).toMatchObject({ shippingAddress: { id: '2' } }));
  });

  test('never sees a deleted address again, though a list that was asked for earlier arrives late', async () => {
    const { answers } = await openAsMember('1', '2', '3');
    const list = answers[`GET ${ADDRESSES}`] as (request: Request) => Answer;
    let arrive = () => {};
    // Holds back just one list: the first request puts the plain answer back for those that
    // follow.
    answers[`GET ${ADDRESSES}`] = request => {
      answers[`GET ${ADDRESSES}`] = list;
      // The content is fixed when the request is made, not when it arrives. It therefore still
      // contains address "2", which the second deletion then removes.
      const early = list(request);
      return new Promise(resolve => (arrive = () => resolve(early)));
    };
    await remove();
    await remove();
    // The outdated list arrives after both deletions and must not bring "2" back.
    await act(async () => arrive());
    await waitFor(() => expect(screen.queryByText(/^2 Main St/)).toBeNull());
    expect(checkout().userAddresses.map(({ id }) => id)).toEqual(['3']);
  });

  test('corrects the first address, and the account keeps only what is right', async () => {
    const { getRequests } = await openAsMember();
    await fillIn();
    await press('SAVE & CONTINUE TO DELIVERY');
    await waitFor(() => expect(getCurrentRouteName()).toBe('DeliveryMethodScreen'));
    await act(() => rootNavigationRef.goBack());
    await type('City*', 'Troy');
    // The correction is a second POST, not an update. "new" is still in the book at that time, so
    // the corrected address becomes "newer".
    await press('SAVE & CONTINUE TO DELIVERY');
    await waitFor(() => expect(getCurrentRouteName()).toBe('DeliveryMethodScreen'));
    expect(checkout().shippingAddress).toMatchObject({ id: 'newer', city: { name: 'Troy' } });
    // The replaced address is deleted in a request of its own, after which only "newer" is left.
    await waitFor(() => expect(getRequests(`DELETE ${ADDRESSES}/*`)).toHaveLength(1));
    await waitFor(() => expect(checkout().userAddresses.map(({ id }) => id)).toEqual(['newer']));
  });

  const GUESTS_ADDRESS = {
    ...getInitialInputState(),
    ...{ firstName: 'Kim', lastName: 'Lee', addressLine1: '1 Guest Rd', zipCode: '12207', city: 'Troy' },
    ...{ state: 'NY', phone: '5550100', email: 'kim@mirelka.example' },
  };
  // Puts the address in the guests' part of the form cache, although a member is logged in when
  // the tests dispatch it.
  const typeAsGuest = () => doSetCheckoutFormCache({ Shipping: GUESTS_ADDRESS }, {});

  test('never orders to a guest’s address: the own ones that can’t be read are read again', async () => {
    const { store, answers, beginning } = await openAsMember('1');
    store.dispatch(typeAsGuest());
    const list = answers[`GET ${ADDRESSES}`] as (request: Request) => Answer;
    const openAfter = async (failures: number) => {
      // With `failures` at 2, the first two requests compare 2 and 1 with 0 and fail, and the
      // third gets the list. The count has reached 0 by then, which ends the wait below.
      answers[`GET ${ADDRESSES}`] = request => (failures-- > 0 ? { status: 400 } : list(request));
      await act(() => checkout().initialize(beginning));
      expect(checkout().shippingAddress).toBeUndefined();
      await waitFor(() => expect(failures).toBeLessThanOrEqual(0));
    };
    await openAfter(1);
    await waitFor(() => expect(checkout().userAddresses).toHaveLength(1));

    // With two failures the member reaches the shipping page before any own address is known, and
    // so gets the form instead of the list.
    await openAfter(2);
    await press('1. SHIPPING ADDRESS');
    await waitFor(() => expect(getCurrentRouteName()).toBe('AddressFormScreen'));
    // The guest's "Kim" must not show up in the member's form.
    expect(read('First Name*')).toBe('');
    await act(() => rootNavigationRef.goBack());
    await press('1. SHIPPING ADDRESS');
    await screen.findByText(/^1 Main St/);
  });

  test('finds a first address again that was begun, also after a login that has ended', async () => {
    const { store } = await openAsMember();
    store.dispatch(typeAsGuest());
    await type('First Name*', 'Ann');
    await act(() => rootNavigationRef.goBack());
    await press('1. SHIPPING ADDRESS');
    // The name typed by the member wins over the guest's "Kim", and the email is the account's
    // own.
    expect([read('First Name*'), read('Email*')]).toEqual(['Ann', MEMBER.email]);
    await lookUp('1 Main');
    await press('1 Main St, Albany');
    await waitFor(() => expect(read('City*')).toBe('Albany'));
    await act(() => rootNavigationRef.goBack());
    await press('1. SHIPPING ADDRESS');
    expect([read('First Name*'), read('City*')]).toEqual(['Ann', 'Albany']);

    await type('Last Name*', 'Lee');
    // The session turns into a guest's while the member's form is open, with a last name that was
    // typed just before.
    await act(() => store.dispatch(doPostGuestUserSuccess({ res: GUEST })));
    await waitFor(() => expect(checkout().shippingAddress).toMatchObject({ firstName: 'Kim' }));
    // The next shopper can't save what this one was typing.
    expect(getCurrentRouteName()).toBe('CheckoutRootScreen');
    // Guests share one cache and each member has one under the own id. "Lee" has to be in the
    // member's part although the login ended before the form was left.
    const { byGuests, byMember } = store.getState().formCache;
    expect(byGuests.US!.Shipping).toMatchObject({ firstName: 'Kim' });
    expect(byMember[MEMBER.id]!.US!.Shipping).toMatchObject({ firstName: 'Ann', lastName: 'Lee' });
  });

  test('can’t leave before a new address is saved, which the order gets then', async () => {
    const { answers, orders } = await openAsMember('1');
    const save = answers[`POST ${ADDRESSES}`] as (request: Request) => Answer;
    // Keeps the POST pending, so that the form can be examined while it is saving.
    const { respond, release } = hold(save);
    answers[`POST ${ADDRESSES}`] = respond;
    await press('Add New Address');
    await fillIn();
    await press('SAVE ADDRESS');
    await waitFor(() => expect(screen.getByTestId(TEST_IDS.bottomButton)).toBeDisabled());
    // The fields are inert while the address is being saved, so a query that skips hidden elements
    // doesn't find the city.
    expect(screen.queryByLabelText('City*')).toBeNull();
    // Going back has no effect during the save; the screen is left when the answer arrives.
    await act(() => rootNavigationRef.goBack());
    expect(getCurrentRouteName()).toBe('AddressFormScreen');
    await release('addresses');
    await waitFor(() => expect(getCurrentRouteName()).toBe('ShippingAddressScreen'));
    await act(() => rootNavigationRef.goBack());
    await waitFor(() => expect(orders[0]!.body).toMatchObject({ shippingAddress: { id: 'new' } }));
  });

  test('who types a new address while the last one is being deleted is not disturbed', async () => {
    const { answers } = await openAsMember('1');
    const call = `DELETE ${ADDRESSES}/*`;
    const { respond, release } = hold(answers[call] as (request: Request) => Answer);
    answers[call] = respond;
    await remove();
    await press('Add New Address');
    // The last address disappears while the form is in front. The list beneath it has become
    // empty, but must not navigate yet.
    await release('1');
    await waitFor(() => expect(checkout().userAddresses).toEqual([]));
    expect(getCurrentRouteName()).toBe('AddressFormScreen');
    expect(checkout().shippingAddress).toBeUndefined();
    // Back on the empty list, the focus triggers what was held off, and the first page opens.
    await act(() => rootNavigationRef.goBack());
    await waitFor(() => expect(getCurrentRouteName()).toBe('CheckoutRootScreen'));
  });

  test.each([
    ['abroad', { country: { id: 215, name: 'United Kingdom', alpha2Code: 'GB' } }],
    ['to a post-office box', { addressLine2: 'PO Box 12' }],
  ])('can send the bill %s, but nothing else', async (_, place) => {
    // Address "1" is the preferred one, but no parcel can go there, so "2" is chosen instead.
    await openAsMember(makeAddress('1', { ...place, isCurrentPreferred: true }), makeAddress('2'));
    expect(checkout().shippingAddress).toMatchObject({ id: '2' });
    expect(screen.queryByText(/^1 Main St/)).toBeNull();
    await press('CONTINUE TO DELIVERY');
    await press('CONTINUE TO PAYMENT');
    await fireEvent(await screen.findByLabelText('Use shipping address for billing'), 'valueChange', false);
    expect(screen.getByText(/^1 Main St/)).toBeTruthy();
    await act(() => rootNavigationRef.navigate('ShippingAddressScreen' as never));
    // Row "2" is the only one shown here. Address "1" is still in the account, yet the screen is
    // left, because only deliverable addresses count.
    await remove();
    await waitFor(() => expect(getCurrentRouteName()).toBe('CheckoutRootScreen'));
    await press('1. SHIPPING ADDRESS');
    await screen.findByText('SAVE & CONTINUE TO DELIVERY');
  });
});

// Each row gives a field, its text and whether that is valid. A lone space is no first name, while
// an empty second line is fine. Invisible direction marks and non-breaking characters in a phone
// number are accepted, but a doubled hyphen or space isn't.
test.each([
  ['phone', '+1 (555) 010-0100 5555', true],
  // As it is copied from a phone's contacts.
  ['phone', '\u202a(555)\u00a0010\u20110100\u202c', true],
  ['phone', '555--0100', false],
  ['phone', '555  0100', false],
  ['phone', '555 0100 ext', false],
  ['phone', '5'.repeat(51), false],
  ['email', 'ann@mirelka', false],
  ['firstName', ' ', false],
  ['addressLine2', '', true],
  ['zipCode', '8160', false],
  ['addressLine1', 'PO Box 12', false],
  ['addressLine2', 'PO Box 12', false],
])('%s "%s" of a shipping address', async (name, text, isValid) => {
  const fields = ['firstName', 'lastName', 'addressLine1', 'cityName', 'stateName', 'countryName'];
  // A complete, valid address in which one field is replaced, so that an error can come from that
  // field alone.
  const valid = {
    ...Object.fromEntries(fields.map(field => [field, 'x'])),
    ...{ addressLine2: '', zipCode: '12207', email: 'a@b.example', phone: '1' },
  };
  const { errors } = await validateAddress({ ...valid, [name]: text } as never, 'Shipping', {} as never);
  expect(Object.keys(errors)).toEqual(isValid ? [] : [name]);
});
