import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { onboarding } from '@/elementIds';
import { authAccountOptionsTexts } from '@/localization/texts/authAccountOptionsTexts';
import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { logBranchEvent } from '@/platform/deepLinks';
import { useSetUserOnboardingFlag } from '@/session/flags/hooks';

import { AuthCard } from './AuthCard';
import { getAuthSlideNum } from './slideOrder';

const ICON = { size: 40 };

/** The last slide: an account, or straight to the shop. */
export function AuthAccountOptionsScreen() {
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();
  const setOnboardingFlag = useSetUserOnboardingFlag();

  const logIn = () => {
    setOnboardingFlag('hasPromptedCreateAccount');
    navigate('CreateAccountScreen', { renderedByScreen: 'ONBOARDING' });
  };
  const skip = () => {
    void safelyLogFirebase(() => logBranchEvent({ eventName: 'CompleteTutorial' }), 'CompleteTutorial');
    setOnboardingFlag('hasPromptedCreateAccount');
    resetToHome();
  };
  return (
    <AuthCard
      body={authAccountOptionsTexts.body}
      buttonText={authAccountOptionsTexts.goToAccount}
      buttonText2={authAccountOptionsTexts.skip}
      iconSource="grayAccount"
      mkImageProps={ICON}
      onPress={logIn}
      onPress2={skip}
      slideNum={getAuthSlideNum('AuthAccountOptionsScreen')}
      testID={onboarding.ACCOUNT_CARD}
      title={authAccountOptionsTexts.title}
      topImageSource="authAccountHero"
    />
  );
}
