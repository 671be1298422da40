import { onboarding } from '@/elementIds';
import { authPushNotifTexts } from '@/localization/texts/authPushNotifTexts';
import { IOS } from '@/platform/device';
import { requestPushNotifPermission } from '@/platform/permissions';
import { pushService } from '@/platform/push';
import { useSetUserOnboardingFlag } from '@/session/hooks';

import { AuthCard } from './AuthCard';
import { getAuthSlideNum } from './slideOrder';

type Props = {
  /** Whatever the answer is, the walk goes on. */
  onAnswer: () => void;
  /** It can't go on yet. */
  isWaiting?: boolean;
};

/** Asks for notifications. */
export function PushNotifPage({ onAnswer, isWaiting }: Props) {
  const setOnboardingFlag = useSetUserOnboardingFlag();

  const askAndGoOn = async () => {
    setOnboardingFlag('hasPromptedPNs');
    const status = await requestPushNotifPermission();
    if (IOS && status !== 'granted') pushService.disablePush(true);
    onAnswer();
  };
  return (
    <AuthCard
      body={authPushNotifTexts.body}
      buttonText={authPushNotifTexts.continue}
      iconSource="notificationBellOutline"
      isWaiting={isWaiting}
      onPress={askAndGoOn}
      slideNum={getAuthSlideNum('AuthPushNotifScreen')}
      testID={onboarding.PN_CARD}
      title={authPushNotifTexts.title}
      topImageSource="authPushNotifHero"
    />
  );
}
