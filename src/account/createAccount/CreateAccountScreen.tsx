import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKForm } from '@/components/molecules/form/MKForm';
import type { MKFormHandle } from '@/components/molecules/form/MKForm';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { inertProps } from '@/components/molecules/overlays/layers';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { sanitizeStringsInObject } from '@/localization/format/inputs';
import { createName } from '@/localization/format/names';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';
import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation, useRootRoute } from '@/navigation/screenNavigation';
import { useLeaveWhenDone } from '@/navigation/useDisableNav';
import { resumeSentField } from '@/platform/sentField';
import { useStoreDispatch } from '@/store/hooks';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { LOW_BANNER_PTEXT } from '@/styles/typeScales';

import { describeFailure, leadsHome, useFormValues } from '../forms';
import { doCreateAccount } from './doCreateAccount';
import { getCreateAccountFields, NO_VALUES } from './fields';

const FORM_STYLE = { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: DEFAULT_PAD_VERTICAL };

/** The registration form. Afterwards the shopper returns to the previous screen, or home if that one is finished. */
export function CreateAccountScreen() {
  const { goBack } = useRootNavigation();
  const { renderedByScreen, onLoginOrCreateAccount } = useRootRoute<'CreateAccountScreen'>().params ?? {};
  const dispatch = useStoreDispatch();
  const resetToHome = useResetToHome();
  const { banner, show, hide } = useFlashBanner();
  const [isSending, setIsSending] = useState(false);
  const { values, changeText } = useFormValues(NO_VALUES);
  // Whoever corrected the address and registered again meanwhile would have two accounts.
  const [leave, isLeaving] = useLeaveWhenDone(isSending, () => {
    if (leadsHome(renderedByScreen)) resetToHome();
    else goBack();
    onLoginOrCreateAccount?.();
  });
  const isBusy = isSending || isLeaving;
  const form = useRef<MKFormHandle>(null);
  // What can be refused is an address that has an account.
  useFnAfterValueHasChanged(isSending, () => {
    if (!isSending) resumeSentField(() => form.current?.focus('email'));
  });

  const register = async () => {
    const { firstName, lastName, email } = sanitizeStringsInObject(values);
    // As the login takes it.
    const { password } = values;
    const name = createName({ firstName, lastName });
    hide();
    Keyboard.dismiss();
    setIsSending(true);
    try {
      await dispatch(doCreateAccount({ firstName, lastName, name, email, password }));
      leave();
    } catch (error) {
      show(describeFailure(error));
    }
    setIsSending(false);
  };

  return (
    <MKContainer>
      <FlashBanner {...banner} mkTextProps={LOW_BANNER_PTEXT} useDefaultPaddingV />
      <MKForm
        avoidKeyboard={false}
        buttonStickyToBottom
        data={getCreateAccountFields(values, changeText)}
        formType="CreateAccount"
        mkButtonProps={{
          text: createAccountTexts.register,
          disabled: isBusy,
          disableType: isBusy ? 'spin' : 'default',
          onPress: () => void register(),
          useBottomDefaults: true,
        }}
        // A browser's password manager looks for a form. What is typed while it is being sent would be lost.
        mkViewProps={{ flex: 1, role: 'form', ...inertProps(isBusy) }}
        ref={form}
        scrollViewContainerProps={{ contentContainerStyle: FORM_STYLE }}
        useKeyboardAccessoryNav
      />
    </MKContainer>
  );
}
