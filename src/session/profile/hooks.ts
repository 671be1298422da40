import { useCallback, useEffect, useMemo } from 'react';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doFetchRegisteredUserDetails } from '../operations/doFetchRegisteredUserDetails';
import { doPostGuestUser } from '../operations/doPostGuestUser';
import {
  getActiveUserProfile,
  getBagId,
  getGuestProfile,
  getIsProfileLoading,
  getIsRegisteredUser,
  getIsUserInitialized,
  getRegisteredProfile,
  getUserFullName,
  getUserProfileError,
} from './selectors';

export const useUser = () => useStoreSelector(state => state.user);
export const useUserProfile = () => useStoreSelector(state => getActiveUserProfile(state.user));
export const useGuestProfile = () => useStoreSelector(state => getGuestProfile(state.user));
export const useRegisteredProfile = () => useStoreSelector(state => getRegisteredProfile(state.user));
export const useUserId = () => useStoreSelector(state => getActiveUserProfile(state.user).id);
export const useBagId = () => useStoreSelector(state => getBagId(state.user));
export const useUserEmail = () => useStoreSelector(state => getRegisteredProfile(state.user)?.email);
export const useUserFullName = () => useStoreSelector(state => getUserFullName(state.user));
export const useIsUserLoggedIn = () => useStoreSelector(state => getIsRegisteredUser(state.user));
export const useIsProfileLoading = () => useStoreSelector(state => getIsProfileLoading(state.user));
export const useUserProfileError = () => useStoreSelector(state => getUserProfileError(state.user));

/** Follows the user, not the clock: a guest that runs out counts until the user next changes. */
export function useIsUserInitialized() {
  const user = useUser();
  return useMemo(() => getIsUserInitialized(user), [user]);
}

export function useInitializeUser({ callInitializationFunction = false } = {}) {
  const dispatch = useStoreDispatch();
  const isUserInitialized = useIsUserInitialized();
  const initializeUser = useCallback(() => dispatch(doPostGuestUser()), [dispatch]);

  useEffect(() => {
    // The failure shows through the profile's error.
    if (callInitializationFunction) initializeUser().catch(() => undefined);
    // Once, when the screen is first shown.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return { isUserInitialized, initializeUser };
}

export function useFetchRegisteredUserDetails({ setLoadingFalseOnSuccess = false } = {}) {
  const dispatch = useStoreDispatch();
  return useCallback(() => {
    dispatch(doFetchRegisteredUserDetails(setLoadingFalseOnSuccess)).catch(() => undefined);
  }, [dispatch, setLoadingFalseOnSuccess]);
}
