/*
 * Reads the flags out of the user slice, by plain lookups and one memoised summary of the
 * onboarding steps.
 */
import { createSelector } from 'reselect';

import type { UserState } from '../userState';
import type { UserDateTimeFlags, UserOnboardingFlags } from './reducer';

export const getUserFlags = (user: UserState) => user.flags;
export const getAllOnboardingFlags = (user: UserState) => user.flags.onboarding;
export const getAllDateTimeFlags = (user: UserState) => user.flags.dateTime;
export const getOnboardingFlag = (user: UserState, name: keyof UserOnboardingFlags) =>
  user.flags.onboarding[name];
export const getDateTimeFlag = (user: UserState, name: keyof UserDateTimeFlags) => user.flags.dateTime[name];
export const getUserPublicIp = (user: UserState) => user.flags.publicIp;

/**
 * Calculated again only when the onboarding object is replaced. A single flag that isn't exactly
 * true, be it false or undefined, makes the result false.
 */
export const getUserHasPassedOnboarding = createSelector([getAllOnboardingFlags], onboarding =>
  Object.values(onboarding).every(passed => passed === true),
);
