import { StatusBar } from 'react-native';

import { useIsUserPastOnboarding } from '@/session/hooks';

/** Dark signs on the shop's white pages, light ones on the pictures of onboarding. */
export function MKStatusBar() {
  const userHasPassedOnboarding = useIsUserPastOnboarding();
  return <StatusBar barStyle={userHasPassedOnboarding ? 'dark-content' : 'light-content'} />;
}
