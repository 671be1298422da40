import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';

/** Asks for the current password, which the platform requires for every change. */
export function useAskForPassword(onAnswer: (currentPassword: string) => void) {
  const setAlertProps = useSetAlertProps();
  return () =>
    setAlertProps({
      title: createAccountTexts.pleaseConfirm,
      subtitle: createAccountTexts.enterCurrentPassword,
      inputProps: {
        stateKey: 'password',
        'aria-label': createAccountTexts.currentPassword.label,
        isRequired: true,
        autoComplete: 'current-password',
        autoFocus: true,
        subContainerStyle: { width: '100%' },
        textAlign: 'center',
      },
      buttonProps: { text: buttonTexts.cancel },
      button2Props: { text: buttonTexts.apply, onPress: ({ inputValue }) => onAnswer(inputValue) },
    });
}
