import type { Action } from '@/store/actions';

import * as types from '../actionTypes';
import type { UserDateTimeFlags, UserOnboardingFlags } from './reducer';

export const doSetUserFlag = (payload: 'hasAcceptedPrivacyTOC'): Action => ({
  type: types.SET_USER_FLAG,
  payload,
});
export const doSetUserOnboardingFlag = (payload: keyof UserOnboardingFlags): Action => ({
  type: types.SET_USER_ONBOARDING_FLAG,
  payload,
});
export const doSetAllUserOnboardingFlags = (): Action => ({ type: types.SET_ALL_USER_ONBOARDING_FLAGS });
export const doSetUserDateTimeFlag = (payload: keyof UserDateTimeFlags): Action => ({
  type: types.SET_USER_DATETIME_FLAG,
  payload,
});
export const doSetUserPublicIp = (payload: string): Action => ({ type: types.SET_USER_PUBLIC_IP, payload });
