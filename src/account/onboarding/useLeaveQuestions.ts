import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useOnboardingFlags } from '@/session/hooks';

/** Goes on after the last permission: to the account slide, or home when that was seen before. */
export function useLeaveQuestions() {
  const { hasPromptedCreateAccount } = useOnboardingFlags();
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();
  return () => (hasPromptedCreateAccount ? resetToHome() : navigate('AuthAccountOptionsScreen'));
}
