import { useIsFocused } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import { deleteAddress, postAddress } from '@/account/addressBook/requests';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { useDisableNav } from '@/navigation/useDisableNav';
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

/** Another member may have signed in since. */
const isPresent = (userId: number) => getActiveUserProfile(getStoreState().user).id === userId;

type NewAddress = {
  setAddress: (address: PatchAddress) => void;
  refetchAddresses: (userId: number) => Promise<void>;
  /** Called while the screen is in front: at once, or when the shopper returns to it. */
  onSuccess: () => void;
  onError: () => void;
};

/**
 * Adds an address to the member's account, and chooses it for the order. Meanwhile the screen can't be left: the order
 * learns of the choice when the checkout's first page is opened. A form that saves again corrects its own address.
 */
export function usePostNewAddress({ setAddress, refetchAddresses, onSuccess, onError }: NewAddress) {
  const userId = useUserId();
  const email = useUserEmail();
  const savedId = useRef<string>(undefined);
  const { mutate, isPending, isSuccess, reset } = useMutation({
    mutationFn: (address: PatchAddress) => postAddress(userId, address),
    onSuccess(saved) {
      if (!isPresent(userId)) return;
      setAddress({ ...saved, email });
      useCheckoutStore.setState(({ userAddresses }) => ({ userAddresses: [saved, ...userAddresses] }));
      const correctedId = savedId.current;
      savedId.current = saved.id;
      void discard(correctedId).then(() => refetchAddresses(userId));
    },
  });
  useDisableNav(isPending);
  const discard = async (addressId?: string) => {
    if (!addressId) return;
    useCheckoutStore.getState().onAddressDelete(addressId);
    // An address that stays is offered again.
    await deleteAddress(userId, addressId).catch(() => undefined);
  };

  const isFocused = useIsFocused();
  const goOn = useEffectEvent(() => {
    reset();
    onSuccess();
  });
  useEffect(() => {
    if (isSuccess && isFocused) goOn();
  }, [isSuccess, isFocused]);

  return {
    postNewAddress: (address: PatchAddress) => mutate(address, { onError }),
    isLoading: isPending,
  };
}

async function remove(userId: number, addressId: string): Promise<void> {
  const { shippingAddress, setShippingAddress } = useCheckoutStore.getState();
  const wasChosen = shippingAddress?.id === addressId;
  // Until it is deleted, it could still get the parcel.
  if (wasChosen) setShippingAddress(undefined);
  try {
    await deleteAddress(userId, addressId);
  } catch (error) {
    const { shippingAddress: chosenSince, patchCheckout } = useCheckoutStore.getState();
    if (wasChosen && !chosenSince && isPresent(userId)) {
      setShippingAddress(shippingAddress);
      void patchCheckout(true);
    }
    throw error;
  }
  const { onAddressDelete, refetchAddresses } = useCheckoutStore.getState();
  onAddressDelete(addressId);
  await refetchAddresses(userId);
}

/**
 * Deletes an address from the account, after the member has confirmed it. Lists must pass their addresses through
 * `withoutDeleted`.
 */
export function useDeleteSavedAddress() {
  const userId = useUserId();
  const setAlertProps = useSetAlertProps();
  const { withoutDeleted, deleteRow } = useOptimisticDelete(({ id }: SavedAddress) => remove(userId, id));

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
