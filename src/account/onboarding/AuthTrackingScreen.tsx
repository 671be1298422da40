import { onboarding } from '@/elementIds';
import { authTrackingTexts } from '@/localization/texts/authTrackingTexts';
import { requestAndHandleIOSTrackingPermission } from '@/platform/permissions';
import { useOnboardingFlags, useSetUserOnboardingFlag } from '@/session/hooks';

import { AuthCard } from './AuthCard';
import { useLeaveQuestions, useOnFirstShow } from './hooks';
import { getAuthSlideNum } from './slideOrder';

const ICON = { size: 40 };

/** Asks for the tracking permission, on iOS only. Onboarding continues with any answer. */
export function AuthTrackingScreen() {
  const { hasPromptedTracking } = useOnboardingFlags();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  const leaveQuestions = useLeaveQuestions();

  useOnFirstShow(() => {
    if (hasPromptedTracking) leaveQuestions();
  });

  const askAndGoOn = async () => {
    setOnboardingFlag('hasPromptedTracking');
    await requestAndHandleIOSTrackingPermission();
    leaveQuestions();
  };
  return (
    <AuthCard
      body={authTrackingTexts.body}
      buttonText={authTrackingTexts.continue}
      iconSource="lockWithShield"
      mkImageProps={ICON}
      onPress={askAndGoOn}
      slideNum={getAuthSlideNum('AuthTrackingScreen')}
      testID={onboarding.TRACKING_CARD}
      title={authTrackingTexts.title}
      topImageSource="authTrackingHero"
    />
  );
}
