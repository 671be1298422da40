import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { deleteAddress, postAddress } from '@/account/addressBook/requests';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { useUserEmail, useUserId } from '@/session/hooks';
import { getActiveUserProfile } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import type { SavedAddress } from '@/types/checkout';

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

/** Takes an address out of the account once the member has said yes. It leaves the lists at once. */
export function useDeleteSavedAddress() {
  const userId = useUserId();
  const setAlertProps = useSetAlertProps();
  const [idsOnTheWayOut, setIdsOnTheWayOut] = useState<string[]>([]);

  const remove = async ({ id }: SavedAddress, onError: () => void) => {
    setIdsOnTheWayOut(ids => [...ids, id]);
    try {
      await deleteAddress(userId, id);
      const { onAddressDelete, refetchAddresses } = useCheckoutStore.getState();
      onAddressDelete(id);
      await refetchAddresses(userId);
    } catch {
      onError();
    }
    setIdsOnTheWayOut(ids => ids.filter(other => other !== id));
  };

  return {
    /** For the lists: what is still there. */
    withoutDeleted: (addresses: SavedAddress[]) => addresses.filter(({ id }) => !idsOnTheWayOut.includes(id)),
    showDeleteAddressConfirmationAlert: (address: SavedAddress, onError: () => void) =>
      setAlertProps({
        title: texts.deleteAddressConfirmationTitle,
        subtitle: texts.deleteAddressConfirmationSubtitle,
        buttonProps: { text: buttonTexts.cancel },
        button2Props: {
          text: texts.delete,
          testID: TEST_IDS.deleteAddressConfirmButton,
          onPress: () => void remove(address, onError),
        },
      }),
  };
}
