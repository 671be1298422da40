import { useMemo } from 'react';

import type { AddressBook } from '@/components/organisms/modals/AddressBookModal';
import { useIsUserLoggedIn } from '@/session/hooks';
import * as slice from '@/session/slices/addresses';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doBulkDeleteUserAddresses, doFetchUserAddresses } from './operations';

export const usePostingAddressStatus = () =>
  useStoreSelector(({ user }) => slice.getPostingAddressStatus(user));
export const useDeletingAddressStatus = () =>
  useStoreSelector(({ user }) => slice.getDeletingAddressStatus(user));
export const useFetchingAddressStatus = () =>
  useStoreSelector(({ user }) => slice.getFetchingAddressStatus(user));
export const useFetchedUserAddresses = () =>
  useStoreSelector(({ user }) => slice.getFetchedUserAddresses(user));

/** Fetches the address book again. Only the `async` variant can be awaited. Does nothing for guests. */
export function useFetchUserAddresses() {
  const dispatch = useStoreDispatch();
  const isLoggedIn = useIsUserLoggedIn();
  return useMemo(() => {
    const asyncRefetchUserAddresses = async () => {
      if (isLoggedIn) await dispatch(doFetchUserAddresses());
    };
    return { asyncRefetchUserAddresses, refetchUserAddresses: () => void asyncRefetchUserAddresses() };
  }, [dispatch, isLoggedIn]);
}

/** The data and operations for `AddressBookModal`. */
export function useAddressBook(): AddressBook {
  const dispatch = useStoreDispatch();
  const { asyncRefetchUserAddresses } = useFetchUserAddresses();
  return {
    addresses: useFetchedUserAddresses(),
    status: useFetchingAddressStatus(),
    isDeleting: useDeletingAddressStatus() === 'loading',
    deleteAddresses: ids => dispatch(doBulkDeleteUserAddresses(ids)),
    refresh: asyncRefetchUserAddresses,
  };
}
