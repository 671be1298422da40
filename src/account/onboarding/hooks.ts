import { useEffect, useRef } from 'react';

import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useOnboardingFlags } from '@/session/hooks';

/** Runs the operation once in the life of a screen, when it has been shown. */
export function useOnFirstShow(run: () => void): void {
  const hasRun = useRef(false);
  useEffect(() => {
    if (hasRun.current) return;
    hasRun.current = true;
    run();
  });
}

/** Goes on after the last permission: to the account slide, or home when that was seen before. */
export function useLeaveQuestions() {
  const { hasPromptedCreateAccount } = useOnboardingFlags();
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();
  return () => (hasPromptedCreateAccount ? resetToHome() : navigate('AuthAccountOptionsScreen'));
}
