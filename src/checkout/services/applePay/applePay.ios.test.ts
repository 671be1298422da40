import { waitFor } from '@testing-library/react-native';

import { doDeleteBagItem, doFetchBagDetails } from '@/bag/operations';
import { keepBagChoices } from '@/checkout/services/bagChoices';
import { hold } from '@/checkout/new/testing/placeOrder';
import { losing, makeShippingOption, openCheckout } from '@/checkout/testing/openCheckout';
import { useCheckoutStore } from '@/checkout/new/store/useCheckoutStore';
import { featureFlags, resetFlagCache, stringFlags } from '@/featureFlags/flags';
import { rootNavigate } from '@/navigation/rootNavigation';
import { doFetchCountrySettings, doFetchStateSettings } from '@/ovcConfig/operations';
import { doPostGuestUserSuccess } from '@/session/actions';
import { doReplaceGuestInTime } from '@/session/operations/guest';
import { getStoreState } from '@/store/getStore';
import { GUEST } from '@/testing/openApp';
import { paymentSheet } from '@/testing/platform/paymentRequest';
import { flushPromises } from '@/testing/promises';

import { postCheckout, quickPatchCheckout } from '../orderRequests';
import type { PaymentResult } from '../payments/payOrder';
import { makeApplePayRequestFromCartOrPDP } from './expressPurchase';
import type { Purchase } from './expressPurchase';
import { makeApplePayRequest } from './makeApplePayRequest';

jest.mock('@/navigation/rootNavigation');
jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));

const CHARGE = 'POST /checkout/v1/orders/*/charges';
const PATCH = 'PATCH /checkout/v1/orders/*';
const INSTRUMENT = 'POST /payment/v1/intents/*/instruments';

const NEW_YORK = { id: 33, countryId: 216, code: 'NY', name: 'New York' };
const OREGON = { id: 38, countryId: 216, code: 'OR', name: 'Oregon' };

const answers = {
  'GET /settings/v1/countries/US': { body: { code: 'US', name: 'United States', platformId: 216 } },
  'GET /settings/v1/countries/US/states': { body: [NEW_YORK, OREGON] },
};

beforeEach(() => {
  Object.assign(paymentSheet, { canPay: true, shown: undefined, end: undefined });
  stringFlags.applePayAutoPromoCode.value = '';
  featureFlags.enableNewCheckout.value = true;
  resetFlagCache();
});

const seeSheet = () => waitFor(() => expect(paymentSheet.shown).toBeDefined());
const getShownTotal = () => paymentSheet.shown!.details.total.amount.value;

const contact = ({ street = '1 Main St', city = 'New York', state = 'NY', postalCode = '10001' } = {}) => ({
  name: { givenName: ' Robin ', familyName: 'Lee' },
  emailAddress: 'robin@mirelka.example',
  phoneNumber: '\u202a555\u20110100\u202c',
  postalAddress: { street, city, state, postalCode, ISOCountryCode: 'us' },
});
const owner = { name: { givenName: 'Kim', familyName: '' } };
const pay = (shippingContact = contact()) =>
  paymentSheet.shown!.pay({ paymentData: { data: 'secret' }, shippingContact, billingContact: owner });

/** The sum that was paid, or why nothing was. */
const nameOutcome = (result: PaymentResult) => {
  if (result.kind === 'placed') return result.payment.order.checkoutOrder.grandTotal;
  return result.kind === 'failed' ? result.reason : result.kind;
};

type App = ReturnType<typeof openCheckout>;
const getCharged = ({ getRequests }: App) =>
  getRequests(INSTRUMENT).map(({ body }) => (body as { amounts: [{ value: number }] }).amounts[0].value);

describe('an order that is placed', () => {
  async function place(options = {}) {
    const app = openCheckout(options);
    const { bagId, userId } = app.beginning;
    const { id: orderId, checkoutOrder } = await postCheckout({ bagIdOrItemList: bagId });
    const order = await quickPatchCheckout({
      orderId,
      isLoggedIn: true,
      shippingAddress: checkoutOrder.shippingAddress,
      shippingOption: makeShippingOption(1, 5),
    });
    const payment = makeApplePayRequest({ order, userId, email: 'a@b.cd', billingEmail: 'a@b.cd' });
    return { ...app, outcome: payment.then(nameOutcome) };
  }

  test('costs what the sheet says, also when a code of its own makes it cheaper', async () => {
    stringFlags.applePayAutoPromoCode.value = 'APPLE';
    resetFlagCache();
    const app = await place();
    await seeSheet();
    expect(getShownTotal()).toBe('145.00');
    pay();
    expect(await app.outcome).toBe(145);
    expect(getCharged(app)).toEqual([145]);
    expect(paymentSheet.end).toBe('success');
  });

  test('is not charged when the shopper closes the sheet', async () => {
    const { outcome, getRequests } = await place();
    await seeSheet();
    paymentSheet.shown!.close();
    expect(await outcome).toBe('closed');
    expect(getRequests(INSTRUMENT)).toEqual([]);
  });

  test.each([
    ['refused', { charge: () => ({ status: 'Error' }) }],
    ['left open', { charge: () => ({ status: 'Processing' }) }],
  ])('is no placed order when the payment is %s', async (_, options) => {
    const { outcome } = await place(options);
    await seeSheet();
    pay();
    expect(await outcome).toBe('refused');
    expect(paymentSheet.end).toBe('fail');
  });

  test('is placed also when the answer to the charge gets lost', async () => {
    const app = await place();
    app.answers[CHARGE] = losing({ ...app.answers }, CHARGE);
    await seeSheet();
    pay();
    expect(await app.outcome).toBe(155);
    expect(app.countCharges()).toBe(1);
  });

  test('asks for another way to pay on a phone without a card', async () => {
    paymentSheet.canPay = false;
    expect(await (await place()).outcome).toBe('noApplePay');
  });
});

describe('a purchase through the sheet alone', () => {
  function openBag(options = {}) {
    const app = openCheckout({ answers, isMember: false, taxes: { 'New York': 8 }, ...options });
    const onFailedChange = jest.fn();
    const tellRefusal = jest.fn();
    const { bagId, userId } = app.beginning;
    const press = (choice: Partial<Purchase> = {}) =>
      makeApplePayRequestFromCartOrPDP({
        bagIdOrItemList: bagId,
        userId,
        isLoggedIn: false,
        manuallyHandleApplePayError: onFailedChange,
        tellRefusal,
        checkoutContext: 'Cart',
        ...choice,
      }).then(nameOutcome);
    return { ...app, press, onFailedChange, tellRefusal };
  }
  async function buy(options = {}, choice: Partial<Purchase> = {}) {
    const app = openBag(options);
    const outcome = app.press(choice);
    await seeSheet();
    return { ...app, outcome };
  }

  test('keeps its guest as long as the sheet is open', async () => {
    const { store, getRequests, outcome } = await buy();
    const expiryDate = new Date(Date.now() + 30 * 60 * 1000).toISOString();
    store.dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate } }));
    await store.dispatch(doReplaceGuestInTime());
    expect(getRequests('POST /account/v1/guestusers')).toEqual([]);
    paymentSheet.shown!.close();
    expect(await outcome).toBe('closed');
  });

  const goTo = (region: string) =>
    paymentSheet.changeAddress({ city: 'Somewhere', region, postalCode: '10001', country: 'US' });

  test('costs what the sheet says after every change, and goes where the shopper wants it', async () => {
    const app = await buy();
    await goTo('OR');
    expect(getShownTotal()).toBe('155.00');
    await paymentSheet.chooseOption('2');
    expect(getShownTotal()).toBe('170.00');
    await goTo('NY');
    expect(getShownTotal()).toBe('178.00');
    pay();
    expect(await app.outcome).toBe(178);
    expect(getCharged(app)).toEqual([178]);
    expect(paymentSheet.end).toBe('success');
    expect(app.orders[0]!.body).toMatchObject({
      email: 'robin@mirelka.example',
      shippingAddress: {
        firstName: 'Robin',
        addressLine1: '1 Main St',
        state: { code: 'NY' },
        phone: '555-0100',
      },
      billingAddress: { firstName: 'Kim', lastName: 'Lee' },
      shippingOption: { shippingService: { id: 2 } },
    });
    expect(useCheckoutStore.getState()).toMatchObject({
      checkoutData: { checkoutOrder: { grandTotal: 178 } },
      shippingAddress: { firstName: 'Robin', email: 'robin@mirelka.example' },
      selectedPaymentMethod: { method: 'ApplePay' },
      checkoutContext: 'Cart',
    });
    expect(jest.mocked(rootNavigate).mock.lastCall).toEqual([
      'NewCheckoutStackNavigator',
      { state: { routes: [{ name: 'NewOrderConfirmationScreen' }] } },
    ]);
  });

  test('compares addresses with the states of the day before yesterday while the platform tells no others', async () => {
    const { store, answers: platform, press } = openBag();
    await Promise.all([
      store.dispatch(doFetchCountrySettings('US')),
      store.dispatch(doFetchStateSettings('US')),
    ]);
    const { now } = Date;
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * 24 * 60 * 60 * 1000);
    platform['GET /settings/v1/countries/US/states'] = () => new Promise(() => undefined);
    const outcome = press();
    await seeSheet();
    clock.mockRestore();
    await goTo('NY');
    expect(getShownTotal()).toBe('163.00');
    paymentSheet.shown!.close();
    await outcome;
  });

  test('of a single item is kept until the shopper has been thanked', async () => {
    const item = { productId: 1, merchantId: 1, variantId: '42', quantity: 1 };
    const { outcome } = await buy({}, { bagIdOrItemList: [item] });
    await goTo('OR');
    pay(contact({ state: 'OR' }));
    expect(await outcome).toBe(155);
    const payment = { chargeId: 'charge-0', order: { id: 100 }, paidWith: { method: 'ApplePay' } };
    expect(getStoreState().keptPayments).toMatchObject([payment]);
  });

  test('leaves out what is removed while the order for the sheet is on its way', async () => {
    const { store, ...app } = openBag();
    app.changeBagElsewhere(2);
    await store.dispatch(doFetchBagDetails());
    const letGo = hold(app.answers, 'POST /checkout/v1/orders');
    const outcome = app.press();
    await flushPromises();
    await store.dispatch(doDeleteBagItem(getStoreState().bag.data!.items[0]!));
    letGo();
    await seeSheet();
    expect(paymentSheet.shown!.details.displayItems[0]!.label).toMatch(/^1 x/);
    paymentSheet.shown!.close();
    expect(await outcome).toBe('closed');
    expect(getStoreState().alert.visible).toBe(false);
  });

  test('has the code of the bag, and says that it is refused before it shows the full price', async () => {
    const { press, answers: platform, tellRefusal } = openBag();
    keepBagChoices({ promoCode: { code: 'TEN' } });
    const seeTotal = async (choice?: Partial<Purchase>) => {
      paymentSheet.shown = undefined;
      const outcome = press(choice);
      await seeSheet();
      const total = getShownTotal();
      paymentSheet.shown!.close();
      await outcome;
      return total;
    };
    expect(await seeTotal()).toBe('140.00');
    const item = { productId: 1, merchantId: 1, variantId: '42', quantity: 1 };
    expect(await seeTotal({ bagIdOrItemList: [item], checkoutContext: 'PDP' })).toBe('150.00');

    const refusal = { status: 400, body: { errors: [{ message: 'The code has expired.' }] } };
    platform['PUT /checkout/v1/orders/*/promocodes'] = refusal;
    paymentSheet.shown = undefined;
    expect(await press()).toBe('closed');
    expect(paymentSheet.shown).toBeUndefined();
    expect(tellRefusal).toHaveBeenCalledWith('The code has expired.');
    expect(await seeTotal()).toBe('150.00');
  });

  test('of a bag that changes on another phone charges nothing, closes the sheet and says why', async () => {
    const app = await buy();
    await goTo('NY');
    app.changeBagElsewhere(2);
    pay();
    expect(await app.outcome).toBe('closed');
    expect(app.countCharges()).toBe(0);
    expect(paymentSheet.end).toBe('aborted');
    expect(getStoreState().alert).toMatchObject({ visible: true, title: 'Your Shopping Cart Has Changed' });
  });

  test('is not sold for more than the sheet has said', async () => {
    const app = await buy();
    await goTo('OR');
    pay(contact({ state: 'NY' }));
    expect(await app.outcome).toBe('other');
    expect(app.getRequests(INSTRUMENT)).toEqual([]);
    expect(paymentSheet.end).toBe('aborted');
  });

  test('an address that is half known, or nowhere, leaves the order as it is', async () => {
    const { getRequests } = await buy();
    await goTo('');
    await goTo('Atlantis');
    expect(getRequests(PATCH)).toEqual([]);
    expect(getShownTotal()).toBe('150.00');
    paymentSheet.shown!.close();
  });

  /** The shopper pays while the platform still works on a change. */
  async function payDuringChange(app: App, region: string, shippingContact = contact()) {
    const patch = app.answers[PATCH] as (request: unknown) => object;
    let letPass = () => undefined as void;
    app.answers[PATCH] = async request => {
      app.answers[PATCH] = patch as never;
      await new Promise<void>(resolve => (letPass = resolve));
      return patch(request) as never;
    };
    const change = goTo(region);
    await waitFor(() => expect(app.answers[PATCH]).toBe(patch));
    pay(shippingContact);
    await flushPromises();
    letPass();
    await change;
  }

  test('a slow change of the sheet never overwrites the address that was paid for', async () => {
    const app = await buy();
    await goTo('NY');
    await payDuringChange(app, 'OR');
    expect(await app.outcome).toBe(163);
    expect(app.orders[0]!.body).toMatchObject({ shippingAddress: { addressLine1: '1 Main St' } });
  });

  test('a price that comes after the payment was not agreed to', async () => {
    const app = await buy();
    await goTo('OR');
    await payDuringChange(app, 'NY');
    expect(await app.outcome).toBe('other');
    expect(app.countCharges()).toBe(0);
  });

  test('a change that fails closes the sheet, and says so', async () => {
    const app = await buy();
    app.answers[PATCH] = { status: 500 };
    await goTo('NY');
    expect(app.onFailedChange).toHaveBeenCalledTimes(1);
    expect(await app.outcome).toBe('closed');
  });

  test('goes to a street of two lines', async () => {
    const app = await buy();
    await goTo('NY');
    pay(contact({ street: '12 Elm St\nApt 4B' }));
    expect(await app.outcome).toEqual(expect.any(Number));
    expect(app.orders[0]!.body).toMatchObject({
      shippingAddress: { addressLine1: '12 Elm St', addressLine2: 'Apt 4B' },
    });
  });

  test.each(['CA', 'ca'])(
    'doesn’t leave the region for %s, where the shopper once shopped',
    async country => {
      const app = openBag();
      const body = { code: 'CA', name: 'Canada', platformId: 38 };
      app.answers['GET /settings/v1/countries/CA'] = { body };
      app.answers['GET /settings/v1/countries/CA/states'] = { body: [{ ...NEW_YORK, countryId: 38 }] };
      const run = app.store.dispatch;
      await Promise.all([run(doFetchCountrySettings('CA')), run(doFetchStateSettings('CA'))]);
      const outcome = app.press();
      await seeSheet();
      await paymentSheet.changeAddress({ city: 'Toronto', region: 'NY', postalCode: 'M4B 1B3', country });
      const { postalAddress, ...person } = contact();
      pay({ ...person, postalAddress: { ...postalAddress, ISOCountryCode: country } });
      expect(await outcome).toBe('otherRegion');
      expect(app.getRequests(PATCH)).toEqual([]);
      expect(app.countCharges()).toBe(0);
    },
  );

  test.each(['PO Box 12', '12 Elm St\nPO Box 12'])('is not sent to %j', async street => {
    const app = await buy();
    await goTo('NY');
    pay(contact({ street }));
    expect(await app.outcome).toBe('postOfficeBox');
    expect(app.countCharges()).toBe(0);
  });
});
