import { useMemo } from 'react';

import { useIsUserLoggedIn } from '@/session/hooks';
import * as slice from '@/session/slices/addresses';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doFetchUserAddresses } from './operations';

export const usePostingAddressStatus = () =>
  useStoreSelector(({ user }) => slice.getPostingAddressStatus(user));
export const useDeletingAddressStatus = () =>
  useStoreSelector(({ user }) => slice.getDeletingAddressStatus(user));
export const useFetchingAddressStatus = () =>
  useStoreSelector(({ user }) => slice.getFetchingAddressStatus(user));
export const useFetchedUserAddresses = () =>
  useStoreSelector(({ user }) => slice.getFetchedUserAddresses(user));

/** Reads the address book again, at once or to wait for. Guests have none. */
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
