import { onboarding } from '@/elementIds';
import { authPushNotifTexts } from '@/localization/texts/authPushNotifTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { IOS } from '@/platform/device';
import { requestPushNotifPermission } from '@/platform/permissions';
import { pushService } from '@/platform/push';
import { useSetUserOnboardingFlag } from '@/session/hooks';

import { AuthCard } from './AuthCard';
import { getAuthSlideNum } from './slideOrder';

/** Asks for notifications. Whatever the answer is, the walk goes on. */
export function AuthPushNotifScreen() {
  const { navigate } = useRootNavigation();
  const setOnboardingFlag = useSetUserOnboardingFlag();

  const askAndGoOn = async () => {
    setOnboardingFlag('hasPromptedPNs');
    const status = await requestPushNotifPermission();
    if (IOS && status !== 'granted') pushService.disablePush(true);
    navigate('AuthLocationScreen');
  };
  return (
    <AuthCard
      body={authPushNotifTexts.body}
      buttonText={authPushNotifTexts.continue}
      iconSource="notificationBellOutline"
      onPress={askAndGoOn}
      slideNum={getAuthSlideNum('AuthPushNotifScreen')}
      testID={onboarding.PN_CARD}
      title={authPushNotifTexts.title}
      topImageSource="authPushNotifHero"
    />
  );
}
