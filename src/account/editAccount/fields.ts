import type { MKInputProps } from '@/components/atoms/input/types';
import { validateNewPassword } from '@/localization/format/inputs';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';

type OnChangeText = MKInputProps['onChangeText'];

export type AccountDetails = { firstName: string; lastName: string; email: string; phoneNumber: string };

export const NO_PASSWORDS = { newPassword: '', confirmNewPassword: '' };
type NewPasswords = typeof NO_PASSWORDS;

const DETAILS = ['firstName', 'lastName', 'email', 'phoneNumber'] as const;
const LONGEST: Partial<Record<keyof AccountDetails, number>> = { firstName: 20, phoneNumber: 40 };

export const getEditAccountFormData = (
  values: AccountDetails,
  onChangeText: OnChangeText,
  knownValues: AccountDetails,
): MKInputProps[] =>
  DETAILS.map(stateKey => ({
    stateKey,
    ...createAccountTexts[stateKey],
    value: values[stateKey],
    onChangeText,
    autoCorrect: false,
    maxLength: LONGEST[stateKey],
    // Names in one word have no last name. The field may then stay empty.
    ...(stateKey === 'lastName' && !knownValues.lastName && { customValidator: () => true }),
  }));

/** The new password has to follow the rules, and its confirmation has to be equal. Both may stay empty. */
export function getChangePasswordFormData(values: NewPasswords, onChangeText: OnChangeText): MKInputProps[] {
  const { newPassword, confirmNewPassword } = values;
  const common = { onChangeText, autoComplete: 'new-password', autoCorrect: false } as const;
  return [
    {
      stateKey: 'newPassword',
      ...createAccountTexts.newPassword,
      ...common,
      value: newPassword,
      isRequired: newPassword !== '',
      customValidator: validateNewPassword,
    },
    {
      stateKey: 'confirmNewPassword',
      ...createAccountTexts.confirmNewPassword,
      ...common,
      value: confirmNewPassword,
      isRequired: newPassword !== '' && confirmNewPassword !== '',
      customValidator: text => text === newPassword,
    },
  ];
}
