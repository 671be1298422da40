import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { Icons } from '@/assets/icons';
import { Images } from '@/assets/images';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { onboarding } from '@/elementIds';
import { getLanguage } from '@/localization/locale';
import { authLandingTexts } from '@/localization/texts/authLandingTexts';
import { preparePicture } from '@/platform/picture';
import { useOnboardingFlags, useSetUserOnboardingFlag } from '@/session/hooks';
import { convertWidth } from '@/styles/dimensions';
import { ImageStyles } from '@/styles/pictures';
import { whenIdle } from '@/utils/whenIdle';

import { Consent } from './Consent';
import { PrivacyLine } from './PrivacyLine';
import { SlideCounter } from './SlideCounter';
import { getAuthSlideNum } from './slideOrder';

/** What the next slides show first. */
const NEXT_PICTURES = [
  Images.authPushNotifHero,
  Icons.notificationBellOutline,
  Images.authLocationHero,
  Icons.locationMarker,
  Images.authAccountHero,
  Icons.grayAccount,
];

type Props = {
  onStart: () => void;
  /** The button was pressed, and shows that it is busy. */
  isStarting?: boolean;
};

/** Welcomes a new shopper. */
export function LandingPage({ onStart, isStarting = false }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [isConsentOpen, setIsConsentOpen] = useState(false);
  const { hasPromptedLanding } = useOnboardingFlags();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  useEffect(() => {
    if (hasPromptedLanding) return;
    setOnboardingFlag('hasPromptedLanding');
    void safelyLogFirebase(() => firebaseAnalytics.logTutorialBegin(), 'logTutorialBegin');
  }, [hasPromptedLanding, setOnboardingFlag]);

  // After this slide's own.
  useEffect(() => void whenIdle().then(() => NEXT_PICTURES.forEach(preparePicture)), []);

  const isChinese = getLanguage() === 'zh';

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
          disabled={isStarting}
          disableType="spin"
          onPress={isChinese ? () => setIsConsentOpen(true) : onStart}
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
      {isChinese && (
        <Consent isOpen={isConsentOpen} onAgree={onStart} onClose={() => setIsConsentOpen(false)} />
      )}
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: convertWidth(20) },
  welcome: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  logo: { marginBottom: convertWidth(32) },
});
