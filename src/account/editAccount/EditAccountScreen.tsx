import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import type { ViewInstance } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKHeading } from '@/components/atoms/MKHeading';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { MKForm } from '@/components/molecules/form/MKForm';
import type { MKFormHandle, MKFormProps } from '@/components/molecules/form/MKForm';
import { FlashBanner, useFlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { inertProps } from '@/components/molecules/overlays/layers';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { useIsSlow } from '@/hooks/timers';
import { useToggle } from '@/hooks/useToggle';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { createAccountTexts } from '@/localization/texts/createAccountTexts';
import { errorTexts } from '@/localization/texts/errorTexts';
import { resumeSentField } from '@/platform/sentField';
import { opensForTyping } from '@/platform/typeAhead';
import {
  useIsProfileLoading,
  useIsUserLoggedIn,
  useRegisteredProfile,
  useUserFullName,
} from '@/session/hooks';
import { doFetchRegisteredUserDetails } from '@/session/operations/account';
import { useStoreDispatch } from '@/store/hooks';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL } from '@/styles/layout';
import { LOW_BANNER_PTEXT } from '@/styles/typeScales';
import { typedKeys } from '@/utils/records';

import { LoginInvitation } from '../accountTab/ShopperBlocks';
import { useFormValues } from '../forms';
import { LoginModal } from '../login/LoginModal';
import { DeleteAccountRow } from './DeleteAccountRow';
import { getChangePasswordFormData, getEditAccountFormData, NO_PASSWORDS } from './fields';
import type { AccountDetails } from './fields';
import { useAskForPassword } from './useAskForPassword';
import { useSaveAccount } from './useSaveAccount';

const FORM_STYLE = { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: DEFAULT_PAD_VERTICAL };

/** One of the two forms. It doesn't scroll itself, since the screen scrolls both together. */
const SectionForm = (props: Pick<MKFormProps, 'ref' | 'data' | 'formType' | 'assignIsValid' | 'leadOn'>) => (
  <MKForm
    {...props}
    avoidKeyboard={false}
    // A browser's password manager looks for a form.
    mkViewProps={{ role: 'form' }}
    scrollViewContainerProps={{ contentContainerStyle: FORM_STYLE }}
  />
);

/**
 * The account's details and password. Guests, who can get here through a link, are asked to log in. The forms wait until
 * the login modal has closed: they refresh the profile when they mount, which ends the loading state of a running login.
 */
export function EditAccountScreen() {
  const isRegistered = useIsUserLoggedIn();
  const [isLoginVisible, toggleLogin] = useToggle();
  return (
    <>
      {isRegistered && !isLoginVisible ? (
        <AccountForms />
      ) : (
        <MKContainer useDefaultPadX>
          <LoginInvitation onPress={toggleLogin} />
        </MKContainer>
      )}
      <LoginModal onRequestClose={() => toggleLogin(false)} visible={isLoginVisible} />
    </>
  );
}

/** The shopper's details, password, and the way to have the account deleted. */
function AccountForms() {
  const profile = useRegisteredProfile();
  const isLoading = useIsProfileLoading();
  const isSlow = useIsSlow(isLoading);
  const { banner, show } = useFlashBanner();
  useRefreshedProfile(() => show(createAccountTexts.tryAgain));

  const { firstName, lastName } = useUserFullName();
  const { email = '', phoneNumber = '' } = profile ?? {};
  const knownDetails: AccountDetails = { firstName, lastName, email, phoneNumber };
  // Fields that nobody has typed in follow the profile, so that changes made on another device are not undone.
  const typed = useFormValues<Partial<AccountDetails>>({});
  const details = { ...knownDetails, ...typed.values };
  const passwords = useFormValues(NO_PASSWORDS);
  const [validity, setValidity] = useState({ EditAccount: false, ChangePassword: true });
  const assignIsValid = (isValid: boolean, formType = '') =>
    setValidity(last => ({ ...last, [formType]: isValid }));

  const { newPassword, confirmNewPassword } = passwords.values;
  const edited = typedKeys(details).filter(key => details[key] !== knownDetails[key]);
  const hasNewDetails = edited.length > 0;
  const areDetailsReady = !hasNewDetails || validity.EditAccount;
  const isPasswordReady = validity.ChangePassword && newPassword === confirmNewPassword;
  const canSubmit = areDetailsReady && isPasswordReady && (hasNewDetails || newPassword !== '');

  const detailsForm = useRef<MKFormHandle>(null);
  const passwordForm = useRef<MKFormHandle>(null);
  const submitButton = useRef<ViewInstance>(null);
  const { isSaving, save } = useSaveAccount(show);
  useFnAfterValueHasChanged(isSaving, () => {
    if (isSaving) return;
    resumeSentField(() => {
      if (banner.text === errorTexts.emailTaken) detailsForm.current?.focus('email');
      // From there the next key asks for the password again.
      else submitButton.current?.focus();
    });
  });
  const submit = useAskForPassword(currentPassword => {
    Keyboard.dismiss();
    const newDetails = hasNewDetails ? Object.fromEntries(edited.map(key => [key, details[key]])) : undefined;
    void save({ details: newDetails, newPassword, currentPassword });
  });

  return (
    <MKContainer>
      <FlashBanner {...banner} mkTextProps={LOW_BANNER_PTEXT} useDefaultPaddingV />
      <KeyboardAvoidingScrollView keyboardShouldPersistTaps="handled">
        <View {...inertProps(isSaving)}>
          <MKHeading titleType="gray">{createAccountTexts.yourDetails}</MKHeading>
          <SectionForm
            assignIsValid={assignIsValid}
            data={getEditAccountFormData(details, typed.changeText, knownDetails)}
            formType="EditAccount"
            leadOn={() => passwordForm.current?.focus('newPassword')}
            ref={detailsForm}
          />
          <MKHeading titleType="gray">{createAccountTexts.changePassword}</MKHeading>
          <SectionForm
            assignIsValid={assignIsValid}
            data={getChangePasswordFormData(passwords.values, passwords.changeText)}
            formType="ChangePassword"
            leadOn={canSubmit ? submit : undefined}
            ref={passwordForm}
          />
        </View>
        {getIsFeatureFlagEnabled('enableDeleteAccount') && (
          <>
            <MKHeading titleType="gray">{createAccountTexts.deleteAccount.label}</MKHeading>
            <DeleteAccountRow
              userEmailAddress={profile?.email ?? ''}
              userId={String(profile?.id ?? '')}
              userName={profile?.name ?? ''}
            />
          </>
        )}
      </KeyboardAvoidingScrollView>
      <MKButton
        {...opensForTyping}
        disabled={!canSubmit || isLoading || isSaving}
        disableType={isSaving || isSlow ? 'spin' : 'default'}
        onPress={submit}
        ref={submitButton}
        text={buttonTexts.submit}
        useBottomDefaults
      />
    </MKContainer>
  );
}

/** Fetches the profile, which may have been changed on another device. */
function useRefreshedProfile(onFailure: () => void) {
  const dispatch = useStoreDispatch();
  const refresh = useEffectEvent(() => dispatch(doFetchRegisteredUserDetails(true)).catch(onFailure));
  useEffect(() => void refresh(), []);
}
