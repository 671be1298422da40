import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { createSelector } from 'reselect';

import { getSplitNameFromFullName } from '@/localization/format/names';
import { errorTexts } from '@/localization/texts/errorTexts';
import { loginModalTexts } from '@/localization/texts/loginModalTexts';
import { createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';

import * as actions from '../actions';
import { accountShape, guestShape } from '../requests';
import type { Credentials, GuestProfile, RegisteredProfile } from '../requests';
import type { UserState } from '../userState';

/** Who the shopper is: a member, or else the guest that the platform made for this device. */
export type OvcProfileState = {
  /** A login, logout, registration, refresh, patch or password change is running. */
  isLoading: boolean;
  /** What the last failed profile operation tells the shopper. */
  error?: string;
  guest?: GuestProfile;
  /** A checkout is open. Its order belongs to the guest, who therefore counts as valid until it is replaced. */
  isGuestKept?: boolean;
  /** Never holds the password. */
  registered?: RegisteredProfile;
};

declare module '@/session/userState' {
  interface UserState {
    ovcProfile: OvcProfileState;
  }
}

const INITIAL_PROFILE_STATE: OvcProfileState = { isLoading: false };

function withoutPassword({ password: _, ...profile }: RegisteredProfile & Partial<Credentials>) {
  return profile;
}

const change = (profile: OvcProfileState, changes: Partial<RegisteredProfile>): OvcProfileState => ({
  ...profile,
  isLoading: false,
  registered: profile.registered && withoutPassword({ ...profile.registered, ...changes }),
});

export const ovcProfileReducer = createReducer(INITIAL_PROFILE_STATE, [
  on(
    [
      actions.doLoginRequest,
      actions.doPostRegisteredUserRequest,
      actions.doFetchRegisteredUserDetailsRequest,
      actions.doPatchRegisteredUserProfileRequest,
      actions.doPostNewPasswordRequest,
      actions.doBeginLogoutUser,
    ],
    profile => ({ ...profile, isLoading: true, error: undefined }),
  ),
  on([actions.doEndLogin, actions.doEndLogoutUser], profile => ({ ...profile, isLoading: false })),

  // During a logout, loading continues until the new guest's bag and wishlist have arrived.
  on(actions.doPostGuestUserSuccess, (_, { res, isLoggingOut = false }) => ({
    isLoading: isLoggingOut,
    guest: res,
  })),
  on(actions.doKeepGuest, (profile, isGuestKept) =>
    profile.isGuestKept === isGuestKept ? profile : { ...profile, isGuestKept },
  ),
  on(actions.doLoginSuccess, ({ isLoading }, registered) => ({
    isLoading,
    registered: withoutPassword(registered),
  })),
  on(actions.doPostRegisteredUserSuccess, (_, registered) => ({
    isLoading: false,
    registered: withoutPassword(registered),
  })),
  on(
    actions.doFetchRegisteredUserDetailsSuccess,
    ({ isLoading }, { res, setLoadingFalseOnSuccess = false }) => ({
      isLoading: isLoading && !setLoadingFalseOnSuccess,
      registered: withoutPassword(res),
    }),
  ),

  on(actions.doPostNewPasswordSuccess, (profile, { username, userId }) =>
    change(profile, { email: username, id: userId }),
  ),
  on(actions.doPatchRegisteredUserProfileSuccess, (profile, { email, name, ...others }) =>
    change(profile, { ...others, ...(email && { email }), ...(name && { name }) }),
  ),

  on(
    [
      actions.doPostGuestUserFailure,
      actions.doPostRegisteredUserFailure,
      actions.doFetchRegisteredUserDetailsFailure,
      actions.doPatchRegisteredUserProfileFailure,
      actions.doPostNewPasswordFailure,
    ],
    profile => ({ ...profile, isLoading: false, error: errorTexts.genericAPIError }),
  ),
  on(actions.doLoginFailure, profile => ({
    ...profile,
    isLoading: false,
    error: loginModalTexts.emailOrPasswordIncorrect,
    registered: undefined,
  })),
  on(actions.doLogoutFailure, profile => ({ ...profile, isLoading: false, registered: undefined })),
]);

export const transformUserProfile = stored<OvcProfileState>(
  { ...INITIAL_PROFILE_STATE, error: '' },
  {
    error: transient,
    isLoading: transient,
    isGuestKept: transient,
    guest: guestShape,
    registered: accountShape,
  },
);

/** A guest that expires sooner than this is replaced, so that none expires during a visit. */
const MIN_GUEST_MINUTES = 60;

const getMinutesLeft = ({ expiryDate }: GuestProfile) =>
  differenceInMinutes(new Date(expiryDate), new Date());

export const isGuestProfileValid = (guest?: GuestProfile, isKept = false): guest is GuestProfile =>
  !!guest && (isKept || getMinutesLeft(guest) > MIN_GUEST_MINUTES);

export const isRegisteredProfile = (
  profile: GuestProfile | RegisteredProfile,
): profile is RegisteredProfile => 'email' in profile && profile.email !== undefined;

/** All below take the `user` slice. */
export const getOvcProfile = (user: UserState) => user.ovcProfile;
export const getIsProfileLoading = (user: UserState) => user.ovcProfile.isLoading;
export const getUserProfileError = (user: UserState) => user.ovcProfile.error;
export const getRegisteredProfile = (user: UserState) => user.ovcProfile.registered;
export const getIsRegisteredUser = (user: UserState) => !!user.ovcProfile.registered;
/** Undefined before there is a guest. One that has expired counts too. */
export const getShopperId = ({ ovcProfile: { registered, guest } }: UserState) => (registered ?? guest)?.id;

export const getGuestProfile = ({ ovcProfile: { guest, isGuestKept } }: UserState) =>
  isGuestProfileValid(guest, isGuestKept) ? guest : undefined;

/** The guest will be invalid within two minutes, which would close all screens. */
export const getIsGuestRunningOut = ({ ovcProfile: { guest } }: UserState, isKept: boolean) =>
  !!guest && getMinutesLeft(guest) <= (isKept ? 0 : MIN_GUEST_MINUTES) + 2;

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

export const getUserFullName = createSelector(
  [(user: UserState) => getRegisteredProfile(user)?.name ?? ''],
  getSplitNameFromFullName,
);
