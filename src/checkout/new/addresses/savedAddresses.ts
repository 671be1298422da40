import { useMutation } from '@tanstack/react-query';

import { deleteAddress, postAddress } from '@/account/addressBook/requests';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { useUserEmail, useUserId } from '@/session/hooks';
import { getActiveUserProfile } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import type { SavedAddress } from '@/types/checkout';

import { useOptimisticDelete } from '../rows/useOptimisticDelete';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

export const TEST_IDS = {
  addressRow: (id: string) => `ADDRESS_ROW_${id}`,
  deleteAddressConfirmButton: 'DELETE_ADDRESS_CONFIRM_BUTTON',
} as const;

type NewAddress = {
  setAddress: (address: PatchAddress) => void;
  refetchAddresses: (userId: number) => Promise<void>;
  /** These two are not called after the screen has been left. */
  onSuccess: () => void;
  onError: () => void;
};

/** Adds an address to the member's account, and chooses it for the order. */
export function usePostNewAddress({ setAddress, refetchAddresses, onSuccess, onError }: NewAddress) {
  const userId = useUserId();
  const email = useUserEmail();
  const { mutate, isPending } = useMutation({
    mutationFn: (address: PatchAddress) => postAddress(userId, address),
    async onSuccess(saved) {
      // Another member may have signed in meanwhile.
      if (getActiveUserProfile(getStoreState().user).id !== userId) return;
      setAddress({ ...saved, email });
      await refetchAddresses(userId);
    },
  });
  return {
    postNewAddress: (address: PatchAddress) => mutate(address, { onSuccess, onError }),
    isLoading: isPending,
  };
}

/**
 * Deletes an address from the account, after the member has confirmed it. Lists must pass their addresses through
 * `withoutDeleted`.
 */
export function useDeleteSavedAddress() {
  const userId = useUserId();
  const setAlertProps = useSetAlertProps();
  const { withoutDeleted, deleteRow } = useOptimisticDelete(async ({ id }: SavedAddress) => {
    await deleteAddress(userId, id);
    const { onAddressDelete, refetchAddresses } = useCheckoutStore.getState();
    onAddressDelete(id);
    await refetchAddresses(userId);
  });

  return {
    withoutDeleted,
    showDeleteAddressConfirmationAlert: (address: SavedAddress, onError: () => void) =>
      setAlertProps({
        title: texts.deleteAddressConfirmationTitle,
        subtitle: texts.deleteAddressConfirmationSubtitle,
        buttonProps: { text: buttonTexts.cancel },
        button2Props: {
          text: texts.delete,
          testID: TEST_IDS.deleteAddressConfirmButton,
          onPress: () => void deleteRow(address, onError),
        },
      }),
  };
}
