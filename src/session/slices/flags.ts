import { createSelector } from 'reselect';

import { text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { getCatalogRegion } from '@/localization/locale';
import { IOS, isIOS14OrNewer } from '@/platform/device';
import { createAction, createReducer, on } from '@/store/slice';
import { stored } from '@/store/stored';
import type { Moment } from '@/types/moment';

import type { UserState } from '../userState';

export type UserOnboardingFlags = {
  /** The privacy-and-terms question was answered, either way. */
  hasPromptedPrivacyTOC: boolean;
  hasPromptedLanding: boolean;
  hasPromptedLocation: boolean;
  hasPromptedPNs: boolean;
  hasPromptedTracking: boolean;
  hasPromptedCreateAccount: boolean;
};

export type UserDateTimeFlags = {
  lastPromptedToRateApp: Moment | null;
  lastManuallyRatedApp: Moment | null;
};

/** Questions that the shopper has answered and things done once. Flags are never reset. */
export type UserFlags = {
  hasAcceptedPrivacyTOC: boolean;
  onboarding: UserOnboardingFlags;
  dateTime: UserDateTimeFlags;
  publicIp: string | null;
};

declare module '@/session/userState' {
  interface UserState {
    flags: UserFlags;
  }
}

const isInChina = getCatalogRegion() === 'CN';

/** Steps that don't exist on this device start as completed. */
export const InitialUserOnboardingFlagsState: UserOnboardingFlags = {
  hasPromptedPrivacyTOC: !isInChina,
  hasPromptedLanding: false,
  hasPromptedLocation: false,
  hasPromptedPNs: isInChina && !IOS,
  hasPromptedTracking: !isIOS14OrNewer,
  hasPromptedCreateAccount: false,
};

export const InitialUserDateTimeFlags: UserDateTimeFlags = {
  lastPromptedToRateApp: null,
  lastManuallyRatedApp: null,
};

const INITIAL_USER_FLAGS_STATE: UserFlags = {
  hasAcceptedPrivacyTOC: !isInChina,
  onboarding: InitialUserOnboardingFlagsState,
  dateTime: InitialUserDateTimeFlags,
  publicIp: null,
};

const allPassed = Object.fromEntries(
  Object.keys(InitialUserOnboardingFlagsState).map(name => [name, true]),
) as UserOnboardingFlags;

export const doSetUserFlag = createAction<'hasAcceptedPrivacyTOC'>('USER/SET_USER_FLAG');
export const doSetUserOnboardingFlag = createAction<keyof UserOnboardingFlags>(
  'USER/SET_USER_ONBOARDING_FLAG',
);
export const doSetAllUserOnboardingFlags = createAction('USER/SET_ALL_USER_ONBOARDING_FLAGS');
/** Sets it to the current time. */
export const doSetUserDateTimeFlag = createAction<keyof UserDateTimeFlags>('USER/SET_USER_DATETIME_FLAG');
export const doSetUserPublicIp = createAction<string>('USER/SET_USER_PUBLIC_IP');

export const userFlagsReducer = createReducer(INITIAL_USER_FLAGS_STATE, [
  on(doSetUserFlag, (flags, name) => ({ ...flags, [name]: true })),
  on(doSetUserOnboardingFlag, (flags, name) => ({
    ...flags,
    onboarding: { ...flags.onboarding, [name]: true },
  })),
  on(doSetAllUserOnboardingFlags, flags => ({ ...flags, onboarding: allPassed })),
  on(doSetUserDateTimeFlag, (flags, name) => ({
    ...flags,
    dateTime: { ...flags.dateTime, [name]: new Date() },
  })),
  on(doSetUserPublicIp, (flags, publicIp) => ({ ...flags, publicIp })),
]);

const groupedFlags = stored(INITIAL_USER_FLAGS_STATE, {
  onboarding: stored(InitialUserOnboardingFlagsState, {}),
  dateTime: stored(InitialUserDateTimeFlags, { lastPromptedToRateApp: text, lastManuallyRatedApp: text }),
  publicIp: text,
});

/** Earlier versions kept all flags at one level: there each group finds its own. */
export const transformUserFlags: Shape<UserFlags> = flags =>
  groupedFlags({ onboarding: flags, dateTime: flags, ...(flags as object) });

/** All take the `user` slice. */
export const getUserFlags = (user: UserState) => user.flags;
export const getAllOnboardingFlags = (user: UserState) => user.flags.onboarding;
export const getAllDateTimeFlags = (user: UserState) => user.flags.dateTime;
export const getOnboardingFlag = (user: UserState, name: keyof UserOnboardingFlags) =>
  user.flags.onboarding[name];
export const getDateTimeFlag = (user: UserState, name: keyof UserDateTimeFlags) => user.flags.dateTime[name];
export const getUserPublicIp = (user: UserState) => user.flags.publicIp;

export const getUserHasPassedOnboarding = createSelector([getAllOnboardingFlags], onboarding =>
  Object.values(onboarding).every(passed => passed === true),
);
