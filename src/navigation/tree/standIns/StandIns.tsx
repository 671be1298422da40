import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { HomeTabLogo } from '@/components/molecules/header/HomeTabLogo';
import { defaultHeaderLeft } from '@/components/molecules/header/NavLeft';
import { defaultHeaderRight } from '@/components/molecules/header/NavRight';
import { authLandingTexts } from '@/localization/texts/authLandingTexts';
import { useIsUserPastOnboarding, useSetAllUserOnboardingFlags } from '@/session/flags/hooks';

import { useResetToHome } from '../../resets';
import { useRootStackSetOptions } from '../../useRootStackSetOptions';

/** "ProductDetailsScreen" reads "Product Details". */
const toTitle = (routeName: string) =>
  routeName.replace(/(Screen|StackNavigator)$/, '').replace(/(?!^)([A-Z])/g, ' $1');

const describe = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

export function StandInScreen() {
  const { name, params = {} } = useRoute();
  return (
    <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
      <MKText bold size={1} text={toTitle(name)} textAlign="center" />
      {Object.entries(params).map(([key, value]) => (
        <MKText color="gray101s" key={key} mTpx={8} size={3} text={`${key}: ${describe(value)}`} textAlign="center" />
      ))}
    </MKContainer>
  );
}

const tabHeader = {
  headerTitle: () => <HomeTabLogo />,
  headerRight: defaultHeaderRight,
  headerLeft: defaultHeaderLeft ?? (() => null),
};

export function StandInTab() {
  useRootStackSetOptions(tabHeader);
  return <StandInScreen />;
}

/** Whoever has come this far has passed onboarding. */
export function StandInHome() {
  const setAllOnboardingFlags = useSetAllUserOnboardingFlags();
  useEffect(() => {
    setAllOnboardingFlags();
  }, [setAllOnboardingFlags]);
  return <StandInTab />;
}

/** The first screen of every start. It makes way for the shop when the shopper has been here before. */
export function StandInLanding() {
  const hasPassedOnboarding = useIsUserPastOnboarding();
  const resetToHome = useResetToHome();
  useEffect(() => {
    if (hasPassedOnboarding) resetToHome();
  }, [hasPassedOnboarding, resetToHome]);

  if (hasPassedOnboarding) return <MKContainer />;
  return (
    <MKContainer alignItems="center" justifyContent="center" useDefaultPadX>
      <MKImage image="logo" size={220} resizeMode="contain" />
      <MKText mVpx={24} size={2} text={authLandingTexts.body} textAlign="center" />
      <MKButton onPress={resetToHome} text={authLandingTexts.getStarted} useDefaults width="100%" />
    </MKContainer>
  );
}
