import { StatusBar } from 'react-native';

import { useIsUserPastOnboarding } from '@/session/hooks';

/** Dark status bar icons on the white pages, light ones on the pictures of onboarding. */
export function MKStatusBar() {
  const userHasPassedOnboarding = useIsUserPastOnboarding();
  return <StatusBar barStyle={userHasPassedOnboarding ? 'dark-content' : 'light-content'} />;
}
