import { DeviceEventEmitter, TurboModuleRegistry } from 'react-native';

import { createPaymentRequest } from '.';
import type { PaymentDetails } from './types';

jest.unmock('.');

const amount = { currency: 'USD', value: '5.00' };
const makeDetails = (selected: string): PaymentDetails => ({
  id: '100',
  displayItems: [],
  total: { label: 'Mirelka', amount },
  shippingOptions: ['1', '2'].map(id => ({ id, label: id, amount, selected: id === selected })),
});

/** The native side, which waits for what the test does. */
function openSheet() {
  let settle: { pay(payment: string): void; fail(error: object): void };
  const native = {
    addListener: jest.fn(),
    removeListeners: jest.fn(),
    setActiveEvents: jest.fn(async () => undefined),
    show: jest.fn((..._: unknown[]) => new Promise<string>((pay, fail) => (settle = { pay, fail }))),
    updatePaymentDetails: jest.fn(async (..._: unknown[]) => undefined),
    complete: jest.fn(async () => undefined),
    abort: jest.fn(async () => undefined),
  };
  jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(native as never);
  const request = createPaymentRequest({
    method: {
      merchantIdentifier: 'merchant.x',
      supportedNetworks: ['visa', 'discover'],
      countryCode: 'US',
      currencyCode: 'USD',
    },
    details: makeDetails('2'),
    requestsContact: true,
    onShippingAddressChange: async ({ city, region }) => (region === 'NY' ? makeDetails(city) : undefined),
  });
  const payment = request.show().catch((error: Error) => error.name);
  return { native, request, payment, getSettle: () => settle };
}

const contact = (givenName: string) => ({
  name: { givenName, familyName: 'Lee' },
  emailAddress: 'a@b.cd',
  phoneNumber: { stringValue: '5550100' },
  postalAddress: { street: '1 Main St', city: 'Albany', state: 'NY', postalCode: '1', ISOCountryCode: 'US' },
});

const comeToRest = () => new Promise(resolve => setTimeout(resolve, 0));

test('a payment stays open until it is carried out, and tells who pays', async () => {
  const { native, request, payment, getSettle } = openSheet();
  await comeToRest();
  const [, method, details] = native.show.mock.lastCall! as [string, string, PaymentDetails];
  expect(JSON.parse(method)).toMatchObject({
    supportedNetworks: ['PKPaymentNetworkVisa', 'PKPaymentNetworkDiscover'],
    requiredShippingContactFields: expect.arrayContaining(['PKContactFieldPostalAddress']),
  });
  expect(details.shippingOptions.map(({ id }) => id)).toEqual(['2', '1']);

  const token = { paymentData: '{"data":"secret"}' };
  getSettle().pay(
    JSON.stringify({ token, shippingContact: contact('Robin'), billingContact: contact('Kim') }),
  );
  expect(await payment).toMatchObject({
    paymentData: { data: 'secret' },
    shippingContact: { name: { givenName: 'Robin' }, phoneNumber: '5550100' },
    billingContact: { name: { givenName: 'Kim' } },
  });
  expect(request.state).toBe('interactive');
  await request.complete('success');
  await request.abort();
  expect(request.state).toBe('closed');
  expect(native.complete).toHaveBeenCalledWith('success');
  expect(native.abort).not.toHaveBeenCalled();
});

test('every change of the sheet is answered, also one that changes nothing', async () => {
  const { native } = openSheet();
  await comeToRest();
  const change = (eventId: number, address2: string, address3: string) =>
    DeviceEventEmitter.emit('shippingaddresschange', {
      requestId: '100',
      eventId,
      shippingAddress: { address2, address3, postalCode: '1', countryCode: 'US' },
    });
  change(1, '1', 'NY');
  change(2, 'x', 'Atlantis');
  await comeToRest();
  const answers = native.updatePaymentDetails.mock.calls as [{ eventId: number }, [], { id: string }[]][];
  expect(answers.map(([{ eventId }, , [first]]) => [eventId, first!.id])).toEqual([
    [1, '1'],
    [2, '1'],
  ]);
});

test.each([
  [
    'by the shopper',
    (sheet: ReturnType<typeof openSheet>) => sheet.getSettle().fail({ code: 'payment_error' }),
  ],
  ['by the app', ({ request }: ReturnType<typeof openSheet>) => void request.abort()],
])('a sheet that is closed %s ends the payment', async (_, close) => {
  const sheet = openSheet();
  await comeToRest();
  close(sheet);
  expect(await sheet.payment).toBe('SheetClosedError');
  expect(sheet.request.state).toBe('closed');
});
