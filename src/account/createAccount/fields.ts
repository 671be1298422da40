import type { MKInputProps } from '@/components/atoms/input/types';
import { validateNewPassword } from '@/localization/format/inputs';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';

export const NO_VALUES = { firstName: '', lastName: '', email: '', password: '', confirmPassword: '' };

type CreateAccountValues = typeof NO_VALUES;

/** The inputs of the registration form. The confirmation is validated again whenever the password changes. */
export function getCreateAccountFields(
  values: CreateAccountValues,
  onChangeText: MKInputProps['onChangeText'],
): MKInputProps[] {
  const { password } = values;
  const describe = (stateKey: keyof CreateAccountValues, rest: Partial<MKInputProps>): MKInputProps => ({
    stateKey,
    ...createAccountTexts[stateKey],
    value: values[stateKey],
    onChangeText,
    autoCorrect: false,
    ...rest,
  });
  return [
    describe('firstName', { maxLength: 20 }),
    describe('lastName', {}),
    describe('email', {}),
    describe('password', { autoComplete: 'new-password', customValidator: validateNewPassword }),
    describe('confirmPassword', {
      autoComplete: 'new-password',
      customValidator: text => text === password,
      shouldSubmit: true,
    }),
  ];
}
