import { onboarding } from '@/elementIds';
import { authPushNotifTexts } from '@/localization/texts/authPushNotifTexts';
import { IOS } from '@/platform/device';
import { requestPushNotifPermission } from '@/platform/permissions';
import { pushService } from '@/platform/push';
import { useSetUserOnboardingFlag } from '@/session/hooks';

import { AuthCard } from './AuthCard';
import { getAuthSlideNum } from './slideOrder';

type Props = {
  /** Called with any answer. */
  onAnswer: () => void;
  /** Keeps the button busy. */
  isWaiting?: boolean;
};

/** Asks for the notification permission. */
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
