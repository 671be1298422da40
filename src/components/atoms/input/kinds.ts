import type { TextInputProps } from 'react-native';
import { getCatalogRegion } from '@/localization/locale';
import { AUTOFILL } from '@/platform/autofill';

/** What an input can hold, by the words in its lower-cased key. One key can name several kinds. */
const WORDS = {
  phone: /phone/,
  zip: /zip|postal/,
  email: /email/,
  name: /name/,
  firstName: /firstname/,
  lastName: /lastname/,
  cvv: /cvv/,
  password: /password/,
  /** "newPassword", "confirmPassword" and the like: any key longer than "password" itself. */
  newPassword: /^(?=.*password).{9}/,
  address: /addressline1/,
  address2: /addressline2/,
  city: /city/,
  state: /state|region/,
  country: /country/,
};

export type InputKind = keyof typeof WORDS;

export function getInputKinds(stateKey: string): ReadonlySet<InputKind> {
  const key = stateKey.toLowerCase();
  return new Set((Object.keys(WORDS) as InputKind[]).filter(kind => WORDS[kind].test(key)));
}

type KeyboardSettings = Pick<
  TextInputProps,
  'autoCapitalize' | 'autoComplete' | 'autoCorrect' | 'keyboardType'
>;

const PLAIN = { keyboardType: 'default', autoCapitalize: 'sentences' } as const;

const KEYBOARDS: [InputKind, () => KeyboardSettings][] = [
  [
    'zip',
    () => ({
      // Canadian and British postal codes have letters.
      ...(['CA', 'GB'].includes(getCatalogRegion())
        ? { keyboardType: 'default', autoCapitalize: 'characters' }
        : { keyboardType: 'numeric', autoCapitalize: 'none' }),
      autoComplete: 'postal-code',
    }),
  ],
  ['phone', () => ({ keyboardType: 'phone-pad', autoCapitalize: 'none', autoComplete: 'tel' })],
  ['email', () => ({ keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' })],
  // Without specific values a browser fills the full name into both fields.
  ['firstName', () => ({ keyboardType: 'default', autoCapitalize: 'words', autoComplete: 'given-name' })],
  ['lastName', () => ({ keyboardType: 'default', autoCapitalize: 'words', autoComplete: 'family-name' })],
  ['name', () => ({ keyboardType: 'default', autoCapitalize: 'words', autoComplete: 'name' })],
  ['cvv', () => ({ keyboardType: 'number-pad', autoCapitalize: 'none', autoComplete: 'cc-csc' })],
  // A visible password would start with a capital letter otherwise.
  ['password', () => ({ keyboardType: 'default', autoCapitalize: 'none' })],
  [
    'address2',
    () => ({
      keyboardType: 'default',
      autoCapitalize: 'words',
      // "Apt 4b" is no word. Elsewhere iOS would no longer suggest the shopper's own data.
      autoCorrect: false,
      autoComplete: AUTOFILL.addressLine2,
    }),
  ],
  ['city', () => ({ keyboardType: 'default', autoCapitalize: 'words', autoComplete: AUTOFILL.city })],
  ['address', () => ({ ...PLAIN, autoComplete: AUTOFILL.addressLine1 })],
  ['state', () => ({ ...PLAIN, autoComplete: AUTOFILL.state })],
];

export function getKeyboardSettings(kinds: ReadonlySet<InputKind>): KeyboardSettings {
  const settings = KEYBOARDS.find(([kind]) => kinds.has(kind))?.[1]();
  return settings ?? PLAIN;
}

const CONTENT_TYPES: [InputKind, TextInputProps['textContentType']][] = [
  ['email', 'emailAddress'],
  ['city', 'addressCity'],
  ['zip', 'postalCode'],
  ['state', 'addressState'],
  ['phone', 'telephoneNumber'],
  ['address2', 'streetAddressLine2'],
  ['address', 'streetAddressLine1'],
  ['firstName', 'givenName'],
  ['lastName', 'familyName'],
  ['name', 'name'],
  // The form says by `autoComplete` whether it is a new one: both fields of a generated password must be described alike.
  ['password', undefined],
];

export function getTextContentType(kinds: ReadonlySet<InputKind>): TextInputProps['textContentType'] {
  const known = CONTENT_TYPES.find(([kind]) => kinds.has(kind));
  return known ? known[1] : 'none';
}
