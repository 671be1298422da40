/*
 * Connects React components to the session state in the store. Reading mostly goes through one
 * helper that hands a selector the user slice, so that a component depends on just the value it
 * asks for. Writing goes through memoised callbacks that dispatch an action or start an operation
 * and return nothing, so a component learns the outcome from the store and not from the call.
 */
import { useCallback, useMemo } from 'react';

import { usePrevious } from '@/hooks/valueChanges';
import type { Action } from '@/store/actions';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doFetchRegisteredUserDetails } from './operations/account';
import * as flags from './slices/flags';
import * as profile from './slices/profile';
import { doSetUserSetting, getUserSaveAddressPromptFlag, getUserSettings } from './slices/settings';
import type { UserSettings } from './slices/settings';
import type { UserState } from './userState';

/** Renders again only when the selected value has changed. */
const useUserSelector = <Result>(select: (user: UserState) => Result) =>
  useStoreSelector(({ user }) => select(user));

export const useUser = () => useStoreSelector(({ user }) => user);
export const useUserProfile = () => useUserSelector(profile.getActiveUserProfile);
export const useGuestProfile = () => useUserSelector(profile.getGuestProfile);
export const useRegisteredProfile = () => useUserSelector(profile.getRegisteredProfile);
export const useUserId = () => useUserSelector(user => profile.getActiveUserProfile(user).id);
export const useBagId = () => useUserSelector(profile.getBagId);
/**
 * A guest has no registered profile, so the access is optional and the result is then undefined.
 */
export const useUserEmail = () => useUserSelector(user => profile.getRegisteredProfile(user)?.email);
export const useUserFullName = () => useUserSelector(profile.getUserFullName);
export const useIsUserLoggedIn = () => useUserSelector(profile.getIsRegisteredUser);
export const useIsProfileLoading = () => useUserSelector(profile.getIsProfileLoading);
export const useUserProfileError = () => useUserSelector(profile.getUserProfileError);

/** Updates when the user changes, not with the clock: an expired guest counts as initialised until then. */
export function useIsUserInitialized() {
  const user = useUser();
  return useMemo(() => profile.getIsUserInitialized(user), [user]);
}

/**
 * The option is unpacked to a boolean before it becomes a dependency. A caller may therefore pass
 * a new object literal in each render and still get the same callback, which matters when an
 * effect depends on it.
 */
export function useFetchRegisteredUserDetails({ setLoadingFalseOnSuccess = false } = {}) {
  const dispatch = useStoreDispatch();
  return useCallback(() => {
    // The operation throws again after it has recorded the failure in the store. Without this
    // catch, the rejection would go unhandled, because the callback doesn't return the promise.
    dispatch(doFetchRegisteredUserDetails(setLoadingFalseOnSuccess)).catch(() => undefined);
  }, [dispatch, setLoadingFalseOnSuccess]);
}

/** A setting, and the function that changes it. */
export function useUserSetting(setting: keyof UserSettings) {
  const dispatch = useStoreDispatch();
  const value = useUserSelector(user => getUserSettings(user)[setting]);
  // Stays the same function until another setting is passed in, although the array around it is
  // new in each render.
  const change = useCallback(
    (bool: boolean) => void dispatch(doSetUserSetting({ setting, bool })),
    [dispatch, setting],
  );
  return [value, change] as const;
}

export const useUserSaveAddressPromptFlag = () => useUserSelector(getUserSaveAddressPromptFlag);

export const useUserFlags = () => useUserSelector(flags.getUserFlags);
export const useOnboardingFlags = () => useUserSelector(flags.getAllOnboardingFlags);
export const useIsUserPastOnboarding = () => useUserSelector(flags.getUserHasPassedOnboarding);

/** True only in the render right after onboarding was completed. */
export function useUserJustPassedOnboarding() {
  const hasPassed = useIsUserPastOnboarding();
  const hadPassed = usePrevious(hasPassed);
  return hasPassed && !hadPassed;
}

/**
 * The action creator is a dependency of the callback, so it has to be a stable reference, like the
 * module-level creators below. An inline function would give a new callback in each render.
 */
function useBoundAction<Payload>(create: (payload: Payload) => Action<Payload>) {
  const dispatch = useStoreDispatch();
  return useCallback((payload: Payload) => void dispatch(create(payload)), [create, dispatch]);
}

export const useSetUserFlag = () => useBoundAction(flags.doSetUserFlag);
export const useSetUserOnboardingFlag = () => useBoundAction(flags.doSetUserOnboardingFlag);
export const useSetAllUserOnboardingFlags = () => useBoundAction(flags.doSetAllUserOnboardingFlags);
export const useSetUserDateTimeFlag = () => useBoundAction(flags.doSetUserDateTimeFlag);
export const useSetUserPublicIp = () => useBoundAction(flags.doSetUserPublicIp);
