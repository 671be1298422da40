/*
 * Keeps the record of which onboarding steps a user has passed, of two dates about rating the app,
 * and of the last known public IP. The initial values depend on region and platform, so a step
 * that doesn't apply is already true at the start. The reducer copies just the branch that an
 * action touches, and the action's payload names the field; a boolean can be switched on here, but
 * not off again.
 */
import { getCatalogRegion } from '@/localization/locale';
import { IOS, isIOS14OrNewer } from '@/platform/device';
import type { Action } from '@/store/actions';
import type { Moment } from '@/types/moment';

import * as types from '../actionTypes';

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

export type UserFlags = {
  hasAcceptedPrivacyTOC: boolean;
  onboarding: UserOnboardingFlags;
  dateTime: UserDateTimeFlags;
  publicIp: string | null;
};

/**
 * Read once, when the module loads, so a later change of region doesn't alter the initial flags.
 * With region CN outside iOS, hasPromptedPrivacyTOC starts as false and hasPromptedPNs as true.
 */
const isInChina = getCatalogRegion() === 'CN';

/** Steps that don't apply to this device start as passed. */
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

/**
 * Built from the keys of the initial state, so a flag that is added there is covered here too.
 */
const allPassed = Object.fromEntries(
  Object.keys(InitialUserOnboardingFlagsState).map(name => [name, true]),
) as UserOnboardingFlags;

export function userFlagsReducer(
  state: UserFlags = INITIAL_USER_FLAGS_STATE,
  { type, payload }: Action,
): UserFlags {
  switch (type) {
    case types.SET_USER_FLAG:
      return { ...state, [payload as string]: true };
    case types.SET_USER_ONBOARDING_FLAG:
      return { ...state, onboarding: { ...state.onboarding, [payload as string]: true } };
    case types.SET_ALL_USER_ONBOARDING_FLAGS:
      // hasAcceptedPrivacyTOC lies outside this branch and keeps its value: passing the question
      // is not accepting the terms.
      return { ...state, onboarding: allPassed };
    case types.SET_USER_DATETIME_FLAG:
      return { ...state, dateTime: { ...state.dateTime, [payload as string]: new Date() } };
    case types.SET_USER_PUBLIC_IP:
      return { ...state, publicIp: payload as string };
    default:
      return state;
  }
}
