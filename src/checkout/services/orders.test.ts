/*
 * Runs the checkout's requests against a stubbed platform and checks what they send and how they
 * fail, and also how the address of a payment page is judged. Each test gives the stub its
 * answers, and those about addresses and instruments then look through the requests that it
 * recorded.
 */
import { setIdentity } from '@/api/tokens/identity';
import { stubPlatform } from '@/testing/stubPlatform';

import { OVCCountriesByRegion } from './addressForm';
import { deleteAllInstruments } from './instruments';
import { patchCheckoutWithForm, postChargeCheckout } from './orderRequests';
import { checkoutUrls, getRedirectEnd } from './redirectPage';

beforeEach(() =>
  setIdentity({
    getCredentials: () => undefined,
    getGuestId: () => 7,
    onLoginRefused: () => undefined,
  }),
);

/**
 * Token requests are answered here, before the test's own function is asked, so an answer such as
 * status 500 for all but GET can't break them. Where that function returns undefined, the body is
 * empty.
 */
const stub = (answer: (method: string, path: string) => object | undefined) =>
  stubPlatform(({ method, path }) =>
    path.endsWith('tokens')
      ? { body: { accessToken: 't', expiresIn: 600 } }
      : (answer(method, path) ?? { body: {} }),
  );

const { returnUrl, cancelUrl } = checkoutUrls;

// The address must begin with one of the two URLs, followed by its end, a path or a query: "ping"
// right after it doesn't count, nor does a return address inside another page's query.
test.each([
  [returnUrl, 'finished'],
  [`${returnUrl}/thanks?order=1`, 'finished'],
  [`${cancelUrl}?token=1`, 'cancelled'],
  [`${returnUrl}?next=payment-webview-cancel`, 'finished'],
  [`https://pay.example/start?return=${encodeURIComponent(returnUrl)}`, undefined],
  [`https://pay.example/start?return=${returnUrl}&cancel=${cancelUrl}`, undefined],
  [`${returnUrl}ping/elsewhere`, undefined],
  ['about:blank', undefined],
])('a payment page at %s is %s', (url, end) => expect(getRedirectEnd(url)).toBe(end));

test('a charge that is refused under a success status fails, and says whose it was', async () => {
  stub(() => ({ status: 201, body: { id: 'c', status: 'Error' } }));
  // Turns the rejection into a value. If the charge succeeded instead, the result would have no
  // message and JSON.parse would throw, so the test would still fail.
  const error: Error = await postChargeCheckout(5, 'NewCheckout').catch(failure => failure);
  expect(JSON.parse(error.message)).toMatchObject({
    customMessage: 'postChargeCheckout-NewCheckout',
    orderId: 5,
  });
});

test('a form reaches the order trimmed, with the names of its city and country', async () => {
  const requests = stub(() => undefined);
  const form = {
    firstName: ' Robin ',
    lastName: 'Lee',
    addressLine1: '1 Main St',
    addressLine2: '',
    zipCode: '10001',
    city: { id: 3, name: 'New York', stateId: 33, countryId: 216 },
    state: { id: 33, countryId: 216, code: 'NY', name: 'New York' },
    country: OVCCountriesByRegion.US,
    phone: '5550100',
    email: 'robin@mirelka.example',
  };
  const patch = { orderId: 5, shippingFormData: form, billingFormData: form, isLoggedIn: false };
  // The stub's answer is no order.
  await patchCheckoutWithForm(patch).catch(() => undefined);
  expect(requests.at(-1)!.body).toMatchObject({
    email: 'robin@mirelka.example',
    shippingAddress: {
      firstName: 'Robin',
      city: { name: 'New York' },
      state: { id: 33, name: 'New York', code: 'NY' },
      country: { id: 216, name: 'United States' },
    },
  });
});

test('earlier instruments are taken off, and one that stays hinders nobody', async () => {
  const instruments = ['a', 'b', 'c'].map(id => ({ id, method: 'PayPal' }));
  const requests = stub(method => (method === 'GET' ? { body: instruments } : { status: 500 }));
  await deleteAllInstruments({ paymentIntentId: 'i', keepId: 'b' });
  // The last character of the path is enough, because the ids have one letter. "c" shows that the
  // refused deletion of "a" doesn't stop the rest.
  const deleted = requests.filter(({ method }) => method === 'DELETE').map(({ path }) => path.at(-1));
  expect(deleted).toEqual(['a', 'c']);
});
