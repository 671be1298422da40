import { getInputKinds, getKeyboardSettings, getTextContentType } from './kinds';
import type { MKInputProps } from './types';
import { getInputIsRequired, getIsValid } from './validity';

let mockRegion = 'US';
jest.mock('@/localization/locale', () => ({
  ...jest.requireActual('@/localization/locale'),
  getCatalogRegion: () => mockRegion,
  getPostalLocale: () => (mockRegion === 'CN' ? 'any' : mockRegion),
}));
afterEach(() => {
  mockRegion = 'US';
});

test.each([
  ['phoneNumber', 'phone-pad', 'tel', 'telephoneNumber'],
  ['zipCode', 'numeric', 'postal-code', 'postalCode'],
  ['email', 'email-address', 'email', 'emailAddress'],
  ['firstName', 'default', 'given-name', 'givenName'],
  ['fullName', 'default', 'name', 'name'],
  ['cvv-input', 'number-pad', 'cc-csc', 'none'],
  ['addressLine1', 'default', 'street-address', 'streetAddressLine1'],
  ['state', 'default', 'postal-address-region', 'addressState'],
  ['city', 'default', 'postal-address-locality', 'addressCity'],
  ['password', 'default', undefined, undefined],
  ['confirmPassword', 'default', undefined, undefined],
])('%s gets the keyboard %s', (stateKey, keyboardType, autoComplete, contentType) => {
  const kinds = getInputKinds(stateKey);
  expect(getKeyboardSettings(kinds)).toMatchObject({ keyboardType, ...(autoComplete && { autoComplete }) });
  expect(getTextContentType(kinds)).toBe(contentType);
});

test('postal codes with letters get a keyboard with letters', () => {
  mockRegion = 'GB';
  expect(getKeyboardSettings(getInputKinds('zipCode')).keyboardType).toBe('default');
});

const validate = (input: MKInputProps, value: string, circumstances = {}) =>
  getIsValid(input, getInputKinds(input.stateKey), value, {
    isLenient: false,
    hasUnfocused: true,
    ...circumstances,
  });

test.each([
  ['password', '123456 ', false],
  ['password', '1234567', true],
  ['newPassword', '12345678', false],
  ['newPassword', 'Abc12345', true],
  ['firstName', '  ', false],
  ['zipCode', '97201 ', true],
  ['zipCode', 'SW1A 1AA', false],
  ['phoneNumber', '+1 503 555 0142', true],
  ['phoneNumber', '07911 123456', true],
  ['phoneNumber', '+44 20 7946 0958', true],
  ['phoneNumber', '+44 (0)7700 900123', true],
  ['phoneNumber', '+86 10-6552-9988', true],
  ['phoneNumber', '+44 20 79', false],
  ['phoneNumber', '+44 20 7946 0958 5552 21', false],
  ['phoneNumber', '12', false],
  ['email', ' shopper@mirelka.example ', true],
  ['email', 'shopper@', false],
  ['country', 'US', true],
  ['country', 'USA', true],
  ['country', 'United Kingdom', true],
  ['country', 'United States', false],
  ['region', '', false],
  ['region', 'Oregon', true],
  ['feedback', '', true],
])('%s "%s" is valid: %p', (stateKey, value, isValid) => {
  expect(validate({ stateKey, onChangeText: () => {} }, value)).toBe(isValid);
});

test('a British postal code has two halves', () => {
  mockRegion = 'GB';
  const codes = ['SW1A 1AA', 'n19gu ', 'SW1A', 'E1'];
  expect(codes.map(code => validate({ stateKey: 'zipCode' }, code))).toEqual([true, true, false, false]);
});

test('any postal code will do in China', () => {
  mockRegion = 'CN';
  expect(validate({ stateKey: 'zipCode' }, 'SW1A 1AA')).toBe(true);
});

test.each<[string, MKInputProps, string, object, boolean]>([
  ['a custom input listens to its owner only', { stateKey: 'email', isCustomInput: true }, '', {}, true],
  ['... also when it is wrong', { stateKey: 'email', isCustomInput: true, error: true }, 'a@b.co', {}, false],
  ['an optional address line is always valid', { stateKey: 'addressLine2' }, 'PO Box 12', {}, true],
  [
    'parcels go to no post-office box',
    { stateKey: 'addressLine1', label: 'Street*' },
    'PO Box 12',
    {},
    false,
  ],
  ['a required text can be anything but missing', { stateKey: 'note', isRequired: true }, '', {}, false],
  [
    'an owner that keeps the text judges a missing one itself',
    { stateKey: 'note', isRequired: true, onChangeText: () => {} },
    '',
    {},
    true,
  ],
  [
    'a field that is still being filled in is not blamed',
    { stateKey: 'email' },
    'shopper@',
    { isLenient: true, hasUnfocused: false },
    true,
  ],
  [
    'the validator of the owner replaces the rule',
    { stateKey: 'email', customValidator: () => true },
    'x',
    {},
    true,
  ],
  ['the last finding stands', { stateKey: 'email' }, 'a@b.co', { lastIsValid: false }, false],
])('%s', (_, input, value, circumstances, isValid) => {
  expect(validate(input, value, circumstances)).toBe(isValid);
});

test('a star in the label makes an input required, or the mark that its owner uses', () => {
  expect(getInputIsRequired({ label: 'Email*' })).toBe(true);
  expect(getInputIsRequired({ label: 'Email (!)', requirementIndicator: '(!)' })).toBe(true);
  expect(getInputIsRequired({ label: 'Email*', requirementIndicator: '(!)' })).toBe(false);
  expect(getInputIsRequired()).toBe(false);
});
