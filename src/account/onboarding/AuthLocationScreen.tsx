import { onboarding } from '@/elementIds';
import { authLocationTexts } from '@/localization/texts/authLocationTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { isIOS14OrNewer } from '@/platform/device';
import { requestLocationPermission } from '@/platform/permissions';
import { useOnboardingFlags, useSetUserOnboardingFlag } from '@/session/hooks';
import { convertWidth } from '@/styles/dimensions';

import { AuthCard } from './AuthCard';
import { useLeaveQuestions, useOnFirstShow } from './hooks';
import { getAuthSlideNum } from './slideOrder';

const ICON = { dimensions: { width: convertWidth(30), height: convertWidth(40) } };

/** Asks for the location permission. Onboarding continues with any answer. */
export function AuthLocationScreen() {
  const { hasPromptedLocation, hasPromptedTracking } = useOnboardingFlags();
  const { navigate } = useRootNavigation();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  const leaveQuestions = useLeaveQuestions();

  useOnFirstShow(() => {
    if (hasPromptedLocation) leaveQuestions();
    // In China there is no slide for notifications. Without this flag the next launch would wait for it.
    else setOnboardingFlag('hasPromptedPNs');
  });

  const goOn = () => {
    if (isIOS14OrNewer && !hasPromptedTracking) navigate('AuthTrackingScreen');
    else leaveQuestions();
  };
  const askAndGoOn = () => {
    setOnboardingFlag('hasPromptedLocation');
    return requestLocationPermission(goOn);
  };
  return (
    <AuthCard
      body={authLocationTexts.body}
      buttonText={authLocationTexts.continue}
      iconSource="locationMarker"
      mkImageProps={ICON}
      onPress={askAndGoOn}
      slideNum={getAuthSlideNum('AuthLocationScreen')}
      testID={onboarding.LOCATION_CARD}
      title={authLocationTexts.title}
      topImageSource="authLocationHero"
    />
  );
}
