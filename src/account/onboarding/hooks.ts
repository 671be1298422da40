import { useEffect, useRef } from 'react';

import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useOnboardingFlags } from '@/session/hooks';

/** Runs the function once, after the screen's first render. */
export function useOnFirstShow(run: () => void): void {
  const hasRun = useRef(false);
  useEffect(() => {
    if (hasRun.current) return;
    hasRun.current = true;
    run();
  });
}

/** Continues after the last permission slide: with the account slide, or home if that one was seen before. */
export function useLeaveQuestions() {
  const { hasPromptedCreateAccount } = useOnboardingFlags();
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();
  return () => (hasPromptedCreateAccount ? resetToHome() : navigate('AuthAccountOptionsScreen'));
}
