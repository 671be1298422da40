import isEmail from 'validator/lib/isEmail';
import isISO31661Alpha2 from 'validator/lib/isISO31661Alpha2';
import isISO31661Alpha3 from 'validator/lib/isISO31661Alpha3';
import isMobilePhone from 'validator/lib/isMobilePhone';
import isPostalCode from 'validator/lib/isPostalCode';
import type { PostalCodeLocale } from 'validator/lib/isPostalCode';

import {
  validateAddressField,
  validateNewPassword,
  validatePasswordForLogin,
} from '@/localization/format/inputs';
import { getPostalLocale } from '@/localization/locale';

import type { InputKind } from './kinds';
import type { MKInputProps } from './types';

/** Whether the parent stores the text. That also applies to inputs that are filled by a picker. */
export const getInputIsControlled = ({
  onChangeText,
  onPress,
  value,
}: Pick<MKInputProps, 'onChangeText' | 'onPress' | 'value'>): boolean =>
  Boolean(onChangeText || (onPress && value !== undefined));

export const getInputIsRequired = (
  input?: Pick<MKInputProps, 'isRequired' | 'label' | 'requirementIndicator'>,
): boolean => Boolean(input?.isRequired || input?.label?.includes(input.requirementIndicator ?? '*'));

const isCountry = (value: string) =>
  isISO31661Alpha2(value) || isISO31661Alpha3(value) || value === 'United Kingdom';

const INTERNATIONAL_NUMBER = /^\+([\s()-]*\d){8,15}$/;

/** Spaces, brackets and hyphens are accepted. `isMobilePhone` refuses most landlines that have a country code. */
const isPhoneNumber = (value: string) =>
  INTERNATIONAL_NUMBER.test(value.trim()) ||
  [value.trim(), value.replace(/[^\d+]/g, '')].some(number => isMobilePhone(number, 'any'));

/** Whether it is a postal code of this region. */
export function isZipCode(value: string): boolean {
  const locale = getPostalLocale() as PostalCodeLocale;
  // The first half of a British one passes the check too.
  const isWhole = locale !== 'GB' || /\d[a-z]{2}$/i.test(value.trim());
  return isWhole && isPostalCode(value.trim(), locale);
}

/** In their order: where a key names several kinds, the last one decides. */
const RULES: [InputKind, (value: string) => boolean][] = [
  ['password', validatePasswordForLogin],
  ['newPassword', validateNewPassword],
  ['name', () => true],
  ['zip', isZipCode],
  ['phone', isPhoneNumber],
  ['email', value => isEmail(value.trim())],
  ['country', isCountry],
  ['city', value => value !== ''],
  ['state', value => value !== ''],
];

function fitsKinds(value: string, kinds: ReadonlySet<InputKind>): boolean {
  // Names can't be empty, whatever other kinds the key contains.
  if (kinds.has('name') && value.trim() === '') return false;
  const rule = RULES.findLast(([kind]) => kinds.has(kind))?.[1];
  return rule ? rule(value) : true;
}

interface Circumstances {
  /** Lenient validation accepts a field that the shopper hasn't left yet. */
  isLenient: boolean;
  hasUnfocused: boolean;
  /** What was found at the last change, for an input that keeps its own text. */
  lastIsValid?: boolean;
}

export function getIsValid(
  input: MKInputProps,
  kinds: ReadonlySet<InputKind>,
  value: string,
  { isLenient, hasUnfocused, lastIsValid }: Circumstances,
): boolean {
  if (input.isCustomInput) return !input.error;

  const isForgiven = isLenient && !hasUnfocused;
  const isRequired = getInputIsRequired({ isRequired: input.isRequired, label: input.label });
  if (kinds.has('address') || kinds.has('address2')) {
    const { customValidator = validateAddressField } = input;
    return !isRequired || isForgiven || (value !== '' && customValidator(value));
  }
  if (!isLenient && !getInputIsControlled(input)) {
    if (lastIsValid !== undefined) return lastIsValid;
    if (isRequired && value === '') return false;
  }
  if (isForgiven) return true;
  return input.customValidator ? input.customValidator(value) : fitsKinds(value, kinds);
}
