import { performance } from 'node:perf_hooks';
import { setTimeout } from 'node:timers/promises';

import { callApp } from './host.ts';

/** In milliseconds. */
const PATIENCE = 15000;
const LOOK_AGAIN = 20;

type Sheet = { requestId: string; pay(payment: string): void; close(error: object): void };

let sheet: Sheet | undefined;
let answer: (() => void) | undefined;

/** Apple's payment sheet. It asks what the order costs at the shopper's address, and waits for the answer. */
export const Payments = {
  addListener: () => undefined,
  removeListeners: () => undefined,
  canMakePayments: async () => true,
  setActiveEvents: async () => null,
  show: (requestId: string) =>
    new Promise((pay, close) => {
      sheet = { requestId, pay, close };
    }),
  updatePaymentDetails: async () => answer?.(),
  complete: async () => null,
  abort: async () => null,
};

async function findSheet() {
  for (const end = performance.now() + PATIENCE; !sheet; await setTimeout(LOOK_AGAIN)) {
    if (performance.now() > end) throw new Error('The payment sheet never came');
  }
  const found = sheet;
  sheet = undefined;
  return found;
}

export async function closeSheet() {
  const { close } = await findSheet();
  close(Object.assign(new Error('Payment process canceled by user.'), { code: 'payment_error' }));
}

export async function paySheet() {
  const { requestId, pay } = await findSheet();
  const isAnswered = new Promise<void>(resolve => (answer = resolve));
  const address = { address2: 'New York', address3: 'NY', postalCode: '10001', countryCode: 'US' };
  const change = { requestId, eventId: 1, shippingAddress: address };
  callApp('RCTDeviceEventEmitter', 'emit', 'shippingaddresschange', change);
  await isAnswered;
  const contact = {
    name: { givenName: 'Robin', familyName: 'Lee' },
    emailAddress: 'robin@mirelka.example',
    phoneNumber: { stringValue: '2125550100' },
    postalAddress: {
      street: '350 Fifth Avenue',
      city: 'New York',
      state: 'NY',
      postalCode: '10001',
      ISOCountryCode: 'US',
    },
  };
  const token = { paymentData: '{"data":"encrypted"}' };
  pay(JSON.stringify({ token, shippingContact: contact, billingContact: contact }));
}
