import { doForgetMembersAddresses, formCacheReducer, formCacheTransform } from './formCache';

const TEXTS = {
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  addressLine2: '',
  zipCode: '12207',
  phone: '5550100',
  email: 'robin@shop.example',
};
const NEW_YORK = { id: 33, countryId: 216, code: 'NY', name: 'New York' };
const ALBANY = { id: 3, name: 'Albany', stateId: 33, countryId: 216 };
const COUNTRY = {
  code: 'US',
  name: 'United States',
  platformId: 216,
  structures: ['/en-us'],
  isDefault: false,
};
const ADDRESS = { ...TEXTS, city: 'Albany', state: NEW_YORK };

test.each([
  ['stored by an earlier version, with the platform’s records', { city: ALBANY, country: COUNTRY }, {}],
  ['without a field that is new', { addressLine2: undefined }, {}],
  ['with a state that is not known any more', { state: { name: 'New York' } }, { state: undefined }],
])('an address %s comes back after an update', (_, kept, expected) => {
  const address = { ...ADDRESS, ...kept };
  const { checkout } = formCacheTransform({ checkout: { US: { Shipping: address }, CN: address } });
  expect(checkout.US!.Shipping).toEqual({ ...ADDRESS, ...expected });
  expect(checkout.CN).toMatchObject(TEXTS);
});

test('only what was typed or chosen is kept, and the other form stays as it was', () => {
  const empty = formCacheTransform({});
  const type = (form: string, street: string) => ({
    type: 'FORM_CACHE/SET_FORM_CACHE',
    payload: {
      regionCode: 'US',
      isMember: false,
      [form]: { ...ADDRESS, addressLine1: street, country: COUNTRY },
    },
  });
  const shipped = formCacheReducer(empty, type('Shipping', '1 Main St'));
  const { checkout } = formCacheReducer(shipped, type('Billing', '2 Bill Rd'));
  expect(checkout.US).toEqual({ Shipping: ADDRESS, Billing: { ...ADDRESS, addressLine1: '2 Bill Rd' } });
});

test('a member’s logout leaves only what guests have typed', () => {
  const type = (street: string, isMember: boolean) => ({
    type: 'FORM_CACHE/SET_FORM_CACHE',
    payload: {
      regionCode: 'GB',
      isMember,
      logouts: 0,
      Shipping: { ...ADDRESS, addressLine1: street, country: COUNTRY },
    },
  });
  const earlier = formCacheTransform({ checkout: { US: { Shipping: ADDRESS }, CN: ADDRESS } });
  const actions = [type('1 Guest Rd', false), type('2 Member Rd', true)];
  const typed = actions.reduce(formCacheReducer, earlier);
  expect(typed.checkout.GB!.Shipping.addressLine1).toBe('2 Member Rd');

  // In another browser tab, the member's form is still open.
  const { checkout } = [doForgetMembersAddresses(), type('3 Member Rd', true)].reduce(
    formCacheReducer,
    formCacheTransform(typed),
  );
  expect(checkout.GB!.Shipping.addressLine1).toBe('1 Guest Rd');
  expect([checkout.US!.Shipping.addressLine1, checkout.CN!.addressLine1]).toEqual(['', '']);
});
