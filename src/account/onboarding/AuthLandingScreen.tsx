import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { onboarding } from '@/elementIds';
import { getLanguage } from '@/localization/locale';
import { authLandingTexts } from '@/localization/texts/authLandingTexts';
import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useOnboardingFlags, useSetUserOnboardingFlag } from '@/session/flags/hooks';
import { useIsUserLoggedIn } from '@/session/profile/hooks';
import { convertWidth } from '@/styles/dimensions';
import { ImageStyles } from '@/styles/pictures';

import { Consent } from './Consent';
import { findLaunchTarget } from './findLaunchTarget';
import { PrivacyLine } from './PrivacyLine';
import { showLoyaltyWelcome } from './showLoyaltyWelcome';
import { SlideCounter } from './SlideCounter';
import { getAuthScreenByNumber, getAuthSlideNum } from './slideOrder';
import { useOnFirstShow } from './useOnFirstShow';

/** Sends whoever has been here before to where they left off, and tells where that is. */
function useLaunchTarget() {
  const flags = useOnboardingFlags();
  const [target] = useState(() => findLaunchTarget(flags));
  const isLoggedIn = useIsUserLoggedIn();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();

  useOnFirstShow(() => {
    if (!flags.hasPromptedLanding) {
      setOnboardingFlag('hasPromptedLanding');
      void safelyLogFirebase(() => firebaseAnalytics.logTutorialBegin(), 'logTutorialBegin');
    }
    if (target === 'HomeTabs') {
      resetToHome();
      void showLoyaltyWelcome(isLoggedIn);
    } else if (target) navigate(target);
  });
  return target;
}

/** The first screen of every launch. Only new shoppers get to see it. */
export function AuthLandingScreen() {
  const target = useLaunchTarget();
  const { bottom } = useSafeAreaInsets();
  const { navigate } = useRootNavigation();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  const [isConsentOpen, setIsConsentOpen] = useState(false);

  const goOn = () => {
    setOnboardingFlag('hasPromptedLanding');
    const next = getAuthScreenByNumber(2);
    if (next) navigate(next);
  };
  const isChinese = getLanguage() === 'zh';

  if (target === 'HomeTabs') return <MKContainer />;
  return (
    <MKContainer backgroundColor="black">
      <View style={StyleSheet.absoluteFill}>
        <MKImage
          image="authLanding"
          resizeMode="cover"
          style={ImageStyles.authLandingImage}
          testID={onboarding.LANDING_IMG}
        />
      </View>
      <View style={[styles.page, { paddingBottom: convertWidth(20) + bottom }]}>
        <View style={styles.welcome}>
          <MKImage image="logoLarge" resizeMode="contain" style={styles.logo} tintColor="white" />
          <MKText color="white" hOrP="h" size={7} text={authLandingTexts.body} textAlign="center" />
        </View>
        {isChinese && <PrivacyLine />}
        <MKButton
          onPress={isChinese ? () => setIsConsentOpen(true) : goOn}
          testID={onboarding.LANDING_BTN}
          text={authLandingTexts.getStarted}
          useDefaults
          width="100%"
        />
        <SlideCounter
          color="white"
          slideNum={getAuthSlideNum('AuthLandingScreen')}
          testID={onboarding.LANDING_SCREEN_NUM}
        />
      </View>
      {isChinese && <Consent isOpen={isConsentOpen} onAgree={goOn} onClose={() => setIsConsentOpen(false)} />}
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: convertWidth(20) },
  welcome: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  logo: { marginBottom: convertWidth(32) },
});
