import { useMemo } from 'react';
import { bindActionCreators } from 'redux';

import { usePrevious } from '@/hooks/usePrevious';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import {
  doSetAllUserOnboardingFlags,
  doSetUserDateTimeFlag,
  doSetUserFlag,
  doSetUserOnboardingFlag,
  doSetUserPublicIp,
} from './actions';
import { getAllOnboardingFlags, getUserFlags, getUserHasPassedOnboarding } from './selectors';

export const useUserFlags = () => useStoreSelector(state => getUserFlags(state.user));
export const useOnboardingFlags = () => useStoreSelector(state => getAllOnboardingFlags(state.user));
export const useIsUserPastOnboarding = () =>
  useStoreSelector(state => getUserHasPassedOnboarding(state.user));

/** True only in the render in which onboarding has just been passed. */
export function useUserJustPassedOnboarding() {
  const hasPassed = useIsUserPastOnboarding();
  const hadPassed = usePrevious(hasPassed);
  return hasPassed && !hadPassed;
}

function useBoundAction<Arguments extends unknown[]>(creator: (...args: Arguments) => { type: string }) {
  const dispatch = useStoreDispatch();
  return useMemo(() => bindActionCreators(creator, dispatch), [creator, dispatch]);
}

export const useSetUserFlag = () => useBoundAction(doSetUserFlag);
export const useSetUserOnboardingFlag = () => useBoundAction(doSetUserOnboardingFlag);
export const useSetAllUserOnboardingFlags = () => useBoundAction(doSetAllUserOnboardingFlags);
export const useSetUserDateTimeFlag = () => useBoundAction(doSetUserDateTimeFlag);
export const useSetUserPublicIp = () => useBoundAction(doSetUserPublicIp);
