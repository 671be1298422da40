import { doLoginSuccess, doPostGuestUserSuccess, doPostRegisteredUserSuccess } from '@/session/actions';
import { GUEST, MEMBER, openApp } from '@/testing/openApp';

import {
  doForgetMembersAddresses,
  doSetCheckoutFormCache,
  formCacheTransform,
  getCheckoutFormCacheForCurrentRegion,
} from './formCache';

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
  const forms = { US: { Shipping: address }, CN: address };
  const { byGuests, byMember } = formCacheTransform({ byGuests: forms, byMember: { 1: forms } });
  expect(byGuests.US!.Shipping).toEqual({ ...ADDRESS, ...expected });
  expect(byGuests.CN).toMatchObject(TEXTS);
  expect(byMember[1]).toEqual(byGuests);
});

const type = (form: 'Shipping' | 'Billing', addressLine1: string) =>
  doSetCheckoutFormCache({ [form]: { ...ADDRESS, addressLine1, country: COUNTRY } });

test('only what was typed or chosen is kept, and the other form stays as it was', () => {
  const { store } = openApp();
  store.dispatch(type('Shipping', '1 Main St'));
  store.dispatch(type('Billing', '2 Bill Rd'));
  expect(getCheckoutFormCacheForCurrentRegion(store.getState())).toEqual({
    Shipping: ADDRESS,
    Billing: { ...ADDRESS, addressLine1: '2 Bill Rd' },
  });
});

test('what a member types is for that member alone, until the logout', () => {
  const { store } = openApp();
  const become = {
    guest: () => store.dispatch(doPostGuestUserSuccess({ res: GUEST })),
    robin: () => store.dispatch(doLoginSuccess(MEMBER)),
    kim: () => store.dispatch(doLoginSuccess({ ...MEMBER, id: 2 })),
  };
  const findStreet = (shopper: keyof typeof become) => {
    become[shopper]();
    return getCheckoutFormCacheForCurrentRegion(store.getState())!.Shipping.addressLine1;
  };
  store.dispatch(type('Shipping', '1 Guest Rd'));
  expect(findStreet('robin')).toBe('');
  store.dispatch(type('Shipping', '2 Robin Rd'));
  expect(findStreet('guest')).toBe('1 Guest Rd');
  expect(findStreet('kim')).toBe('');
  store.dispatch(type('Shipping', '3 Kim Rd'));
  expect(findStreet('robin')).toBe('2 Robin Rd');

  store.dispatch(doForgetMembersAddresses());
  expect(findStreet('robin')).toBe('');
  expect(findStreet('guest')).toBe('1 Guest Rd');
  expect(findStreet('kim')).toBe('3 Kim Rd');
});

test('a guest’s new account takes over the addresses with its own e-mail address', () => {
  const { store } = openApp();
  const findStreets = () => {
    const { Shipping, Billing } = getCheckoutFormCacheForCurrentRegion(store.getState())!;
    return [Shipping.addressLine1, Billing.addressLine1];
  };
  const Shipping = { ...ADDRESS, email: 'Robin@shop.example', country: COUNTRY };
  const Billing = { ...ADDRESS, addressLine1: '2 Kim Rd', email: 'kim@shop.example', country: COUNTRY };
  store.dispatch(doSetCheckoutFormCache({ Shipping, Billing }));
  store.dispatch(doPostRegisteredUserSuccess({ ...MEMBER, password: 'Sneakers-1' }));
  expect(findStreets()).toEqual(['1 Main St', '']);
  store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
  expect(findStreets()).toEqual(['', '2 Kim Rd']);
});
