import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useFetchUserAddresses, usePostingAddressStatus } from '@/account/addressBook/hooks';
import { doPostUserAddress } from '@/account/addressBook/operations';
import type { PatchAddressFormData } from '@/checkout/services/addressForm';
import { toPatchAddress } from '@/checkout/services/orderRequests';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { XButton } from '@/components/atoms/XButton';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { saveAddressModal } from '@/elementIds';
import { useToggle } from '@/hooks/useToggle';
import { saveAddressModalTexts } from '@/localization/texts/saveAddressModalTexts';
import { getPostingAddressStatus } from '@/session/slices/addresses';
import { useUserSetting } from '@/session/hooks';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch } from '@/store/hooks';
import { ButtonStyles } from '@/styles/buttons';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import type { FormType } from './fields';

/**
 * Saves addresses to the address book one by one, and stops at the first failure. A retry skips those that were saved.
 */
function useSaveAddresses() {
  const dispatch = useStoreDispatch();
  const { refetchUserAddresses } = useFetchUserAddresses();
  const saved = useRef(new WeakSet<PatchAddressFormData>());

  return async (addresses: PatchAddressFormData[], isWanted: () => boolean): Promise<boolean> => {
    for (const address of addresses) {
      if (!isWanted()) return false;
      if (saved.current.has(address)) continue;
      await dispatch(doPostUserAddress(toPatchAddress(address)));
      if (getPostingAddressStatus(getStoreState().user) !== 'success') return false;
      saved.current.add(address);
      refetchUserAddresses();
    }
    return true;
  };
}

function getSubtitle(formTypes: FormType[], useShippingForBilling: boolean): string {
  if (useShippingForBilling) return saveAddressModalTexts.shippingForBillingSubtitle;
  if (formTypes.length > 1) return saveAddressModalTexts.saveBothSubtitle;
  return formTypes[0] === 'Shipping'
    ? saveAddressModalTexts.onlyShippingSubtitle
    : saveAddressModalTexts.onlyBillingSubtitle;
}

type Props = {
  isVisible: boolean;
  onRequestClose: () => void;
  /** Continues the checkout. */
  onPress: () => void;
  useShippingForBilling: boolean;
  /** Addresses that are not in the address book yet. */
  newAddresses: Partial<Record<FormType, PatchAddressFormData>>;
};

/** Offers members to save new addresses in their address book. */
export function SaveAddressModal({
  isVisible,
  onRequestClose,
  onPress,
  useShippingForBilling,
  newAddresses,
}: Props) {
  const [, setShowPrompt] = useUserSetting('showSaveAddressPrompt');
  const saveAddresses = useSaveAddresses();
  const isSaving = usePostingAddressStatus() === 'loading';
  const [hasFailed, toggleFailed] = useToggle();
  const [isNotToAskAgain, toggleNotToAskAgain] = useToggle();
  /** What is being saved. Closing the window forgets it, because the form may be changed then. */
  const saving = useRef<object>(undefined);

  const close = () => {
    saving.current = undefined;
    toggleFailed(false);
    onRequestClose();
  };
  const goOn = () => {
    if (isNotToAskAgain) setShowPrompt(false);
    close();
    onPress();
  };
  const save = async () => {
    toggleFailed(false);
    saving.current = newAddresses;
    const isWanted = () => saving.current === newAddresses;
    const isSaved = await saveAddresses(Object.values(newAddresses), isWanted);
    if (!isWanted()) return;
    if (isSaved) goOn();
    else toggleFailed(true);
  };

  return (
    <MKModal
      animationType="fade"
      aria-label={saveAddressModalTexts.title}
      onRequestClose={close}
      showNav={false}
      transparent
      visible={isVisible}>
      <MKView style={[SharedStyles.centerAll, styles.backdrop]} testID={saveAddressModal.CONTAINER}>
        <MKView pAllpx={20} style={styles.card}>
          <XButton alignSelf="flex-end" iconColor="gray101s" onPress={close} />
          <MKText accessibilityRole="header" bold text={saveAddressModalTexts.title} textAlign="center" />
          <MKText
            mVpx={16}
            size={3}
            text={getSubtitle(Object.keys(newAddresses) as FormType[], useShippingForBilling)}
            textAlign="center"
          />
          <MKSelectableRow
            alignSelf="center"
            isSelected={isNotToAskAgain}
            onPress={toggleNotToAskAgain}
            showWhenNotSelected
            style={styles.choice}
            togglePosition="left">
            <MKText mLpx={8} size={3} text={saveAddressModalTexts.doNotAsk} />
          </MKSelectableRow>
          {hasFailed && (
            <MKText
              accessibilityRole="alert"
              color="red"
              mTpx={16}
              size={3}
              text={saveAddressModalTexts.errorSavingAddress}
              textAlign="center"
            />
          )}
          <MKView mTpx={20} style={styles.buttons}>
            <MKButton
              containerStyle={ButtonStyles.fullFlex}
              disabled={isSaving}
              onPress={goOn}
              testID={saveAddressModal.DONT_SAVE_BTN}
              text={saveAddressModalTexts.noThanks}
            />
            <MKButton
              backgroundColor="white"
              containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder]}
              disableType="spin"
              disabled={isSaving}
              onPress={() => void save()}
              testID={saveAddressModal.SAVE_BTN}
              text={saveAddressModalTexts.save}
            />
          </MKView>
        </MKView>
      </MKView>
    </MKModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Colors.black50, flex: 1 },
  buttons: { flexDirection: 'row', gap: 10 },
  /** Easier to hit than its text alone. */
  choice: { marginVertical: -12, paddingVertical: 12 },
  card: { backgroundColor: Colors.white, width: '95%' },
});
