import { useState } from 'react';

import { safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { onboarding } from '@/elementIds';
import { authAccountOptionsTexts } from '@/localization/texts/authAccountOptionsTexts';
import { useResetToHome } from '@/navigation/resets';
import { logBranchEvent } from '@/platform/deepLinks';
import { useSetUserOnboardingFlag } from '@/session/hooks';
import { prepareHome } from '@/storefront/home/prepareHome';

import { LoginModal } from '../login/LoginModal';
import { AuthCard } from './AuthCard';
import { useOnFirstShow } from './hooks';
import { getAuthSlideNum } from './slideOrder';

const ICON = { size: 40 };

/** The last slide: an account, or straight to the shop. */
export function AuthAccountOptionsScreen() {
  const resetToHome = useResetToHome();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  const [isLoginVisible, setIsLoginVisible] = useState(false);
  useOnFirstShow(() => void prepareHome());

  const logIn = () => {
    setOnboardingFlag('hasPromptedCreateAccount');
    setIsLoginVisible(true);
  };
  const skip = () => {
    void safelyLogFirebase(() => logBranchEvent({ eventName: 'CompleteTutorial' }), 'CompleteTutorial');
    setOnboardingFlag('hasPromptedCreateAccount');
    resetToHome();
  };
  return (
    <>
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
      <LoginModal
        onRequestClose={() => setIsLoginVisible(false)}
        renderedByScreen="ONBOARDING"
        visible={isLoginVisible}
      />
    </>
  );
}
