import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { createSelector } from 'reselect';

import type { GuestProfile, RegisteredProfile } from '../types';
import type { UserState } from '../userState';
import { getSplitNameFromFullName } from './names';

/** A guest with less time left than this is replaced, so that none runs out while someone shops. */
const MIN_GUEST_MINUTES = 60;

const getMinutesLeft = ({ expiryDate }: GuestProfile) =>
  differenceInMinutes(new Date(expiryDate), new Date());

export const isGuestProfileValid = (guest?: GuestProfile): guest is GuestProfile =>
  !!guest && getMinutesLeft(guest) > MIN_GUEST_MINUTES;

export const isRegisteredProfile = (
  profile: GuestProfile | RegisteredProfile,
): profile is RegisteredProfile => (profile as RegisteredProfile).email !== undefined;

/** All below take the `user` slice. */
export const getOvcProfile = (user: UserState) => user.ovcProfile;
export const getIsProfileLoading = (user: UserState) => user.ovcProfile.isLoading;
export const getUserProfileError = (user: UserState) => user.ovcProfile.error;
export const getRegisteredProfile = (user: UserState) => user.ovcProfile.registered;
export const getIsRegisteredUser = (user: UserState) => !!user.ovcProfile.registered;

export const getGuestProfile = ({ ovcProfile: { guest } }: UserState) =>
  isGuestProfileValid(guest) ? guest : undefined;

/** Within two minutes the guest will count as none, which closes the shop. */
export const getIsGuestRunningOut = ({ ovcProfile: { guest } }: UserState) =>
  !!guest && getMinutesLeft(guest) <= MIN_GUEST_MINUTES + 2;

export const getIsValidGuestUser = (user: UserState) => !getIsRegisteredUser(user) && !!getGuestProfile(user);
export const getIsUserInitialized = (user: UserState) => getIsRegisteredUser(user) || !!getGuestProfile(user);
export const shouldInitGuestUser = (user: UserState) => !getIsUserInitialized(user);

/** Fails before the user is initialised; callers that may run earlier ask `getIsUserInitialized` first. */
export function getActiveUserProfile(user: UserState): RegisteredProfile | GuestProfile {
  const profile = getRegisteredProfile(user) ?? getGuestProfile(user);
  if (!profile) {
    throw new Error(
      'Must have either a guest or registered user profile at all times. Check the call stack.',
    );
  }
  return profile;
}

export const getBagId = (user: UserState) => getActiveUserProfile(user).bagId;
export const getWishlistId = (user: UserState) => getActiveUserProfile(user).wishlistId;

export const getUserFullName = createSelector([getRegisteredProfile], registered =>
  getSplitNameFromFullName(registered?.name),
);
